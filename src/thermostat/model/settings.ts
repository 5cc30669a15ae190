/** The names of each setting that a screen shows: in the rules, on the radio, in the cloud and for the eye. */
import type { SettingKey } from './ruleSchema';

/** The title under which the customer's configuration shows a setting, and the one under which the set-up does. */
const groups = {
  stages: { cloudGroup: 'Stage Settings', setupGroup: 'Stage Settings' },
  cycles: { cloudGroup: 'Cycle Settings', setupGroup: 'Cycles Settings' },
  lockouts: { cloudGroup: 'Lockout/Offset Settings', setupGroup: 'Lockout Settings' },
  limits: { cloudGroup: 'Min/Max Setpoint', setupGroup: 'Set Point Settings' },
  setPoints: { cloudGroup: 'Basic Settings', setupGroup: 'Set Point Settings' },
  mode: { cloudGroup: 'Basic Settings', setupGroup: undefined },
  fan: { cloudGroup: 'Fan Settings', setupGroup: 'Fan Settings' },
  overcooling: { cloudGroup: 'Overcool to Dehumidify', setupGroup: 'Overcool to Dehumidify' },
  accessory: { cloudGroup: 'Accessory Settings', setupGroup: 'Accessory' },
} as const;

/** In the order of the set-up. */
const table = [
  ['config_cool_delta_stg1_on', 'C Delta Stage 1', 'coolDeltaStage1', 'stages'],
  ['config_cool_delta_stg2_on', 'C Delta Stage 2', 'coolDeltaStage2', 'stages'],
  ['config_heat_delta_stg1_on', 'H Delta Stage 1', 'heatDeltaStage1', 'stages'],
  ['config_heat_delta_stg2_on', 'H Delta Stage 2', 'heatDeltaStage2', 'stages'],
  ['config_heat_delta_aux1_on', 'H Delta Aux 1', 'heatDeltaAuxStage1', 'stages'],
  ['config_heat_delta_aux2_on', 'H Delta Aux 2', 'heatDeltaAuxStage2', 'stages'],
  ['cooling_cycles', 'Cooling Cycles per hour', 'coolingCycles', 'cycles'],
  ['heating_cycles', 'Heating Cycles per hour', 'heatingCycles', 'cycles'],
  ['compressor_lockout', 'Compressor Lockout', 'compressorLockoutEnableDisable', 'lockouts'],
  ['compressor_lockout_temp', 'Compressor Lockout Temperature', 'compressorOutdoorMinTemp', 'lockouts'],
  ['auxiliary_heat_lockout', 'Auxiliary Heat Lockout', 'auxHeatLockoutEnableDisable', 'lockouts'],
  ['auxiliary_heat_lockout_temp', 'Auxiliary Heat Lockout Temperature', 'auxHeatLockoutTemp', 'lockouts'],
  ['max_htsp', 'Max Heat Setpoint', 'maxHeatSetpoint', 'limits'],
  ['min_clsp', 'Min Cool Setpoint', 'minCoolSetpoint', 'limits'],
  ['clsp', 'Cool To', 'coolToSetPoint', 'setPoints'],
  ['htsp', 'Heat To', 'heatToSetPoint', 'setPoints'],
  ['set_point_delta', 'Setpoint H/C Delta', 'deadband', 'limits'],
  ['mode', 'Mode', 'userModeSelection', 'mode'],
  ['fan_purge_cool', 'Fan Purge Cool', 'fanPurgeCool', 'fan'],
  ['fan_purge_heat', 'Fan Purge Heat', 'fanPurgeHeat', 'fan'],
  ['dry_mode', 'Status', 'dryMode', 'overcooling'],
  ['drymode_set_point', 'Dry Mode Set Point', 'drymodeSetpoint', 'overcooling'],
  ['overcool_setpoint', 'Overcool Set Point', 'overcoolSetpoint', 'overcooling'],
  ['ventilation_percent_on_time', 'Percent on Time (cycle rate is 1h)', 'ventilationPercentOnTime', 'accessory'],
  ['ventilation_max_idu_odu_temp_delta', 'Max Indoor / Outdoor Temp Delta', 'ventilationMaxIOTempDelta', 'accessory'],
  ['rh_humidification_sp', 'RH Humidification Set Point', 'rhHumidificationSetpoint', 'accessory'],
  ['rh_humidifier_heat_dependent', 'Humidifier Control Option', 'rhHumidifierControlOption', 'accessory'],
  ['rh_dehumidification_sp', 'RH Dehumidification Set Point', 'rhDehumidificationSetpoint', 'accessory'],
  ['rh_dehumidify_fan_dependent', 'Dehumidify with Fan', 'rhDehumidifierControlOption', 'accessory'],
] as const satisfies [key: SettingKey, label: string, cloudField: string, group: keyof typeof groups][];

/** The path under which the thermostat reads and writes a setting. */
export function getConfigName(key: string) {
  // "rh_humidification_sp" becomes "zones/0/rh/humidification_sp". The key "rh" has no underscore,
  // so it passes on to the last line and becomes "zones/0/rh".
  if (key.startsWith('rh_')) return `zones/0/rh/${key.slice('rh_'.length)}`;
  // Every underscore turns into a slash except one right before "delta", which belongs to the
  // name: "config_cool_delta_stg1_on" becomes "config/cool_delta/stg1/on".
  if (key.startsWith('config_')) return key.replace(/_(?!delta)/g, '/');
  // Other keys keep their underscores, as in "zones/0/max_htsp". An unknown key isn't rejected but
  // gets a path of the same form.
  return `zones/0/${key}`;
}

/**
 * The table's order is kept, and the set-up shows the settings of a group in it. Thus
 * "set_point_delta" follows the two set points there, although its cloud group is that of the
 * limits. The mode's setupGroup is undefined, so no set-up group picks it up.
 */
export const settings = table.map(([key, label, cloudField, group]) => ({
  key,
  path: getConfigName(key),
  label,
  cloudField,
  ...groups[group],
}));

/**
 * Taken from the table's literals, so a misspelled key, label or group fails to compile.
 */
export type Setting = (typeof settings)[number];

/**
 * Builds a table from one name of a setting to another. If two settings shared the first name, the
 * later one would win, so only a column with unique values can serve as "from". The type promises
 * a value for any text, yet an unknown one gives undefined, and callers must allow for that.
 */
const lookUp = <From extends keyof Setting, To extends keyof Setting>(from: From, to: To) =>
  Object.fromEntries(settings.map((setting) => [setting[from], setting[to]])) as Readonly<Record<string, Setting[To]>>;

/**
 * For example, "clsp" leads to "coolToSetPoint".
 */
export const entryTierNpmMapping = lookUp('key', 'cloudField');
export const entryTierGroupMapping = lookUp('key', 'cloudGroup');
/**
 * The way back from "coolToSetPoint" to "clsp". It works only while no two settings share a cloud
 * field.
 */
export const reverseEntryTierMapping = lookUp('cloudField', 'key');
/**
 * Keyed by path and not by key, so a caller with a key must pass it through getConfigName first:
 * "dry_mode" becomes "zones/0/dry_mode", which gives "Status".
 */
export const configToDisplayName = lookUp('path', 'label');
