import { createSlice, type Draft, type PayloadAction } from '@reduxjs/toolkit';
import {
  type AccessoryOutput,
  accessory_output,
  type BleCommand,
  type ChangeOverType,
  type FanType,
  type SubSystemType,
  type SystemType,
  subsSystemType,
  systemType,
  type TestMode,
} from '@/core/constants/enums';
import type { SystemSetupData } from '@/core/data/thermostatSetup';
import { createSimpleReduxSelectors, createSimpleReduxSetters } from '@/core/store/sliceGenerators';
import { forgetServerData } from '@/server/serverData';

/** One command to the thermostat. A write sends its values in the order in which they stand. */
export type ThermostatCommand =
  | { method: 'read'; params: readonly string[] }
  | { method: 'write'; params: Record<string, string | number | boolean> }
  | { method: Exclude<BleCommand, 'read' | 'write'>; params?: string };

/** Plain data. The live device record stays with the thermostat link: the store freezes what it holds. */
export type ThermostatPeripheral = { id: string; name: string };

export type ThermostatState = {
  thermostatTestSkip: boolean;
  testingCompletedForHeat: boolean;
  testingCompletedForCool: boolean;
  testingCompletedForElectricHeat: boolean;
  /** The stage that was started and not ended since. It outlasts a lost link, as the equipment may do. */
  runningStage: TestMode | null;
  /** Empty until the equipment is described to the end. */
  systemData: Partial<SystemSetupData>;
  /** The described equipment was written to the thermostat. */
  isSystemDataApplied: boolean;
  accessories: AccessoryOutput;
  isFromThermostatTesting: boolean;
  selectedElectricMode: string;
  selectedSystemType: SystemType;
  subSystemConfig: SubSystemType;
  isBleBusy: boolean;
  /** Commands that wait for the running one, oldest first. */
  commandQueue: ThermostatCommand[];
  /** The running keep-alive timer. */
  intervalId: ReturnType<typeof setInterval> | number | null;
  /** State of the dealer link as the connected-systems service reports it. */
  dealerControlStatus: string;
  /** The homeowner's address for the dealer link. */
  contactEmail: string;
  fanType: FanType | null;
  changeOverType: ChangeOverType | null;
  thermostatSerialNumber: string;
  /** Null means that no thermostat is connected. */
  connectedPeripheral: ThermostatPeripheral | null;
  isDisconnecting: boolean;
  showKeepAliveErrorModal: boolean;
};

const noEquipment = {
  systemData: {},
  isSystemDataApplied: false,
  accessories: accessory_output.NONE,
  selectedSystemType: systemType.NONE,
  subSystemConfig: subsSystemType.ZERO_HEAT_TWO_COOL,
  fanType: null,
  changeOverType: null,
} satisfies Partial<ThermostatState>;

/** What a new set-up starts with: choices, tests and the link to the dealer. */
const newSetup = {
  ...noEquipment,
  thermostatTestSkip: false,
  testingCompletedForHeat: false,
  testingCompletedForCool: false,
  testingCompletedForElectricHeat: false,
  runningStage: null,
  isFromThermostatTesting: false,
  selectedElectricMode: '',
  dealerControlStatus: '',
  contactEmail: '',
} satisfies Partial<ThermostatState>;

const initialState: ThermostatState = {
  ...newSetup,
  isBleBusy: false,
  commandQueue: [],
  intervalId: null,
  thermostatSerialNumber: '',
  connectedPeripheral: null,
  isDisconnecting: false,
  showKeepAliveErrorModal: false,
};

const thermostatSimpleSettersKeys = [
  'accessories',
  'changeOverType',
  'connectedPeripheral',
  'contactEmail',
  'dealerControlStatus',
  'selectedElectricMode',
  'fanType',
  'intervalId',
  'isBleBusy',
  'isDisconnecting',
  'isFromThermostatTesting',
  'isSystemDataApplied',
  'runningStage',
  'showKeepAliveErrorModal',
  'subSystemConfig',
  'systemData',
  'selectedSystemType',
  'testingCompletedForCool',
  'testingCompletedForElectricHeat',
  'testingCompletedForHeat',
  'thermostatSerialNumber',
  'thermostatTestSkip',
] as const;

/** The session with one thermostat over Bluetooth, and the choices that its set-up carries from screen to screen. */
export const thermostatSlice = createSlice({
  name: 'thermostat',
  initialState,
  reducers: {
    ...createSimpleReduxSetters(initialState, thermostatSimpleSettersKeys),
    enqueueCommand: (state, { payload }: PayloadAction<ThermostatCommand>) => {
      state.commandQueue.push(payload as Draft<ThermostatCommand>);
    },
    dequeueCommand: (state) => {
      state.commandQueue.shift();
    },
    clearCommandQueue: (state) => {
      state.commandQueue = [];
    },
    /** The serial number stays: the dealer link still needs it after the radio link has merely dropped. */
    endThermostatSession: (state) => {
      state.connectedPeripheral = null;
      state.intervalId = null;
      state.commandQueue = [];
      state.isDisconnecting = false;
    },
    /** No answer of an earlier description mixes with the new ones. */
    startSystemSetup: (state, { payload }: PayloadAction<SystemType>) => {
      Object.assign(state, noEquipment, { selectedSystemType: payload });
    },
    resetThermostatSetup: (state) => {
      Object.assign(state, newSetup);
    },
  },
  extraReducers: (builder) =>
    builder.addCase(forgetServerData, (state) => {
      state.dealerControlStatus = '';
    }),
});

export const {
  clearCommandQueue,
  dequeueCommand,
  endThermostatSession,
  enqueueCommand,
  resetThermostatSetup,
  setAccessories,
  setChangeOverType,
  setConnectedPeripheral,
  setContactEmail,
  setDealerControlStatus,
  setFanType,
  setIntervalId,
  setIsBleBusy,
  setIsDisconnecting,
  setIsFromThermostatTesting,
  setIsSystemDataApplied,
  setRunningStage,
  setShowKeepAliveErrorModal,
  setSubSystemConfig,
  setSystemData,
  setTestingCompletedForCool,
  setTestingCompletedForElectricHeat,
  setTestingCompletedForHeat,
  setThermostatSerialNumber,
  setThermostatTestSkip,
  startSystemSetup,
} = thermostatSlice.actions;

export const {
  getThermostatAccessoriesSelector,
  getThermostatChangeOverTypeSelector,
  getThermostatConnectedPeripheralSelector,
  getThermostatDealerControlStatusSelector,
  getThermostatFanTypeSelector,
  getThermostatIsFromThermostatTestingSelector,
  getThermostatIsSystemDataAppliedSelector,
  getThermostatRunningStageSelector,
  getThermostatSelectedSystemTypeSelector,
  getThermostatShowKeepAliveErrorModalSelector,
  getThermostatSubSystemConfigSelector,
  getThermostatSystemDataSelector,
} = createSimpleReduxSelectors('thermostat', [...thermostatSimpleSettersKeys, 'commandQueue']);
