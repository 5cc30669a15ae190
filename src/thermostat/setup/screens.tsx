import { type ScreenGroup, stackScreen } from '@/core/navigation/mainStack';
import { placeholderScreens } from '@/core/navigation/placeholderScreens';
import { ThermostatRoutes as Routes } from '@/core/navigation/routes';
import { screenOptions } from '@/core/navigation/screenOptions';
import { t } from '@/core/texts/i18n';
import { ConnectionInstructions } from '../link/ConnectionInstructions';
import { DeviceConfirmation } from '../link/DeviceConfirmation';
import { ThermostatSelection } from '../link/ThermostatSelection';

export function ThermostatStackScreens(group: ScreenGroup) {
  const titled = (title: string) => ({ title, ...screenOptions(group.navigation) });

  const built = [
    stackScreen(
      Routes.ConnectionInstructions,
      () => ConnectionInstructions,
      titled(t('screens.connectionInstructions')),
    ),
    stackScreen(Routes.ThermostatSelection, () => ThermostatSelection, titled(t('screens.connectionInstructions'))),
    stackScreen(Routes.DeviceConfirmation, () => DeviceConfirmation, titled(t('screens.deviceConfirmation'))),
  ];
  const others = Object.values(Routes).filter((name) => !built.some(({ key }) => key === name));
  return [...built, ...placeholderScreens(others, group)];
}
