import type { ScreenGroup } from '../../app/navigation/mainStack';
import { placeholderScreens } from '../../app/navigation/placeholderScreens';
import { BluetoothRoutes } from '../../app/navigation/routes';

export const BluetoothStackScreens = (group: ScreenGroup) =>
  placeholderScreens(
    Object.values(BluetoothRoutes).filter((name) => name !== BluetoothRoutes.InstallerSettings),
    group,
  );
