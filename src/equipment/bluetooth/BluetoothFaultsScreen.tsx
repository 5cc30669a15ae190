import type { ScreenProps } from '@/core/navigation/mainStack';
import type { BluetoothRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { Tabs } from '@/ui/layout/Tabs';
import { BluetoothFaultsDetails } from './BluetoothFaultsDetails';
import { BluetoothSystemInfo } from './BluetoothSystemInfo';
import {
  getBluetoothActiveFaultsSelector,
  getBluetoothFirmwareBadgeCountSelector,
  selectIsIndoorModule,
} from './bluetoothSelectors';
import { Firmware } from './firmware/Firmware';

/**
 * What is known of an outdoor unit: faults, readings and firmware. A furnace comes here after an update. Its faults are
 * under Diagnostics, and aren't read for this screen, which must not say that it has none.
 */
export function BluetoothFaultsScreen({ route }: ScreenProps<typeof BluetoothRoutes.FaultsScreen>) {
  const faults = useAppSelector(getBluetoothActiveFaultsSelector)?.length;
  const updates = useAppSelector(getBluetoothFirmwareBadgeCountSelector);
  const isIndoor = useAppSelector(selectIsIndoorModule);
  const faultsTab = {
    name: t('bluetooth.faults.tabLabel.faults'),
    component: BluetoothFaultsDetails,
    badgeCount: faults,
  };
  return (
    <Tabs
      initialRouteName={route.params.name}
      screens={[
        ...(isIndoor ? [] : [faultsTab]),
        { name: t('bluetooth.faults.tabLabel.system'), component: BluetoothSystemInfo },
        { name: t('bluetooth.faults.tabLabel.firmware'), component: Firmware, badgeCount: updates },
      ]}
    />
  );
}
