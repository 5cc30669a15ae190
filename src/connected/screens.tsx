import type { ScreenGroup } from '../app/navigation/mainStack';
import { placeholderScreens } from '../app/navigation/placeholderScreens';
import { OrbisRoutes } from '../app/navigation/routes';

export const OrbisStackScreens = (group: ScreenGroup) => placeholderScreens(Object.values(OrbisRoutes), group);
