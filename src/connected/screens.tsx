import type { ScreenGroup } from '@/core/navigation/mainStack';
import { placeholderScreens } from '@/core/navigation/placeholderScreens';
import { OrbisRoutes } from '@/core/navigation/routes';

export const OrbisStackScreens = (group: ScreenGroup) => placeholderScreens(Object.values(OrbisRoutes), group);
