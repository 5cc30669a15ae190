/** Which settings the thermostat has with which equipment, and what each may hold. */
import { type Equipment, type Stage, type SystemKey, stagesOf, subSystems } from './subSystems';

/** A number, or the key of the setting whose present value is the limit. */
export type Bound = number | 'min_clsp' | 'max_htsp';

/** An empty default is none. */
export type Limits = Readonly<{ min: Bound; max: Bound; default?: number | ''; resolution?: number }>;

/**
 * The type field tells the three shapes apart, and code must check it before it reads limits. Only
 * a temperature range may have another setting's key as a limit. It holds separate limits for each
 * unit, which are given and not converted.
 */
export type EntryTierRule = Readonly<
  | { type: 'option'; values: readonly string[]; default?: string }
  | { type: 'range'; min: number; max: number; default?: number; unit?: '%'; resolution?: number; note?: string }
  | { type: 'temprange'; F: Limits; C: Limits }
>;

/**
 * Freezing reaches only one level deep, so the builders below freeze each inner list and record as
 * well.
 */
const { freeze } = Object;

/**
 * Without a first value the default is undefined, as for the fan type.
 */
const option = (values: string[], first?: string): EntryTierRule =>
  freeze({ type: 'option', values: freeze(values), default: first });

/**
 * The default is text like the values themselves: onOff(false) gives "false", which is truthy and
 * mustn't be tested as a boolean.
 */
export const onOff = (isOn: boolean) => option(['true', 'false'], String(isOn));

const range = (min: number, max: number, first: number): EntryTierRule =>
  freeze({ type: 'range', min, max, default: first });

type Degrees = [min: Bound, max: Bound, first: number | ''];

/**
 * The resolution comes from the unit, not from the setting: 1 in Fahrenheit, 0.5 in Celsius.
 */
const limits = ([min, max, first]: Degrees, resolution: number) => freeze({ min, max, default: first, resolution });

/**
 * For example, [55, 85, 85] and [13, 29.5, 29.5] give F from 55 to 85 in steps of 1 and C from 13
 * to 29.5 in steps of 0.5.
 */
const degrees = (fahrenheit: Degrees, celsius: Degrees): EntryTierRule =>
  freeze({ type: 'temprange', F: limits(fahrenheit, 1), C: limits(celsius, 0.5) });

/**
 * One record serves all equipment, which works because it is frozen. It has neither a default nor
 * a resolution.
 */
const roomTemperature: EntryTierRule = freeze({
  type: 'temprange',
  F: freeze({ min: 14, max: 120 }),
  C: freeze({ min: -10, max: 49 }),
});
const roomHumidity: EntryTierRule = freeze({ type: 'range', min: 0, max: 100, unit: '%' });
/**
 * Half cycles count, so 2, 2.5 and so on up to 9 make 15 values. The default is left out, and the
 * note stands in for it.
 */
const cycles: EntryTierRule = freeze({
  type: 'range',
  min: 2,
  max: 9,
  resolution: 0.5,
  note: 'Default depends on the system type',
});

/**
 * The Record type makes a new stage without words here a compile error.
 */
const stageWords: Record<Stage, string> = {
  C1: 'Stage 1 Cool',
  C2: 'Stage 2 Cool',
  H1: 'Stage 1 Heat',
  H2: 'Stage 2 Heat',
  A1: 'Stage 1 Aux',
  A2: 'Stage 2 Aux',
};

function modesOf({ system, cool, heat, aux }: Equipment) {
  // Equipment that only heats or only cools has no use for "auto": "0 Heat 2 Cool" gives "cool"
  // and "off".
  if (!cool || !heat) return [cool ? 'cool' : 'heat', 'off'];
  // A heat pump of two stages offers emergency heat even without an auxiliary stage.
  const hasEmergencyHeat = system !== 'standard' && (aux > 0 || heat === 2);
  return ['heat', 'cool', ...(hasEmergencyHeat ? ['emergency_heat'] : []), 'auto', 'off'];
}

/** Every setting once, in the order in which screens show them; false where this equipment hasn't got it. */
function everyRule(equipment: Equipment) {
  const { system, cool, heat, aux } = equipment;
  // Dual fuel counts as a heat pump here, since only "standard" is excluded.
  const [cools, heats, hasAux, isHeatPump] = [cool > 0, heat > 0, aux > 0, system !== 'standard'];
  const stages = stagesOf(equipment);

  // A condition in front of a rule yields either false or the rule, and ruleSetOf drops the false
  // ones. The keys must all stay in this literal, even those for rare equipment, because
  // SettingKey is derived from it. Their order carries through to every rule set.
  return {
    accessory_output: option(['none', 'ventilation', 'humidifier', 'dehumidifier'], 'none'),
    mode: option(modesOf(equipment)),
    rt: roomTemperature,
    rh: roomHumidity,
    max_htsp: heats && degrees([55, 85, 85], [13, 29.5, 29.5]),
    min_clsp: cools && degrees([60, 90, 60], [15.5, 32, 15.5]),
    htsp: heats && degrees([55, 'max_htsp', 70], [13, 'max_htsp', 21]),
    clsp: cools && degrees(['min_clsp', 90, 73], ['min_clsp', 32, 23]),
    fan_type: heats && !isHeatPump && option(['gas', 'electric']),
    change_over_type: isHeatPump && option(['co_heat', 'co_cool']),
    heating_cycles: heats && cycles,
    cooling_cycles: cools && cycles,
    set_point_delta: heats && cools && degrees([3, 14, 3], [1.5, 8, 1.5]),
    compressor_lockout_temp: hasAux && degrees([0, 60, 40], [-18, 15.5, 4.5]),
    auxiliary_heat_lockout_temp: hasAux && degrees([40, 60, 50], [4.5, 15.5, 10]),
    fan_mode: option(['auto', 'on', 'circulation'], 'auto'),
    fan_purge_heat: heats && range(0, 90, 0),
    fan_purge_cool: cools && range(0, 90, 0),
    ventilation_percent_on_time: range(10, 90, 20),
    ventilation_max_idu_odu_temp_delta: degrees([2, 30, 14], [1, 16.5, 8]),
    rh_humidification_sp: range(20, 80, 55),
    rh_humidifier_heat_dependent: heats && onOff(false),
    rh_dehumidification_sp: range(45, 60, 55),
    rh_dehumidify_fan_dependent: onOff(true),
    dry_mode: cools && onOff(false),
    drymode_set_point: cools && range(45, 60, 55),
    overcool_setpoint: cools && degrees([1, 3, 1], [0.5, 1.5, 0.5]),
    HVAC_test_mode: option([...stages, 'S0']),
    outside_temp: degrees([-50, 140, ''], [-45.5, 60, '']),
    MOT_Ind: onOff(false),
    stageStatus: option([...stages.map((stage) => stageWords[stage]), 'Idle']),
    config_heat_delta_stg1_on: heats && degrees([1, 6, ''], [0.5, 3.5, 0.5]),
    // Without a heat pump the Celsius default lies below its own minimum. Nothing writes a default to a thermostat.
    config_heat_delta_stg2_on: heat === 2 && degrees([2, 7, isHeatPump ? 2 : ''], [1, 4, isHeatPump ? 1 : 0.5]),
    config_heat_delta_aux1_on: hasAux && degrees([2, 8, 2], [1, 4.5, 1]),
    config_heat_delta_aux2_on: aux === 2 && degrees([3, 9, ''], [1.5, 5, '']),
    config_cool_delta_stg1_on: cools && degrees([1, 6, 1], [0.5, 3.5, 0.5]),
    config_cool_delta_stg2_on: cool === 2 && degrees([2, 7, 2], [1, 4, 1]),
    compressor_lockout: hasAux && onOff(false),
    auxiliary_heat_lockout: hasAux && onOff(false),
  };
}

/**
 * Adding a property to everyRule adds its key to this type, so tables typed with it accept the new
 * name at once.
 */
export type SettingKey = keyof ReturnType<typeof everyRule>;
export type RuleSet = Readonly<Partial<Record<SettingKey, EntryTierRule>>>;

/** The rules of a set, in their order. */
export const rulesIn = (rules: RuleSet) => Object.entries(rules) as [SettingKey, EntryTierRule][];

/**
 * Settings the equipment lacks are removed rather than kept as false, so that testing for a key is
 * enough. "0 Heat 1 Cool" keeps 22 of the 39.
 */
const ruleSetOf = (equipment: Equipment): RuleSet =>
  freeze(Object.fromEntries(Object.entries(everyRule(equipment)).filter(([, rule]) => rule)));

/**
 * Only sub-system types of the given system go in, keyed by their label. A label of another system
 * is therefore not found, which keeps contradictory pairs from having rules.
 */
const ruleSetsOf = (system: SystemKey): Readonly<Record<string, RuleSet>> => {
  const types = Object.entries(subSystems).filter(([, equipment]) => equipment.system === system);
  return freeze(Object.fromEntries(types.map(([type, equipment]) => [type, ruleSetOf(equipment)])));
};

/** By system key, then by sub-system type. Everybody shares these records, so they are frozen throughout. */
export const ConfigMapping = freeze({
  standard: ruleSetsOf('standard'),
  heat_pump: ruleSetsOf('heat_pump'),
  dual_fuel: ruleSetsOf('dual_fuel'),
});
