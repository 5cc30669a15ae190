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
} from '@/core/constants/enums';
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
  /** What the set-up screens hand from one to the next. */
  systemData: Record<string, unknown>;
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

/** What a new set-up starts with: choices, tests and the link to the dealer. */
const newSetup = {
  thermostatTestSkip: false,
  testingCompletedForHeat: false,
  testingCompletedForCool: false,
  testingCompletedForElectricHeat: false,
  systemData: {},
  accessories: accessory_output.NONE,
  isFromThermostatTesting: false,
  selectedElectricMode: '',
  selectedSystemType: systemType.NONE,
  subSystemConfig: subsSystemType.ZERO_HEAT_TWO_COOL,
  dealerControlStatus: '',
  contactEmail: '',
  fanType: null,
  changeOverType: null,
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

const settableKeys = [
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
    ...createSimpleReduxSetters(initialState, settableKeys),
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
  setSelectedElectricMode,
  setSelectedSystemType,
  setShowKeepAliveErrorModal,
  setSubSystemConfig,
  setSystemData,
  setTestingCompletedForCool,
  setTestingCompletedForElectricHeat,
  setTestingCompletedForHeat,
  setThermostatSerialNumber,
  setThermostatTestSkip,
} = thermostatSlice.actions;

export const {
  getThermostatAccessoriesSelector,
  getThermostatChangeOverTypeSelector,
  getThermostatCommandQueueSelector,
  getThermostatConnectedPeripheralSelector,
  getThermostatContactEmailSelector,
  getThermostatDealerControlStatusSelector,
  getThermostatFanTypeSelector,
  getThermostatIntervalIdSelector,
  getThermostatIsBleBusySelector,
  getThermostatIsDisconnectingSelector,
  getThermostatIsFromThermostatTestingSelector,
  getThermostatSelectedElectricModeSelector,
  getThermostatSelectedSystemTypeSelector,
  getThermostatShowKeepAliveErrorModalSelector,
  getThermostatSubSystemConfigSelector,
  getThermostatSystemDataSelector,
  getThermostatTestingCompletedForCoolSelector,
  getThermostatTestingCompletedForElectricHeatSelector,
  getThermostatTestingCompletedForHeatSelector,
  getThermostatThermostatSerialNumberSelector,
  getThermostatThermostatTestSkipSelector,
} = createSimpleReduxSelectors('thermostat', [...settableKeys, 'commandQueue']);
