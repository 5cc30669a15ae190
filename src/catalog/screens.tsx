import type { ScreenGroup } from '../app/navigation/mainStack';
import { placeholderScreens } from '../app/navigation/placeholderScreens';
import { CatalogRoutes } from '../app/navigation/routes';

export const CatalogStackScreens = (group: ScreenGroup) =>
  placeholderScreens(
    Object.values(CatalogRoutes).filter((name) => name !== CatalogRoutes.ProductSearch),
    group,
  );
