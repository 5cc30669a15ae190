import type { AccessoryOutput } from '@/core/constants/enums';
import { ConfigMapping, onOff, type RuleSet, type SettingKey } from './ruleSchema';

/** The settings that each accessory brings. */
export const accessorySettingKeys = {
  none: [],
  ventilation: ['ventilation_percent_on_time', 'ventilation_max_idu_odu_temp_delta'],
  humidifier: ['rh_humidification_sp', 'rh_humidifier_heat_dependent'],
  dehumidifier: ['rh_dehumidification_sp', 'rh_dehumidify_fan_dependent'],
} as const satisfies Record<AccessoryOutput, SettingKey[]>;

/** A house without a dehumidifier is dried by cooling it a little too far. */
const overcooling = ['dry_mode', 'overcool_setpoint', 'drymode_set_point'] as const;

/** Equipment that heats and cools has all of these settings. */
const rules: RuleSet = { ...ConfigMapping.standard['1 Heat 1 Cool'], rh_humidifier_heat_dependent: onOff(true) };

const rulesOf = (...keys: SettingKey[]): RuleSet =>
  Object.freeze(Object.fromEntries(keys.map((key) => [key, rules[key]])));

export const EntryTierAccessoryRules: Readonly<Record<AccessoryOutput, RuleSet>> = Object.freeze({
  none: rulesOf(...overcooling),
  ventilation: rulesOf(...accessorySettingKeys.ventilation, ...overcooling),
  humidifier: rulesOf(...accessorySettingKeys.humidifier, ...overcooling),
  dehumidifier: rulesOf(...accessorySettingKeys.dehumidifier),
});
