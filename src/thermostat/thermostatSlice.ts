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

/**
 * Plain data. The live device record stays with the thermostat link: the store freezes what it holds. The serial number
 * is known once the handshake is done.
 */
export type ThermostatPeripheral = { id: string; name: string; serialNumber?: string };

export type RunningStage = {
  stage: TestMode;
  startedAt: number;
  /** Nobody minds it any more: the app tries to end it until the thermostat agrees. */
  isLeft?: boolean;
  /** Whoever has left it has yet to read that it may run on. */
  isNews?: boolean;
};

export type ThermostatState = {
  thermostatTestSkip: boolean;
  testingCompletedForHeat: boolean;
  testingCompletedForCool: boolean;
  testingCompletedForElectricHeat: boolean;
  /** The equipment to which these results belong. It names the system, too. */
  testedSubSystem: string;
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
  /** By serial number, for as long as the app runs: neither a lost link nor the next thermostat stops any equipment. */
  runningStages: Record<string, RunningStage>;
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

const noTestResults = {
  thermostatTestSkip: false,
  testingCompletedForHeat: false,
  testingCompletedForCool: false,
  testingCompletedForElectricHeat: false,
  testedSubSystem: '',
} satisfies Partial<ThermostatState>;

/** What a new set-up starts with: choices, tests and the link to the dealer. */
const newSetup = {
  ...noEquipment,
  ...noTestResults,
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
  runningStages: {},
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
  'showKeepAliveErrorModal',
  'subSystemConfig',
  'systemData',
  'selectedSystemType',
  'testedSubSystem',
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
      const running = state.runningStages[state.connectedPeripheral?.serialNumber ?? ''];
      if (running && !running.isLeft) Object.assign(running, { isLeft: true, isNews: true });
      state.connectedPeripheral = null;
      state.intervalId = null;
      state.commandQueue = [];
      state.isDisconnecting = false;
    },
    /** Without `running` the stage has ended. */
    setRunningStage: (state, { payload }: PayloadAction<{ serialNumber: string; running?: RunningStage }>) => {
      if (payload.running) state.runningStages[payload.serialNumber] = payload.running;
      else delete state.runningStages[payload.serialNumber];
    },
    changeRunningStage: (state, { payload }: PayloadAction<{ serialNumber: string } & Partial<RunningStage>>) => {
      const { serialNumber, ...changes } = payload;
      const running = state.runningStages[serialNumber];
      if (running) Object.assign(running, changes);
    },
    /** No answer of an earlier description mixes with the new ones. */
    startSystemSetup: (state, { payload }: PayloadAction<SystemType>) => {
      Object.assign(state, noEquipment, { selectedSystemType: payload });
    },
    /** The thermostat has other equipment now, or may have it. */
    noteEquipment: (state, { payload }: PayloadAction<string>) => {
      if (payload !== state.testedSubSystem) Object.assign(state, noTestResults);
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
  changeRunningStage,
  clearCommandQueue,
  dequeueCommand,
  endThermostatSession,
  enqueueCommand,
  noteEquipment,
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
  setTestedSubSystem,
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
  getThermostatSelectedSystemTypeSelector,
  getThermostatShowKeepAliveErrorModalSelector,
  getThermostatSubSystemConfigSelector,
  getThermostatSystemDataSelector,
} = createSimpleReduxSelectors('thermostat', [...thermostatSimpleSettersKeys, 'commandQueue']);

/** The stage that runs on the thermostat of this set-up, also when its link was just lost. */
export const getThermostatRunningStageSelector = ({ thermostat }: { thermostat: ThermostatState }) =>
  thermostat.runningStages[thermostat.thermostatSerialNumber]?.stage;
