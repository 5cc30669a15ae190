/** The settings as the set-up shows them: by their paths, in its own groups. */
import { accessorySettingKeys } from './accessoryRules';
import { entryOf } from './entryOf';
import { reportedRules } from './ruleLookup';
import type { Bound, EntryTierRule, RuleSet, SettingKey } from './ruleSchema';
import { getConfigName, settings } from './settings';

export type SettingOption =
  | { isRange: true; isPercentage?: true; values: [min: number, max: number] }
  | { isTemp: true; values: Record<'F' | 'C', [min: Bound, max: Bound]> }
  | { isOnOff: true };

/** By setting path, in the order in which they are shown. */
export type SettingOptions = Record<string, SettingOption>;

const groupTitles = [
  'Stage Settings',
  'Cycles Settings',
  'Lockout Settings',
  'Set Point Settings',
  'Fan Settings',
  'Overcool to Dehumidify',
] as const;

function generateSettingsObject(rule: EntryTierRule, ofRanges: { isPercentage?: true }): SettingOption {
  if (rule.type === 'range') return { ...ofRanges, isRange: true, values: [rule.min, rule.max] };
  if (rule.type === 'option') return { isOnOff: true };
  return { isTemp: true, values: { F: [rule.F.min, rule.F.max], C: [rule.C.min, rule.C.max] } };
}

const generateSettings = (keys: readonly SettingKey[], rules: RuleSet, ofRanges = {}): SettingOptions =>
  Object.fromEntries(
    keys.flatMap((key) => (rules[key] ? [[getConfigName(key), generateSettingsObject(rules[key], ofRanges)]] : [])),
  );

/** By group title; a group may be empty, and "Accessory" is the caller's to fill. None for unknown equipment. */
export function systemSettingsOptions(
  systemType: string | undefined,
  subSystemType: string | undefined,
): Record<string, SettingOptions> | undefined {
  const rules = reportedRules(systemType, subSystemType);
  if (!rules) return undefined;
  const groups = groupTitles.map((title) => {
    const keys = settings.filter(({ setupGroup }) => setupGroup === title).map(({ key }) => key);
    return [title, generateSettings(keys, rules)];
  });
  return { ...Object.fromEntries(groups), Primary: {}, Accessory: {} };
}

/** Equipment that doesn't heat has no choice of when its humidifier runs. */
export function accessorySettingsOptions(
  accessory: string | undefined,
  systemType: string | undefined,
  subSystemType: string | undefined,
) {
  const keys = entryOf<readonly SettingKey[]>(accessorySettingKeys, accessory) ?? [];
  return generateSettings(keys, reportedRules(systemType, subSystemType) ?? {}, { isPercentage: true });
}
