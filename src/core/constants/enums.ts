/**
 * The vocabulary of the entry-level thermostat. Thermostat, cloud and stored state hold these very texts, so they are
 * compared exactly.
 */
type ValueOf<T> = T[keyof T];

export const bleCommand = {
  READ: 'read',
  WRITE: 'write',
  IDENTIFY: 'identify',
  BOOTSTRAP: 'bootstrap',
  DISCONNECT: 'disconnect',
  KEEPALIVE: 'keepAlive',
} as const;
export type BleCommand = ValueOf<typeof bleCommand>;

/** The "st" of a thermostat's reply. */
export const bleResponse = { OK: 'ok', FAIL: 'fail' } as const;

export const systemType = {
  NONE: 'none',
  STANDARD: 'standard',
  HEATPUMP: 'heatpump',
  DUAL_FUEL: 'dual_fuel',
} as const;
export type SystemType = ValueOf<typeof systemType>;

/** The first eight belong to the standard system type, the next five to heat pumps, the last three to dual fuel. */
export const subsSystemType = {
  ZERO_HEAT_ONE_COOL: '0 Heat 1 Cool',
  ZERO_HEAT_TWO_COOL: '0 Heat 2 Cool',
  ONE_HEAT_ZERO_COOL: '1 Heat 0 Cool',
  TWO_HEAT_ZERO_COOL: '2 Heat 0 Cool',
  ONE_HEAT_ONE_COOL: '1 Heat 1 Cool',
  TWO_HEAT_ONE_COOL: '2 Heat 1 Cool',
  ONE_HEAT_TWO_COOL: '1 Heat 2 Cool',
  TWO_HEAT_TWO_COOL: '2 Heat 2 Cool',
  ONE_STAGE: '1 Stage',
  ONE_STAGE_AUX: '1 Stage w/Aux',
  ONE_STAGE_2_STAGE_AUX: '1 Stage w/ 2 Stage Aux',
  TWO_STAGE: '2 Stage',
  TWO_STAGE_AUX: '2 Stage w/Aux',
  ONE_STAGE_HP_ONE_HEAT: '1 Stage HP 1 Heat',
  TWO_STAGE_HP_ONE_HEAT: '2 Stage HP 1 Heat',
  ONE_STAGE_HP_TWO_HEAT: '1 Stage HP 2 Heat',
} as const;
export type SubSystemType = ValueOf<typeof subsSystemType>;

/** Gas is shown as furnace, electric as thermostat. */
export const fanType = { GAS: 'gas', ELECTRIC: 'electric' } as const;
export type FanType = ValueOf<typeof fanType>;

export const accessory_output = {
  NONE: 'none',
  VENTILATION: 'ventilation',
  HUMIDIFIER: 'humidifier',
  DEHUMIDIFIER: 'dehumidifier',
} as const;
export type AccessoryOutput = ValueOf<typeof accessory_output>;

export const change_over_type = { CO_COOL: 'co_cool', CO_HEAT: 'co_heat' } as const;
export type ChangeOverType = ValueOf<typeof change_over_type>;

/** Heat, auxiliary heat and cooling by stage; every list of test modes ends with S0. */
export const testMode = { H1: 'H1', H2: 'H2', A1: 'A1', A2: 'A2', C1: 'C1', C2: 'C2', S0: 'S0' } as const;
export type TestMode = ValueOf<typeof testMode>;
