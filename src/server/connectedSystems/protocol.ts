/** Words that the app and the connected-systems service exchange. They are sent and compared exactly as written. */

/** How a system's wall control talks to the service. One that speaks MQTT has to be activated before it reports. */
export const ApiProtocol = { MQTT: 'MQTT', REST: 'REST' } as const;

/** Commands to a wall control. */
const wallControlCommands = {
  /** Ends the live connection. */
  DisconnectCommand: 'DisconnectCommand',
  /** Stops the remote equipment test that is running. */
  ExitCurrentTest: 'exitCurrentTest',
  /** Asks for fresh data. */
  RequestThermostatDataCommand: 'RequestThermostatDataCommand',
  /** Lets the thermostat find out anew which equipment it is connected to. */
  StartLearningCommand: 'startLearningCommand',
} as const;
export type Command = (typeof wallControlCommands)[keyof typeof wallControlCommands];

// React Native's compiler refuses a constant that is exported by this name straight away.
export { wallControlCommands as Commands };

/** Types of the messages on the socket that carries live readings during a remote test. */
export const AppSyncSocketEvent = {
  ConnectionInitiated: 'connection_init',
  ConnectionAcknowledged: 'connection_ack',
  Start: 'start',
  StartAcknowledged: 'start_ack',
  Data: 'data',
  KeepAlive: 'ka',
  Error: 'error',
  Complete: 'complete',
  Stop: 'stop',
} as const;

/** A remote test with nothing switched on. The tested device names the member that takes the chosen stage. */
export const RUN_TEST_DEFAULTS = {
  aux_heat_stage: 0,
  cool_stage: 0,
  dehumidifierOn: false,
  fan_stage: 0,
  hp_heat_stage: 0,
  humidifierOn: false,
  ventilatorOn: false,
};

const airReadings = ['blowerRpm', 'deltaT', 'returnAirTemperature', 'supplyAirTemperature'] as const;
const allReadings = [
  'blowerRpm',
  'deltaT',
  'liquidLinePressure',
  'liquidLineTemperature',
  'outdoorTemperature',
  'returnAirTemperature',
  'subCooling',
  'suctionPressure',
  'suctionTemperature',
  'superHeat',
  'supplyAirTemperature',
] as const;

/** The live readings that matter while a device is tested. */
export const PARAMETER_PRESETS: Record<string, readonly (typeof allReadings)[number][]> = {
  AC: allReadings,
  DEHUMIDIFIER: [],
  FAN: airReadings,
  FAN_COIL_COOL_2_PIPE: allReadings,
  FAN_COIL_HEAT_2_PIPE: allReadings,
  FAN_COIL_HEAT_DUAL_TERM: allReadings,
  FURNACE: airReadings,
  HEAT_PUMP_COOL: allReadings,
  HEAT_PUMP_HEAT: allReadings,
  HUMIDIFIER: [],
  VENTILATOR: [],
};

/** Whose customer a thermostat is. The service also knows controls that a technician holds in place of a dealer. */
export const DealerLinkStatus = {
  CONTROL_FOUND_READY_TO_LINK: 'CONTROL_FOUND_READY_TO_LINK',
  CONTROL_ALREADY_LINKED_TO_DEALER: 'CONTROL_ALREADY_LINKED_TO_DEALER',
  CONTROL_LINKED_TO_OTHER_DEALER: 'CONTROL_LINKED_TO_OTHER_DEALER',
  CONTROL_NOT_REGISTERED: 'CONTROL_NOT_REGISTERED',
  CONTROL_SERIAL_NOT_VALID: 'CONTROL_SERIAL_NOT_VALID',
  CONTROL_LINKED_TO_ECOBEE_DEALER: 'CONTROL_LINKED_TO_ECOBEE_DEALER',
} as const;
