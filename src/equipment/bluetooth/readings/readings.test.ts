/*
 * Checks the parameter list and the two fault lists from the bytes of a simulated module up to the
 * formatted rows and the store. `unitWith` connects a heat pump and replaces blocks of its
 * control, and `rowsOf` and `faultsOf` load through the real services on top of that. The services
 * keep their last result in module state, so a helper that connects also forgets the last unit.
 * Tests of a refresh load twice on one connection, because what was known before decides whether a
 * refusal throws.
 */
import { DateTime } from 'luxon';
import { faultTables } from '@/core/data/faults';
import { bench } from '@/platform/bench.web';
import { moduleNamed } from '@/platform/equipmentModule/index.web';
import type { Blocks } from '../../../../simulator/devices/modules/blocks';
import { inTime } from '../../../../test/firmware';
import { connectTo, sentCommands } from '../../../../test/modules';
import { forgetLastUnit } from '../pairing/initialLoad';
import { loadFaults } from './loadFaults';
import { SystemParametersService as service } from './SystemParametersService';

beforeEach(() => jest.useFakeTimers());
// Drops timers that a test leaves pending, such as those of the keep-alive, so they don't reach
// into the next one.
afterEach(() => jest.clearAllTimers());

const zeros = (count: number) => Array<number>(count).fill(0);

/** A heat pump whose control answers with these bytes, and refuses where there are none. */
async function unitWith(replies: Record<string, number[] | undefined>) {
  const connection = await connectTo('heatPump');
  forgetLastUnit();
  // An undefined reply leaves `read` undefined, which makes the control refuse. An empty array is
  // truthy and so still answers, with no bytes: the two cases are not the same.
  const blocks = Object.entries(replies).map(([place, bytes]) => [place, { read: bytes && (() => bytes) }]);
  // Only the named blocks are replaced. The others, and the wall control, keep the simulator's own
  // answers.
  Object.assign(moduleNamed('heatPump').devices.pcm as Blocks, Object.fromEntries(blocks));
  return connection;
}

async function rowsOf(replies: Parameters<typeof unitWith>[0]) {
  await service.loadAllParams((await unitWith(replies)).serial, 'pcm');
  const rows = service.getSystemParametersList()?.flatMap(({ data }) => data) ?? [];
  return Object.fromEntries(rows.map(({ label, value }) => [label, value]));
}

/**
 * In "3/2" a sensor takes four bytes, with the status first and the value in the last two. 4, 136
 * is 1160 / 16 = 72.5, shown as 73, and 255, 168 is -88 / 16 = -5.5, shown as -6. The superheats
 * are finer: 10, 64 is 2624 / 256 = 10.25, shown as 10.3. In "6/4", 14, 16 is 14 * 256 + 16 =
 * 3600.
 */
const running = {
  '3/10': [3, 0, 0, 0, 0, 0, 0, 60],
  '3/2': [1, 0, 4, 136, 1, 0, 255, 168, 1, 0, 255, 252, 1, 0, 10, 64, 1, 0, 10, 32, 1, 0, 9, 96],
  '3/3': [1, 0, 7, 128, 1, 0, 21, 0],
  '3/4': [0, 0, 0, 0, 1, 0, 0, 240, 0, 0, 0, 0, 1, 0, 1, 4],
  '6/4': [0, 0, 14, 16, 2, 208],
  '6/5': [0, 0, 0, 0, 0, 0, 1],
  '6/8': [0, 0, 42, 0, 0, 0, 0, 0, 35],
  '6/10': [...zeros(98), 23, 72, 0, 0, 14, 128, ...zeros(6), 6, 132, 255, 224],
};

test('the 21 readings, from bytes written by hand', async () => {
  // Entries are compared as a list, so this checks the order of the rows as well. The heating
  // percentage and the curtailment come from the simulated wall control, as `running` holds no
  // bytes for them.
  expect(Object.entries(await rowsOf(running))).toEqual([
    ['Compressor RPM', '3600'],
    ['Outdoor Fan RPM', '720'],
    ['Outdoor Coil Temperature', '-6 °F'],
    ['Outside Temperature', '73 °F'],
    ['Suction Pressure', '120 PSI'],
    ['Suction Temperature', '0 °F'],
    ['Suction Superheat', '10.3 °F'],
    ['Discharge Pressure', '336 PSI'],
    ['Discharge Temperature', '150 °F'],
    ['Discharge Superheat', '10.13 °F'],
    ['Heating EXV Position', '42%'],
    ['Vapor Injection EXV Position', '35%'],
    ['Line Voltage', '240 V'],
    ['AC Line Current', '14.5 A'],
    ['DC Bus Voltage', '372.5 V'],
    ['PFCM Temperature', '104.3 °F'],
    ['IPM Temperature', '-2.0 °F'],
    ['Heat Pump Heating', '65%'],
    ['Lockout Timer', '260 Minute(s)'],
    ['Low Ambient Cooling', 'On'],
    ['Curtailment', 'No'],
  ]);
});

// Each case lays its replies over `running` and names only the rows that should differ or are
// worth watching. A first byte of 4 in "3/2" is an open sensor and hides the value, whereas 2 has
// no name and lets it through.
test.each([
  [
    'an air conditioner',
    { '3/10': [4, ...zeros(6), 60] },
    { 'Heating EXV Position': 'N/A', 'Air Conditioner Cooling': '65%' },
  ],
  ['four tons', { '3/10': [3, ...zeros(6), 48] }, { 'Vapor Injection EXV Position': 'N/A' }],
  ['an unknown kind of unit', { '3/10': [9, ...zeros(7)] }, { 'Unit Status': '65%' }],
  ['a unit that refuses its kind', { '3/10': undefined }, { 'Unit Status': '65%', 'Heating EXV Position': '--' }],
  ['an open sensor', { '3/2': running['3/2'].with(0, 4) }, { 'Outside Temperature': '--' }],
  ['a status without a name', { '3/2': running['3/2'].with(0, 2) }, { 'Outside Temperature': '73 °F' }],
  ['a board that refuses a table', { '6/10': undefined }, { 'DC Bus Voltage': '--', 'Line Voltage': '240 V' }],
])('readings of %s', async (_, replies, rows) => {
  expect(await rowsOf({ ...running, ...replies })).toMatchObject(rows);
});

test('without a wall control two values are missing, and the keep-alive asks the module', async () => {
  const { serial } = await connectTo('airConditioner');
  await service.loadAllParams(serial, 'pcm');
  // Index 2 is the operational section. Its first and last values depend on the wall control, the
  // two between them on the outdoor control.
  const values = service.getSystemParametersList()?.[2]?.data.map(({ value }) => value);
  expect(values).toEqual(['--', '0 Minute(s)', 'Off', '--']);
  await jest.advanceTimersByTimeAsync(30_000);
  // The wall control's blocks are read last, and those reads name the module as the keep-alive's
  // destination. Otherwise the keep-alive would go on asking a control that isn't there.
  expect(sentCommands().at(-1)).toBe('read bluetoothModule 7/2');
});

test('a load that breaks off leaves the readings and their time', async () => {
  const { serial } = await connectTo('heatPump');
  await service.loadAllParams(serial, 'pcm');
  const before = [service.getSystemParametersList(), service.getLastUpdatedDate()];
  // Set after the first load, so that one is complete and the second breaks off midway. The new
  // list is kept only after the last source, so nothing half read may show.
  bench.set('signalLostAfter', 4);
  await expect(inTime(service.loadAllParams(serial, 'pcm'))).rejects.toMatchObject({ code: '12' });
  expect([service.getSystemParametersList(), service.getLastUpdatedDate()]).toEqual(before);
});

/**
 * A list that isn't given is refused, not empty.
 */
async function faultsOf(active?: number[], history?: number[]) {
  const { store, serial } = await unitWith({ '3/22': active, '3/23': history });
  await loadFaults(serial);
  return store.getState().bluetooth;
}

test('active faults: empty slots and a cut record are left out, local and unknown ones stay', async () => {
  const { activeFaults } = await faultsOf(
    [17, 6, 4, 15, 7, 14, 5, 23, ...zeros(8), 250, 123, 9, 0, 0, 0, 0, 0, 32, 59, 3, 1],
    [0],
  );
  const { description, url } = faultTables().zingtreeSolvaneByFaultCode[17]?.['06'] ?? {};
  const time = DateTime.utc(2023, 5, 14, 15, 7).toLocaleString(DateTime.TIME_SIMPLE);
  expect(activeFaults).toEqual([
    {
      diagnosticCode: 17,
      expansionCode: '06',
      diagnosticCodeType: 'Local Fault',
      description,
      zingtreeUrl: url,
      time: `5/14/23 ${time}`,
    },
    { diagnosticCode: 250, expansionCode: '123', description: '', zingtreeUrl: '', time: null },
  ]);
});

test('the history: dates are checked, local faults dropped, and a record counts from its 29th byte', async () => {
  // Builds a record of 34 bytes: 6 + 21 zeros puts the type at offset 27 and the expansion code 7
  // at offset 28, the 29th byte. Type 9 is expected to read as type 1 and 12 as the local type 4,
  // so only a part of that byte is the type.
  const logged = (code: number, [month = 0, day = 0, year = 0]: number[], type = 9) => [
    ...[code, 0, 5, day, month, year, ...zeros(21)],
    ...[type, 7, ...zeros(5)],
  ];
  // The leading byte is the number of logged codes. It says 2 although six records follow, and the
  // records are still read as far as the bytes go.
  const history = [
    ...[2, ...logged(1, [2, 29, 24]), ...logged(2, [2, 29, 23]), ...logged(3, [2, 29, 0]), ...logged(4, [4, 31, 24])],
    ...[...logged(5, [1, 1, 24], 12), ...logged(6, [1, 1, 24], 3).slice(0, 29)],
  ];
  const { historicalFaults } = await faultsOf([], history);
  expect(
    historicalFaults?.map(
      (it) => `${it.diagnosticCode}-${it.expansionCode} ${it.diagnosticCodeType} ${it.time?.split(' ')[0]}`,
    ),
  ).toEqual([
    '1-07 System Event 2/29/24',
    '2-07 System Event undefined',
    '3-07 System Event 2/29/0',
    '4-07 System Event undefined',
    '6-07 System Malfunction 1/1/24',
  ]);
  // One byte less takes the expansion code from the last record, so it no longer counts. Of the
  // five others the local one is dropped, which leaves four.
  expect((await faultsOf([], history.slice(0, -1))).historicalFaults).toHaveLength(4);
});

const fault = [17, 6, 4, 15, 7, 14, 5, 23];

test.each([
  ['refuses', undefined],
  ['cuts short', [1]],
])('a list that the unit %s is no empty list, and the other one is shown', async (_, reply) => {
  // On a unit just connected there is nothing to lose, so a refusal gives null instead of an error
  // and `loadFaults` goes on to store the other list.
  expect(await faultsOf(fault, reply)).toMatchObject({ activeFaults: [{}], historicalFaults: null });
  expect(await faultsOf(reply, [0])).toMatchObject({ activeFaults: null, historicalFaults: [] });
});

test('a unit whose faults are gone may answer with nothing', async () => {
  const { store, serial } = await unitWith({ '3/22': fault });
  await loadFaults(serial);
  // Changes the block on the same connection, since `unitWith` would forget the faults that this
  // test needs to be known. The empty answer has to clear them without throwing.
  Object.assign(moduleNamed('heatPump').devices.pcm as Blocks, { '3/22': { read: () => [] } });
  await loadFaults(serial);
  expect(store.getState().bluetooth.activeFaults).toEqual([]);
});

test.each([
  ['pcm 3/22', loadFaults],
  ['pcm 3/23', loadFaults],
  ['pcm 6/10', (serial: string) => service.loadAllParams(serial, 'pcm')],
  ['wallControl 49/50', (serial: string) => service.loadAllParams(serial, 'pcm')],
])('a refresh that is refused %s fails, and what was read before stays', async (block, load) => {
  // No blocks are replaced, so the first load gets the simulator's full answers and there is
  // something to lose. A refusal by the wall control fails too, unlike its silence, because it
  // arrives as an empty payload.
  const { store, serial } = await unitWith({});
  await load(serial);
  const known = () => [store.getState().bluetooth, service.getSystemParametersList()];
  const before = known();
  bench.set('refusedCommand', `read ${block}`);
  await expect(load(serial)).rejects.toThrow('refused');
  expect(known()).toEqual(before);
  bench.set('refusedCommand', '');
  // The same load has to come through again, so a refused refresh doesn't block later ones.
  await load(serial);
});
