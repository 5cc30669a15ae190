import type { ScreenProps } from '@/core/navigation/mainStack';
import type { BluetoothRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { Tabs } from '@/ui/layout/Tabs';
import { BluetoothFaultsDetails } from './BluetoothFaultsDetails';
import { BluetoothSystemInfo } from './BluetoothSystemInfo';
import { getBluetoothActiveFaultsSelector, getBluetoothFirmwareBadgeCountSelector } from './bluetoothSelectors';
import { Firmware } from './firmware/Firmware';

/** What is known of an outdoor unit: faults, readings and firmware. */
export function BluetoothFaultsScreen({ route }: ScreenProps<typeof BluetoothRoutes.FaultsScreen>) {
  const faults = useAppSelector(getBluetoothActiveFaultsSelector).length;
  const updates = useAppSelector(getBluetoothFirmwareBadgeCountSelector);
  return (
    <Tabs
      initialRouteName={route.params.name}
      screens={[
        { name: t('bluetooth.faults.tabLabel.faults'), component: BluetoothFaultsDetails, badgeCount: faults },
        { name: t('bluetooth.faults.tabLabel.system'), component: BluetoothSystemInfo },
        { name: t('bluetooth.faults.tabLabel.firmware'), component: Firmware, badgeCount: updates },
      ]}
    />
  );
}
