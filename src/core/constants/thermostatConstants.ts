import { subsSystemType } from './enums';

/** The entry-level thermostat. */
export const thermostatConstants = {
  /** Milliseconds between two keep-alive commands. */
  BLE_KEEP_ALIVE_INTERVAL: 20_000,
  /** Part of the name under which the thermostat advertises itself, in small letters. */
  ENTRY_TIER_BLE_NAME: 'smart thermostat',
  /** Steps of the set-up, and the kind of equipment. */
  THERMOSTAT: {
    SYSTEM_SETUP: 'System Setup',
    HEAT_STAGE: 'Heat Stage',
    COOL_STAGE: 'Cool Stage',
    THERMOSTAT: 'thermostat',
  },
  THERMOSTAT_TESTING: {
    HEAT: 'Heat',
    COOL: 'Cool',
    ELECTRICHEAT: 'ElectricHeat',
    STAGE1: 'Stage1',
    STAGE2: 'Stage2',
  },
  /** After the heating stage of these the set-up asks for the kind of fan. */
  SUB_SYSTEM_TYPES_WITH_FAN: [
    subsSystemType.ONE_HEAT_ZERO_COOL,
    subsSystemType.ONE_HEAT_ONE_COOL,
    subsSystemType.ONE_HEAT_TWO_COOL,
    subsSystemType.TWO_HEAT_ZERO_COOL,
    subsSystemType.TWO_HEAT_ONE_COOL,
    subsSystemType.TWO_HEAT_TWO_COOL,
  ],
  SYSTEM_TYPE: { STANDARD: 'standard', HEATPUMP: 'heatpump', DUALFUEL: 'dual_fuel' },
  FAN_TYPE: { GAS: 'gas', ELECTRIC: 'electric' },
  ACCESSORY_OUTPUT: { VENTILATION: 'ventilation', HUMIDIFIER: 'humidifier', DEHUMIDIFIER: 'dehumidifier' },
  CONFIG_VALUES_WITH_PERCENTAGE: ['drymode_set_point', 'rh_humidification_sp', 'ventilation_percent_on_time'],
  /** The cloud's configuration screen shows these, but never offers to change them. */
  VIEW_ONLY_ENTRY_TIER_FIELDS: [
    'coolToSetPoint',
    'heatToSetPoint',
    'systemType',
    'subSystemType',
    'accessoryOutput',
    'fanType',
    'deadband',
  ],
  SYSTEM_CONFIG_ENTRY_TIER_FIELDS: ['systemType', 'subSystemType', 'accessoryOutput', 'fanType'],
  ON_VALUE: 'on',
  OFF_VALUE: 'off',
} as const;
