import { EntryTierAccessoryRules } from './accessoryRules';
import { entryOf } from './entryOf';
import { ConfigMapping, type RuleSet, rulesIn } from './ruleSchema';
import type { SystemKey } from './subSystems';

/** From the system type that thermostat and cloud report to the rules' key. */
export const systemTypeConfig: Readonly<Record<string, SystemKey>> = {
  standard: 'standard',
  heatpump: 'heat_pump',
  dual_fuel: 'dual_fuel',
};

const dependsOnAccessory = (key: string) => Object.values(EntryTierAccessoryRules).some((rules) => key in rules);

/** The rules of a sub-system type; with an accessory, without the settings that are of no use beside it. */
export function getETRuleConfig(
  systemKey: string | undefined,
  subSystemType: string | undefined,
  accessory?: string,
): RuleSet | undefined {
  const rules = entryOf(entryOf(ConfigMapping, systemKey) ?? {}, subSystemType);
  const ofAccessory = entryOf(EntryTierAccessoryRules, accessory);
  if (!ofAccessory) return rules;
  return Object.fromEntries(rulesIn(rules ?? {}).filter(([key]) => key in ofAccessory || !dependsOnAccessory(key)));
}

/** All rules for the two types as a thermostat reports them. None for a thermostat that isn't set up. */
export const reportedRules = (systemType: string | undefined, subSystemType: string | undefined) =>
  getETRuleConfig(entryOf(systemTypeConfig, systemType), subSystemType);
