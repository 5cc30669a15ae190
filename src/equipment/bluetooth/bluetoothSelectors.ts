/*
 * Reads the `bluetooth` slice for the screens: plain fields through generated selectors, the
 * nested firmware fields and the kind of module through handwritten ones.
 */
import type { RootState } from '@/core/store/rootState';
import { createSimpleReduxSelectors } from '@/core/store/sliceGenerators';

const bluetoothSliceSimpleSelectorKeys = [
  'activeFaults',
  'historicalFaults',
  'isSyncing',
  'deluxeBluetoothModuleKSPR',
  'deluxePrimaryControlModuleKSPR',
  'deluxeSecondaryControlModuleKSPR',
  'equipmentSerialNumber',
  'modelNumber',
  'moduleType',
  'serialNumber',
  'installerSettings',
] as const;

/**
 * Each name is made from its key: 'isSyncing' gives `getBluetoothIsSyncingSelector`. A new field
 * therefore needs an entry in both lists.
 */
export const {
  getBluetoothActiveFaultsSelector,
  getBluetoothHistoricalFaultsSelector,
  getBluetoothIsSyncingSelector,
  getBluetoothDeluxeBluetoothModuleKSPRSelector,
  getBluetoothDeluxePrimaryControlModuleKSPRSelector,
  getBluetoothDeluxeSecondaryControlModuleKSPRSelector,
  getBluetoothEquipmentSerialNumberSelector,
  getBluetoothModelNumberSelector,
  getBluetoothModuleTypeSelector,
  getBluetoothSerialNumberSelector,
  getBluetoothInstallerSettingsSelector,
} = createSimpleReduxSelectors('bluetooth', bluetoothSliceSimpleSelectorKeys);

/**
 * The firmware selectors return the stored value itself. A copy made here would be new at each
 * call and render its users needlessly.
 */
export const getBluetoothFirmwareOutdatedDevicesSelector = ({ bluetooth }: RootState) =>
  bluetooth.firmware.outdatedDevices;
export const getBluetoothFirmwareUpdatedDevicesSelector = ({ bluetooth }: RootState) =>
  bluetooth.firmware.updatedDevices;
export const getBluetoothFirmwareUnreadDevicesSelector = ({ bluetooth }: RootState) => bluetooth.firmware.unreadDevices;
export const getBluetoothFirmwareBadgeCountSelector = ({ bluetooth }: RootState) => bluetooth.firmware.badgeCount;
export const getBluetoothFirmwareUpdateProgressSelector = ({ bluetooth }: RootState) => bluetooth.firmware.step;

/**
 * False also for an empty type or the label of an NFC flow, so those are treated like an outdoor
 * unit.
 */
export const selectIsIndoorModule = ({ bluetooth }: RootState) => bluetooth.moduleType === 'indoorBluetoothModule';
