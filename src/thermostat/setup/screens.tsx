import type { ScreenGroup } from '../../app/navigation/mainStack';
import { placeholderScreens } from '../../app/navigation/placeholderScreens';
import { ThermostatRoutes } from '../../app/navigation/routes';

export const ThermostatStackScreens = (group: ScreenGroup) =>
  placeholderScreens(Object.values(ThermostatRoutes), group);
