/*
 * These tests pin down what the shared tables of equipment, settings and names yield for given
 * equipment. They follow one chain: the set-up's answers lead to a system type and a sub-system
 * type, these two select a rule set, and the rule set decides which settings, modes, stage tests,
 * customer rows and set-up options appear. Most expectations are written out as literal values, so
 * a changed limit, label or order in a table shows up here. The tests share only constants and
 * call functions without any set-up, so their order doesn't matter.
 */
import { t } from '@/core/texts/i18n';
import { cloudSettingRows } from './cloudSettingRows';
import { type Answer, answerAt, type SystemMappingNode, systemMapping } from './decisionTree';
import { configSortOrder, sortByReference } from './rowOrder';
import { getETRuleConfig } from './ruleLookup';
import { accessorySettingsOptions, systemSettingsOptions } from './settingOptions';
import { settings } from './settings';
import { buildTestingOptions } from './stageTests';

// Settings: all; then with no accessory, a ventilator, a humidifier, a dehumidifier.
test.each([
  ['standard', '0 Heat 1 Cool', [22, 17, 19, 18, 16], 'Cool Test C1'],
  ['standard', '0 Heat 2 Cool', [23, 18, 20, 19, 17], 'Cool Test C1 C2'],
  ['standard', '1 Heat 0 Cool', [21, 15, 17, 17, 17], 'Heat Test H1'],
  ['standard', '2 Heat 0 Cool', [22, 16, 18, 18, 18], 'Heat Test H1 H2'],
  ['standard', '1 Heat 1 Cool', [30, 24, 26, 26, 23], 'Heat Test H1; Cool Test C1'],
  ['standard', '2 Heat 1 Cool', [31, 25, 27, 27, 24], 'Heat Test H1 H2; Cool Test C1'],
  ['standard', '1 Heat 2 Cool', [31, 25, 27, 27, 24], 'Heat Test H1; Cool Test C1 C2'],
  ['standard', '2 Heat 2 Cool', [32, 26, 28, 28, 25], 'Heat Test H1 H2; Cool Test C1 C2'],
  ['heat_pump', '1 Stage', [30, 24, 26, 26, 23], 'Heat Test H1; Cool Test C1'],
  ['heat_pump', '1 Stage w/Aux', [35, 29, 31, 31, 28], 'Heat Test H1; Aux Heat Test A1; Cool Test C1'],
  ['heat_pump', '1 Stage w/ 2 Stage Aux', [36, 30, 32, 32, 29], 'Heat Test H1; Aux Heat Test A1 A2; Cool Test C1'],
  ['heat_pump', '2 Stage', [32, 26, 28, 28, 25], 'Heat Test H1 H2; Cool Test C1 C2'],
  ['heat_pump', '2 Stage w/Aux', [37, 31, 33, 33, 30], 'Heat Test H1 H2; Aux Heat Test A1; Cool Test C1 C2'],
  ['dual_fuel', '1 Stage HP 1 Heat', [35, 29, 31, 31, 28], 'Heat Test H1; Aux Heat Test A1; Cool Test C1'],
  ['dual_fuel', '2 Stage HP 1 Heat', [37, 31, 33, 33, 30], 'Heat Test H1 H2; Aux Heat Test A1; Cool Test C1 C2'],
  ['dual_fuel', '1 Stage HP 2 Heat', [36, 30, 32, 32, 29], 'Heat Test H1; Aux Heat Test A1 A2; Cool Test C1'],
  ['heat_pump', 'none', [0, 0, 0, 0, 0], ''],
  ['standard', 'constructor', [0, 0, 0, 0, 0], ''],
])('the settings and stage tests of %s, %s', (system, type, counts, tests) => {
  // Undefined skips the accessory filter, while "none" is an accessory of its own and does filter.
  // For "0 Heat 1 Cool" that is 22 settings against 17. A ventilator brings two back and gives 19.
  // A dehumidifier gives 16, fewer than "none", so it also hides settings that "none" keeps.
  const accessories = [undefined, 'none', 'ventilation', 'humidifier', 'dehumidifier'];
  // Unknown types count as 0 in every column: without an accessory the lookup gives undefined,
  // with one it filters an empty set. The "constructor" row shows that a name inherited from
  // Object isn't taken for a sub-system type.
  expect(accessories.map((it) => Object.keys(getETRuleConfig(system, type, it) ?? {}).length)).toEqual(counts);
  // The stage tests depend on the sub-system type alone. Each group becomes one list, its label
  // first and then its modes, so the joined text also fixes the order of groups and stages.
  const offered = buildTestingOptions(type).map(({ label, testModes }) => [label, ...testModes.map((it) => it.name)]);
  expect(offered.map((words) => words.join(' ')).join('; ')).toBe(tests);
});

// Emergency heat needs a system other than "standard" with an auxiliary stage or two heating
// stages. So "1 Stage" lacks it, "2 Stage" has it, and "1 Stage HP 1 Heat" has it through its
// auxiliary stage.
test.each([
  ['standard', '0 Heat 2 Cool', 'cool off'],
  ['standard', '2 Heat 0 Cool', 'heat off'],
  ['standard', '2 Heat 2 Cool', 'heat cool auto off'],
  ['heat_pump', '1 Stage', 'heat cool auto off'],
  ['heat_pump', '2 Stage', 'heat cool emergency_heat auto off'],
  ['dual_fuel', '1 Stage HP 1 Heat', 'heat cool emergency_heat auto off'],
])('the modes of %s, %s', (system, type, modes) => {
  // Only the values are compared, not the rule's type or default, but the list must match in
  // length and order.
  expect(getETRuleConfig(system, type)?.mode).toMatchObject({ values: modes.split(' ') });
});

// Each way is the root question's key followed by the answers in the order they are given. The
// system types are spelled as a thermostat reports them, "heatpump", and not as the rules' key
// "heat_pump". The two rows with undefined join a two-stage heat pump with two auxiliary stages, a
// pair for which there is no sub-system type.
test.each([
  ['AC fan_coil one_stage_ac fan_present no_electric_heat', 'standard', '0 Heat 1 Cool'],
  ['AC fan_coil one_stage_ac fan_present single_stage_electric_heat', 'standard', '1 Heat 1 Cool'],
  ['AC fan_coil one_stage_ac fan_present two_stage_electric_heat', 'standard', '2 Heat 1 Cool'],
  ['AC fan_coil two_stage_ac fan_present no_electric_heat', 'standard', '0 Heat 2 Cool'],
  ['AC fan_coil two_stage_ac fan_present single_stage_electric_heat', 'standard', '1 Heat 2 Cool'],
  ['AC fan_coil two_stage_ac no_fan_present two_stage_electric_heat', 'standard', '2 Heat 2 Cool'],
  ['AC furnace one_stage_ac one_stage_furnace', 'standard', '1 Heat 1 Cool'],
  ['AC furnace one_stage_ac two_stage_furnace', 'standard', '2 Heat 1 Cool'],
  ['AC furnace two_stage_ac one_stage_furnace', 'standard', '1 Heat 2 Cool'],
  ['AC furnace two_stage_ac two_stage_furnace', 'standard', '2 Heat 2 Cool'],
  ['furnace one_stage_furnace', 'standard', '1 Heat 0 Cool'],
  ['furnace two_stage_furnace', 'standard', '2 Heat 0 Cool'],
  ['fan_coil one_stage_heating', 'standard', '1 Heat 0 Cool'],
  ['fan_coil two_stage_heating', 'standard', '2 Heat 0 Cool'],
  ['heat_pump_fan_coil one_stage_heat_pump fan_present heat_changeover no_electric_heat', 'heatpump', '1 Stage'],
  [
    'heat_pump_fan_coil one_stage_heat_pump fan_present cool_changeover single_stage_electric_heat',
    'heatpump',
    '1 Stage w/Aux',
  ],
  [
    'heat_pump_fan_coil one_stage_heat_pump fan_present heat_changeover two_stage_electric_heat',
    'heatpump',
    '1 Stage w/ 2 Stage Aux',
  ],
  ['heat_pump_fan_coil two_stage_heat_pump fan_present heat_changeover no_electric_heat', 'heatpump', '2 Stage'],
  [
    'heat_pump_fan_coil two_stage_heat_pump fan_present heat_changeover single_stage_electric_heat',
    'heatpump',
    '2 Stage w/Aux',
  ],
  ['heat_pump_fan_coil two_stage_heat_pump fan_present heat_changeover two_stage_electric_heat', 'heatpump', undefined],
  ['heat_pump_furnace one_stage_heat_pump one_stage_furnace', 'dual_fuel', '1 Stage HP 1 Heat'],
  ['heat_pump_furnace one_stage_heat_pump two_stage_furnace', 'dual_fuel', '1 Stage HP 2 Heat'],
  ['heat_pump_furnace two_stage_heat_pump one_stage_furnace', 'dual_fuel', '2 Stage HP 1 Heat'],
  ['heat_pump_furnace two_stage_heat_pump two_stage_furnace', 'dual_fuel', undefined],
])('the answers %s', (way, system, type) => {
  // Keys and answers hold no spaces, so splitting is enough: "furnace one_stage_furnace" gives the
  // root "furnace" and one answer.
  const [root, ...answers] = way.split(' ') as [keyof typeof systemMapping, ...Answer[]];
  // The same field has two meanings by depth: at the root it holds the system type, after the last
  // of these answers the sub-system type.
  expect([answerAt(root)?.config, answerAt(root, ...answers)?.config]).toEqual([system, type]);
});

test('every way through the questions ends at an accessory', () => {
  // A node with further questions adds only the ends below it, and its own config is dropped. A
  // node without any is an end and gives its config, which at that depth is the accessory.
  const ends = ({ config, next }: SystemMappingNode): string[] =>
    Object.keys(next).length ? Object.values(next).flatMap(ends) : [config];
  // Duplicates stay in the list, since each one stands for a different way through the questions.
  const all = Object.values(systemMapping).flatMap(ends);
  // The first number counts the ways, the set then reduces them to the distinct accessories in the
  // order of first meeting. A new answer anywhere in the tree therefore changes 240, even if it
  // leads to a known accessory.
  expect([all.length, [...new Set(all)]]).toEqual([240, ['humidifier', 'dehumidifier', 'ventilator', 'none']]);
});

test('the names of every setting', () => {
  // The default puts "-" where a setting has no group in the set-up, which is so for the mode.
  const lines = settings.map(({ path, label, cloudField, cloudGroup, setupGroup = '-' }) =>
    [path, label, cloudField, cloudGroup, setupGroup].join(' | '),
  );
  // The text is split at its line breaks, so its lines must start at the margin: any indentation
  // would become part of the expected path. The lines follow the order of the settings table, and
  // moving a row there breaks this test.
  expect(lines).toEqual(
    `config/cool_delta/stg1/on | C Delta Stage 1 | coolDeltaStage1 | Stage Settings | Stage Settings
config/cool_delta/stg2/on | C Delta Stage 2 | coolDeltaStage2 | Stage Settings | Stage Settings
config/heat_delta/stg1/on | H Delta Stage 1 | heatDeltaStage1 | Stage Settings | Stage Settings
config/heat_delta/stg2/on | H Delta Stage 2 | heatDeltaStage2 | Stage Settings | Stage Settings
config/heat_delta/aux1/on | H Delta Aux 1 | heatDeltaAuxStage1 | Stage Settings | Stage Settings
config/heat_delta/aux2/on | H Delta Aux 2 | heatDeltaAuxStage2 | Stage Settings | Stage Settings
zones/0/cooling_cycles | Cooling Cycles per hour | coolingCycles | Cycle Settings | Cycles Settings
zones/0/heating_cycles | Heating Cycles per hour | heatingCycles | Cycle Settings | Cycles Settings
zones/0/compressor_lockout | Compressor Lockout | compressorLockoutEnableDisable | Lockout/Offset Settings | Lockout Settings
zones/0/compressor_lockout_temp | Compressor Lockout Temperature | compressorOutdoorMinTemp | Lockout/Offset Settings | Lockout Settings
zones/0/auxiliary_heat_lockout | Auxiliary Heat Lockout | auxHeatLockoutEnableDisable | Lockout/Offset Settings | Lockout Settings
zones/0/auxiliary_heat_lockout_temp | Auxiliary Heat Lockout Temperature | auxHeatLockoutTemp | Lockout/Offset Settings | Lockout Settings
zones/0/max_htsp | Max Heat Setpoint | maxHeatSetpoint | Min/Max Setpoint | Set Point Settings
zones/0/min_clsp | Min Cool Setpoint | minCoolSetpoint | Min/Max Setpoint | Set Point Settings
zones/0/clsp | Cool To | coolToSetPoint | Basic Settings | Set Point Settings
zones/0/htsp | Heat To | heatToSetPoint | Basic Settings | Set Point Settings
zones/0/set_point_delta | Setpoint H/C Delta | deadband | Min/Max Setpoint | Set Point Settings
zones/0/mode | Mode | userModeSelection | Basic Settings | -
zones/0/fan_purge_cool | Fan Purge Cool | fanPurgeCool | Fan Settings | Fan Settings
zones/0/fan_purge_heat | Fan Purge Heat | fanPurgeHeat | Fan Settings | Fan Settings
zones/0/dry_mode | Status | dryMode | Overcool to Dehumidify | Overcool to Dehumidify
zones/0/drymode_set_point | Dry Mode Set Point | drymodeSetpoint | Overcool to Dehumidify | Overcool to Dehumidify
zones/0/overcool_setpoint | Overcool Set Point | overcoolSetpoint | Overcool to Dehumidify | Overcool to Dehumidify
zones/0/ventilation_percent_on_time | Percent on Time (cycle rate is 1h) | ventilationPercentOnTime | Accessory Settings | Accessory
zones/0/ventilation_max_idu_odu_temp_delta | Max Indoor / Outdoor Temp Delta | ventilationMaxIOTempDelta | Accessory Settings | Accessory
zones/0/rh/humidification_sp | RH Humidification Set Point | rhHumidificationSetpoint | Accessory Settings | Accessory
zones/0/rh/humidifier_heat_dependent | Humidifier Control Option | rhHumidifierControlOption | Accessory Settings | Accessory
zones/0/rh/dehumidification_sp | RH Dehumidification Set Point | rhDehumidificationSetpoint | Accessory Settings | Accessory
zones/0/rh/dehumidify_fan_dependent | Dehumidify with Fan | rhDehumidifierControlOption | Accessory Settings | Accessory`.split(
      '\n',
    ),
  );
});

describe("a customer's rows", () => {
  // A heat pump with two heating, two cooling and one auxiliary stage, so that the rows for stages
  // and lockouts all have a chance to appear. The types are spelled as they are reported.
  const heatPump = { systemType: 'heatpump', subSystemType: '2 Stage w/Aux', accessory: 'ventilation', fanType: '' };
  // The groups are flattened because the tests below look for a row by its name or route, whatever
  // group it is in.
  const rowsOf = (unit: string, equipment = heatPump) => cloudSettingRows(equipment, unit).flatMap((it) => it.config);

  // Each case names only the fields it is about. A limit that follows another setting comes
  // through as that setting's key, "min_clsp" or "max_htsp", not as a number. Heating cycles are
  // the same in both units, since a plain range has no separate Celsius limits, whereas the
  // highest heat set point goes from 85 in steps of 1 to 29.5 in steps of 0.5.
  test.each([
    ['Max Heat Setpoint', 'F', { min: 55, max: 85, default: 85, resolution: 1, unit: '°F' }],
    ['Max Heat Setpoint', 'C', { min: 13, max: 29.5, default: 29.5, resolution: 0.5, unit: '°C' }],
    ['Cool To', 'F', { min: 'min_clsp', max: 90, configRoute: 'coolToSetPoint' }],
    ['Heat To', '', { min: 13, max: 'max_htsp', unit: '°C' }],
    ['Heating Cycles per hour', 'F', { min: 2, max: 9, default: '', resolution: 0.5, unit: '' }],
    ['Heating Cycles per hour', 'C', { min: 2, max: 9, default: '', resolution: 0.5, unit: '' }],
    ['Fan Purge Heat', 'C', { min: 0, max: 90, default: 0, resolution: 1, isOnOff: false }],
    ['Dry Mode Set Point', 'F', { unit: '%', isPercentage: true }],
    ['RH Dehumidification Set Point', 'F', { unit: '', isPercentage: false }],
    ['Compressor Lockout', 'F', { isOnOff: true, min: 0, max: 0, values: ['true', 'false'] }],
    ['System Type', 'F', { value: 'Heat Pump System' }],
    ['Accessory Output', 'F', { value: 'Ventilator' }],
  ])('%s in "%s"', (name, unit, expected) => {
    // A missing row fails too, because toMatchObject doesn't accept undefined as the received
    // value.
    expect(rowsOf(unit).find((row) => row.name === name)).toMatchObject(expected);
  });

  test('only a standard system that heats says who controls the fan', () => {
    // The row is found by its route, and its absence shows as undefined.
    const fanControl = (subSystemType: string) =>
      rowsOf('F', { systemType: 'standard', subSystemType, accessory: '', fanType: 'electric' }).find(
        (row) => row.configRoute === 'fanType',
      )?.value;
    // The rules give a fan type only to a standard system with a heating stage, so cooling alone
    // leaves no row to find.
    expect([fanControl('1 Heat 0 Cool'), fanControl('0 Heat 1 Cool')]).toEqual(['Thermostat', undefined]);
  });

  // Rule sets are kept apart by system, so "1 Heat 1 Cool" exists under "standard" but isn't found
  // under the heat pump. The result is an empty list, not an error.
  test("a heat pump with an air conditioner's label has none", () => {
    expect(rowsOf('F', { ...heatPump, subSystemType: '1 Heat 1 Cool' })).toEqual([]);
  });

  test('the first stages lead their group', () => {
    // A missing group becomes an empty list, which then fails against the five names below.
    const stages = cloudSettingRows(heatPump, 'F').find(({ title }) => title === 'Stage Settings')?.config ?? [];
    // The two listed labels get positions 0 and 1, all other rows share position 2. The sort is
    // stable, so those keep the order of the rules, where the heating deltas precede the cooling
    // ones. That is why "C Delta Stage 2" ends up last.
    const sorted = sortByReference(stages, configSortOrder['Stage Settings'] ?? [], 'name').map((row) => row.name);
    expect(sorted).toEqual([
      'C Delta Stage 1',
      'H Delta Stage 1',
      'H Delta Stage 2',
      'H Delta Aux 1',
      'C Delta Stage 2',
    ]);
  });

  // The titles and labels in the settings table are plain English texts, and screens search for
  // them with translated ones. Rewording either side alone would make a group or row disappear
  // from such a search, which this test catches.
  test('screens find groups and rows by the texts of the English table', () => {
    const texts = 'thermostat.thermostatSummary.systemSetting';
    const groups = cloudSettingRows(heatPump, 'F');
    const limits = groups.find(({ title }) => title === t(`${texts}.minmaxSetpoint`))?.config.map((row) => row.name);
    // Other rows and their order are left open; both texts only have to occur.
    expect(limits).toEqual(expect.arrayContaining([t(`${texts}.minCoolSetpoint`), t(`${texts}.maxHeatSetpoint`)]));
    expect(groups.map(({ title }) => title)).toContain(t(`${texts}.stageSettings`));
  });
});

test("the set-up's groups hold what the equipment has", () => {
  // Groups without a fitting setting stay as empty records: with no auxiliary stage there are no
  // lockouts. The setpoint delta is missing because it needs both heating and cooling. "Primary"
  // and "Accessory" come back empty for any known equipment.
  expect(systemSettingsOptions('standard', '0 Heat 1 Cool')).toEqual({
    'Stage Settings': { 'config/cool_delta/stg1/on': { isTemp: true, values: { F: [1, 6], C: [0.5, 3.5] } } },
    'Cycles Settings': { 'zones/0/cooling_cycles': { isRange: true, values: [2, 9] } },
    'Lockout Settings': {},
    'Set Point Settings': {
      'zones/0/min_clsp': { isTemp: true, values: { F: [60, 90], C: [15.5, 32] } },
      'zones/0/clsp': { isTemp: true, values: { F: ['min_clsp', 90], C: ['min_clsp', 32] } },
    },
    'Fan Settings': { 'zones/0/fan_purge_cool': { isRange: true, values: [0, 90] } },
    'Overcool to Dehumidify': {
      'zones/0/dry_mode': { isOnOff: true },
      'zones/0/drymode_set_point': { isRange: true, values: [45, 60] },
      'zones/0/overcool_setpoint': { isTemp: true, values: { F: [1, 3], C: [0.5, 1.5] } },
    },
    Primary: {},
    Accessory: {},
  });
  // "heat_pump" is the rules' key, not a reported system type, so the lookup finds nothing
  // although "2 Stage" itself exists.
  expect(systemSettingsOptions('heat_pump', '2 Stage')).toBeUndefined();
});

/**
 * Ranges carry the percentage mark only in the accessory's options. The drymode range in the
 * set-up groups above comes without it.
 */
const humidity = { 'zones/0/rh/humidification_sp': { isRange: true, isPercentage: true, values: [20, 80] } };
const drying = { 'zones/0/rh/dehumidification_sp': { isRange: true, isPercentage: true, values: [45, 60] } };

// The humidifier's choice of when to run depends on heating, so "0 Heat 1 Cool" leaves only its
// set point.
test.each([
  ['dehumidifier', '0 Heat 1 Cool', { ...drying, 'zones/0/rh/dehumidify_fan_dependent': { isOnOff: true } }],
  ['humidifier', '1 Heat 1 Cool', { ...humidity, 'zones/0/rh/humidifier_heat_dependent': { isOnOff: true } }],
  ['humidifier', '0 Heat 1 Cool', humidity],
  ['ventilator', '1 Heat 1 Cool', {}],
])('the settings of a %s beside %s', (accessory, subSystemType, expected) => {
  expect(accessorySettingsOptions(accessory, 'standard', subSystemType)).toEqual(expected);
});
