import type { ScreenGroup } from '@/core/navigation/mainStack';
import { placeholderScreens } from '@/core/navigation/placeholderScreens';
import { ThermostatRoutes } from '@/core/navigation/routes';

export const ThermostatStackScreens = (group: ScreenGroup) =>
  placeholderScreens(Object.values(ThermostatRoutes), group);
