import type { ScreenGroup } from '@/core/navigation/mainStack';
import { placeholderScreens } from '@/core/navigation/placeholderScreens';
import { BluetoothRoutes } from '@/core/navigation/routes';

export const BluetoothStackScreens = (group: ScreenGroup) =>
  placeholderScreens(
    Object.values(BluetoothRoutes).filter((name) => name !== BluetoothRoutes.InstallerSettings),
    group,
  );
