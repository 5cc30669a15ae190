import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createSimpleReduxSetters } from '@/core/store/sliceGenerators';
import { startBoardFlow } from '../board/nfcSlice';
import type { FaultDetail, FirmwareDeviceDetail } from './moduleRecords';

export type BluetoothState = {
  /** Null, like the next, when the unit has refused to tell them. */
  activeFaults: FaultDetail[] | null;
  historicalFaults: FaultDetail[] | null;
  /** Model number of the equipment behind the module. */
  modelNumber: string;
  /** A value of `constants.BLUETOOTH_MODULE_TYPES`, or the label of an NFC flow, which matches neither kind. */
  moduleType: string;
  /** The module's own serial number, by which it is addressed. */
  serialNumber: string;
  equipmentSerialNumber: string;
  deluxeBluetoothModuleKSPR: string;
  deluxePrimaryControlModuleKSPR: string;
  deluxeSecondaryControlModuleKSPR: string;
  firmware: {
    /** How many boards don't run the latest firmware. */
    badgeCount: number;
    outdatedDevices: FirmwareDeviceDetail[];
    updatedDevices: FirmwareDeviceDetail[];
    /** Those that haven't told their version. */
    unreadDevices: FirmwareDeviceDetail[];
    step: number;
  };
  /** Installer settings read over the module, by setting id. */
  installerSettings: Record<string, unknown>;
  isSyncing: boolean;
};

const initialState: BluetoothState = {
  activeFaults: [],
  historicalFaults: [],
  modelNumber: '',
  moduleType: '',
  serialNumber: '',
  equipmentSerialNumber: '',
  deluxeBluetoothModuleKSPR: '',
  deluxePrimaryControlModuleKSPR: '',
  deluxeSecondaryControlModuleKSPR: '',
  firmware: { badgeCount: 0, outdatedDevices: [], updatedDevices: [], unreadDevices: [], step: 0 },
  installerSettings: {},
  isSyncing: false,
};

/** The session with an equipment Bluetooth module, and what was read over it. */
export const bluetoothSlice = createSlice({
  name: 'bluetooth',
  initialState,
  reducers: {
    ...createSimpleReduxSetters(initialState, [
      'activeFaults',
      'deluxeBluetoothModuleKSPR',
      'deluxePrimaryControlModuleKSPR',
      'deluxeSecondaryControlModuleKSPR',
      'equipmentSerialNumber',
      'historicalFaults',
      'isSyncing',
      'modelNumber',
      'moduleType',
      'serialNumber',
    ]),
    setFirmwareBadgeCount: (state, { payload }: PayloadAction<number>) => {
      state.firmware.badgeCount = payload;
    },
    setFirmwareOutdatedDevices: (state, { payload }: PayloadAction<FirmwareDeviceDetail[]>) => {
      state.firmware.outdatedDevices = payload;
    },
    setFirmwareUpdatedDevices: (state, { payload }: PayloadAction<FirmwareDeviceDetail[]>) => {
      state.firmware.updatedDevices = payload;
    },
    setFirmwareUnreadDevices: (state, { payload }: PayloadAction<FirmwareDeviceDetail[]>) => {
      state.firmware.unreadDevices = payload;
    },
    /** Called before a module is detected, so that nothing of the last unit shows for this one. */
    startModuleSession: (state) => {
      state.moduleType = initialState.moduleType;
      state.activeFaults = [];
      state.historicalFaults = [];
      state.deluxeBluetoothModuleKSPR = '';
      state.deluxePrimaryControlModuleKSPR = '';
      state.deluxeSecondaryControlModuleKSPR = '';
      state.firmware = initialState.firmware;
    },
  },
  extraReducers: (builder) =>
    // A module that was met earlier must not get the work that is meant for a board's tag.
    builder.addCase(startBoardFlow, (state, { payload }) => {
      if (payload.radio === 'nfc') state.moduleType = payload.flow;
    }),
});

export const {
  setActiveFaults,
  setDeluxeBluetoothModuleKSPR,
  setDeluxePrimaryControlModuleKSPR,
  setDeluxeSecondaryControlModuleKSPR,
  setEquipmentSerialNumber,
  setFirmwareBadgeCount,
  setFirmwareOutdatedDevices,
  setFirmwareUnreadDevices,
  setFirmwareUpdatedDevices,
  setHistoricalFaults,
  setIsSyncing,
  setModelNumber,
  setModuleType,
  setSerialNumber,
  startModuleSession,
} = bluetoothSlice.actions;
