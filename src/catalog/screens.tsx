import type { ScreenGroup } from '@/core/navigation/mainStack';
import { placeholderScreens } from '@/core/navigation/placeholderScreens';
import { CatalogRoutes } from '@/core/navigation/routes';

export const CatalogStackScreens = (group: ScreenGroup) =>
  placeholderScreens(
    Object.values(CatalogRoutes).filter((name) => name !== CatalogRoutes.ProductSearch),
    group,
  );
