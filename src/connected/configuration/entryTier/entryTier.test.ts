/*
 * Follows the settings of an entry-level thermostat from the equipment's type to the picker. The
 * first test prints the built documents and reads back their field names. The others pour sample
 * cloud values into the rows of one heat pump and check what is shown and offered. The order
 * counts there: settingValues fills the groups before pickerValues can bound one setting by its
 * neighbours.
 */
import { print } from 'graphql';
import { cloudSettingRows, type EntryTierSettingRow } from '@/thermostat/model/cloudSettingRows';
import { subSystemTypes } from '@/thermostat/model/subSystems';
import { pickerValues } from './pickerValues';
import {
  type CloudValues,
  determineAccessoryQuery,
  determineSubSystemQuery,
  type SettingQuery,
} from './settingQueries';
import { parseValue, rowsOf, settingValues } from './settingValues';

/**
 * Takes the names between "data {" and the next closing brace, which works only while the
 * selection is flat. No query gives undefined.
 */
const fieldsOf = (query: SettingQuery | undefined) => query && /data \{([^}]*)/.exec(print(query))?.[1]?.match(/\w+/g);

test('the small documents ask for the settings of their equipment', () => {
  expect(fieldsOf(determineSubSystemQuery('1 Stage HP 2 Heat'))?.join(' ')).toBe(
    'heatDeltaStage1 heatDeltaAuxStage1 heatDeltaAuxStage2 coolDeltaStage1 heatingCycles coolingCycles ' +
      'compressorOutdoorMinTemp auxHeatLockoutTemp compressorLockoutEnableDisable auxHeatLockoutEnableDisable ' +
      'maxHeatSetpoint minCoolSetpoint deadband fanPurgeHeat fanPurgeCool dryMode overcoolSetpoint drymodeSetpoint ' +
      'heatToSetPoint coolToSetPoint userModeSelection',
  );
  expect(fieldsOf(determineAccessoryQuery('ventilation'))).toEqual([
    'ventilationPercentOnTime',
    'ventilationMaxIOTempDelta',
  ]);
  // One count for each type, in the order of subSystemTypes. The last, 21, is one heat, two
  // auxiliary and one cool delta plus the 17 fields of withLockouts.
  expect(subSystemTypes.map((type) => fieldsOf(determineSubSystemQuery(type))?.length)).toEqual([
    9, 10, 6, 7, 15, 16, 16, 17, 15, 20, 21, 17, 22, 20, 22, 21,
  ]);
});

const heatPump = { systemType: 'heatpump', subSystemType: '2 Stage w/Aux', accessory: '', fanType: '' };

test('0 and false are values; rows without one go, and come back with it', () => {
  const groups = cloudSettingRows(heatPump, 'F');
  const shown = (values: CloudValues, accessory = 'none') =>
    rowsOf(settingValues(groups, values, accessory).slice(1)).map((row) => `${row.name} ${parseValue(row)}`);
  expect(shown({ fanPurgeHeat: 0, dryMode: false, deadband: '' })).toEqual(['Fan Purge Heat 0', 'Status Off']);
  // A switch is off only for false, so "yes" reads On.
  expect(shown({ deadband: '3', dryMode: 'yes' })).toEqual(['Setpoint H/C Delta 3', 'Status On']);
  expect(shown({ dryMode: 'true' }, 'dehumidifier')).toEqual([]);
});

// A minCoolSetpoint of 80 is above the 74 of coolToSetPoint, so it isn't offered and stands first,
// before 60. An auxHeatLockoutTemp of 10 ends the compressor's choices at 9, while one of 0 sets
// no bound and they run to 60.
test.each([
  ['maxHeatSetpoint', 'F', { maxHeatSetpoint: '80', heatToSetPoint: '50' }, ['55', '56', '85']],
  ['maxHeatSetpoint', 'C', { maxHeatSetpoint: '20' }, ['13', '13.5', '29.5']],
  ['minCoolSetpoint', 'F', { minCoolSetpoint: '80', coolToSetPoint: '74' }, ['80', '60', '74']],
  ['compressorOutdoorMinTemp', 'C', { compressorOutdoorMinTemp: '0', auxHeatLockoutTemp: '10' }, ['-18', '-17.5', '9']],
  ['compressorOutdoorMinTemp', 'F', { compressorOutdoorMinTemp: '0', auxHeatLockoutTemp: '0' }, ['0', '1', '60']],
  ['heatDeltaStage2', 'F', { heatDeltaStage2: '5', heatDeltaStage1: '3' }, ['4', '5', '7']],
  ['userModeSelection', 'F', { userModeSelection: 'auto' }, ['heat', 'cool', 'off']],
])('%s in °%s beside %j: the first two choices and the last', (field, unit, values, expected) => {
  const groups = settingValues(cloudSettingRows(heatPump, unit), values, 'none');
  // Rows without a value are left out, so each case has to give its own field a value, or nothing
  // is found here.
  const row = rowsOf(groups).find(({ configRoute }) => configRoute === field) as EntryTierSettingRow;
  const choices = pickerValues(row, groups).map(({ value }) => value);
  expect([...choices.slice(0, 2), choices.at(-1)]).toEqual(expected);
});
