/** What a simulated thermostat holds: its two types, and exactly the settings that the rules give this equipment. */
import { reportedRules } from '@/thermostat/model/ruleLookup';
import { type Bound, type EntryTierRule, rulesIn, type SettingKey } from '@/thermostat/model/ruleSchema';
import { getConfigName } from '@/thermostat/model/settings';

export type SettingValue = string | number | boolean;
/** By setting path. Switches are true or false. */
export type SettingValues = Record<string, SettingValue>;
type Unit = 'F' | 'C';

const systemPath = 'zones/0/system_type';
const subSystemPath = 'zones/0/subsystem_type';

/** The accessory is chosen before the equipment, so a new thermostat has that setting already. */
const accessoryRule = reportedRules('standard', '1 Heat 1 Cool')?.accessory_output;

/** Where the rules name no default. */
const sensible: Partial<Record<SettingKey, SettingValue | Record<Unit, number>>> = {
  mode: 'off',
  rt: { F: 68, C: 20 },
  rh: 41,
  outside_temp: { F: 36, C: 2 },
  heating_cycles: 4,
  cooling_cycles: 3,
  HVAC_test_mode: 'S0',
  stageStatus: 'Idle',
};

const isSwitch = (rule: EntryTierRule) => rule.type === 'option' && rule.values.includes('true');

function firstValue(key: SettingKey, rule: EntryTierRule, unit: Unit): SettingValue {
  const chosen = sensible[key];
  if (chosen !== undefined) return typeof chosen === 'object' ? chosen[unit] : chosen;
  if (rule.type === 'option') return isSwitch(rule) ? rule.default === 'true' : (rule.default ?? rule.values[0] ?? '');
  const { min, default: first } = rule.type === 'range' ? rule : rule[unit];
  return Math.max(Number(first ?? 0), typeof min === 'number' ? min : Number.NEGATIVE_INFINITY);
}

/** Whether a rule allows a value. `present` gives the setting that a limit names. */
export function isAllowed(rule: EntryTierRule, value: unknown, unit: Unit, present: (key: SettingKey) => unknown) {
  if (rule.type === 'option') return rule.values.includes(String(value));
  const { min, max, resolution = 1 } = rule.type === 'range' ? rule : rule[unit];
  const limit = (bound: Bound) => (typeof bound === 'number' ? bound : Number(present(bound)));
  return typeof value === 'number' && value >= limit(min) && value <= limit(max) && value % resolution === 0;
}

const rulesFor = (values: Record<string, unknown>) =>
  reportedRules(String(values[systemPath]), String(values[subSystemPath]));

/** The settings of this equipment. A value that is there and still fits stays. */
function completed(values: SettingValues, unit: Unit): SettingValues {
  const held: SettingValues = {
    [systemPath]: values[systemPath] ?? 'none',
    [subSystemPath]: values[subSystemPath] ?? 'none',
  };
  for (const [key, rule] of rulesIn(rulesFor(values) ?? { accessory_output: accessoryRule })) {
    const value = values[getConfigName(key)];
    const stays = value !== undefined && (rule.type !== 'option' || rule.values.includes(String(value)));
    held[getConfigName(key)] = stays ? value : firstValue(key, rule, unit);
  }
  return held;
}

/** `chosen` is what an installer has set; without the two types the thermostat is new. */
export function thermostatSettings(unit: Unit, chosen: SettingValues = {}) {
  let values = completed(chosen, unit);

  return {
    all: () => ({ ...values }),
    /** A path that this equipment lacks has no value. */
    read: (path: string): SettingValue | undefined => (Object.hasOwn(values, path) ? values[path] : undefined),
    /** Takes all of the values or none, and tells which. */
    write(changes: Record<string, unknown>) {
      const {
        [systemPath]: system = values[systemPath],
        [subSystemPath]: subSystem = values[subSystemPath],
        ...others
      } = changes;
      const types = { [systemPath]: String(system), [subSystemPath]: String(subSystem) };
      const rules = rulesFor(types);
      if (!rules && (systemPath in changes || subSystemPath in changes)) return false;

      const next = completed({ ...values, ...types }, unit);
      const byPath = new Map(
        rulesIn(rules ?? { accessory_output: accessoryRule }).map(([key, rule]) => [getConfigName(key), rule]),
      );
      const present = (key: SettingKey) => others[getConfigName(key)] ?? next[getConfigName(key)];
      for (const [path, value] of Object.entries(others)) {
        const rule = byPath.get(path);
        if (!rule || !isAllowed(rule, value, unit, present)) return false;
        next[path] = isSwitch(rule) ? String(value) === 'true' : (value as SettingValue);
      }
      values = next;
      return true;
    },
  };
}
