/*
 * Checks how `TRModule2` reads blocks, queues batches, keeps a session alive and searches for
 * modules. The tests run on fake timers against simulated modules; where exact answers matter, the
 * native module's methods are replaced by mocks. Link problems all arrive in one shared mock,
 * which is emptied before each test, so a test can count exactly what was reported.
 */
import { bench } from '@/platform/bench.web';
import { equipmentModule } from '@/platform/equipmentModule';
import { modulePlans } from '../../../../simulator/devices/modules/modulePlans';
import { inTime } from '../../../../test/firmware';
import { connectTo, freshModules, sentCommands } from '../../../../test/modules';
import { setModuleType } from '../bluetoothSlice';
import { readCommand } from '../bus/frames';
import { watchLinkProblems } from './linkProblems';
import { readBlock, TRModule2 } from './TRModule2';
import { Ended } from './waits';

const problems = jest.fn();
watchLinkProblems(problems);

beforeEach(() => {
  jest.useFakeTimers();
  problems.mockClear();
});
afterEach(() => {
  jest.clearAllTimers();
  jest.restoreAllMocks();
});

const wait = jest.advanceTimersByTimeAsync;
const radio = () => bench.run('moduleRadio');
const identity = readCommand('pcm', 1, 4);

/** The native module gives these pieces, or fails with these codes, one after the other. */
function nativeAnswers(...answers: (number[] | string)[]) {
  // Once the answers are used up, each further command gets an empty piece. A string is thrown as
  // a plain object with a `code`, not as an Error, and the expected outcomes have that same shape.
  return jest.spyOn(equipmentModule, 'sendCommand').mockImplementation(async () => {
    const answer = answers.shift() ?? [];
    if (typeof answer === 'string') throw { code: answer };
    return answer;
  });
}

/**
 * Apart from the length at offset 4, each byte equals its offset, so a piece that is lost, doubled
 * or swapped shows in the result. The data are offsets 11 to 67, which makes 57 bytes; the last
 * two bytes of the reply stay out.
 */
const reply = Array.from({ length: 70 }, (_, offset) => (offset === 4 ? 60 : offset));
const [first, second, third] = [reply.slice(0, 20), reply.slice(20, 40), reply.slice(40)];
const data = reply.slice(11, 68);
const brokenOff = new Error('The reply broke off');
const fiveTimes = (code: string) => Array<string>(5).fill(code);

// The columns are name, answers, outcome, number of exchanges and milliseconds. A busy code costs
// one second and a failure that is tried again three: ten failures take 30,000, and with the three
// good pieces make 13 exchanges. The sixth failure in a row ends the command without another wait,
// hence 15,000 for five pauses, and its own code is the one reported.
test.each<[string, (number[] | string)[], unknown, number, number]>([
  ['three pieces', [first, second, third], data, 3, 0],
  ['a piece without a length', [[1, 2, 3, 4]], [], 1, 0],
  ['a refusal, whose reason is no data', [[199, 3, 86, 2, 1, 0, 0, 21, 4, 0, 0]], [], 1, 0],
  ['a busy radio', ['11', '0x11', reply], data, 3, 2000],
  ['five failures for each piece', [...fiveTimes('12'), first, second, ...fiveTimes('22'), third], data, 13, 30_000],
  ['a failure after which it begins anew', [first, second, '12', first, second, third], data, 6, 3000],
  ['a second piece that never comes', [first, ...Array(9).fill(['12', first]).flat()], brokenOff, 13, 18_000],
  ['six failures', [...fiveTimes('12'), '38'], { code: '38' }, 6, 15_000],
  ['a missing board', ['17'], { code: '17' }, 1, 0],
  ['further pieces that stay empty', [first], brokenOff, 7, 0],
])('a command with %s', async (_, answers, outcome, exchanges, milliseconds) => {
  const { serial } = await connectTo('heatPump');
  const send = nativeAnswers(...answers);
  const start = Date.now();
  // A rejection is turned into a plain result, so data and errors are compared alike. The clock is
  // read the moment the command settles.
  const ended = readBlock(serial, identity)
    .catch((error) => error)
    .then((result) => [result, Date.now() - start]);
  expect(await inTime(ended)).toEqual([outcome, milliseconds]);
  expect(send).toHaveBeenCalledTimes(exchanges);
});

test('batches wait in line, and a failure ends only its own', async () => {
  const { serial } = await connectTo('airConditioner');
  // The wall control's read fails, so the second `identity` of that batch is never sent, while the
  // other batch still runs in full.
  const outcomes = await Promise.allSettled([
    TRModule2.sendCommandsSynchronously([identity, readCommand('wallControl', 1, 4), identity], serial),
    TRModule2.sendCommandsSynchronously([readCommand('pcm', 3, 2), readCommand('pcm', 3, 3)], serial, 'pcm'),
  ]);
  expect(outcomes.map(({ status }) => status)).toEqual(['rejected', 'fulfilled']);
  // The last command in the list belongs to neither batch. The wait gives the session time to send
  // it by itself.
  await wait(30_000);
  expect(sentCommands()).toEqual([
    'read pcm 1/4',
    'read wallControl 1/4',
    'read pcm 3/2',
    'read pcm 3/3',
    'read pcm 7/2',
  ]);
});

test.each([
  ['17', 'bluetoothModule', 'linkLost'],
  ['8', '', 'linkLost'],
  ['8', 'bluetoothModule', 'notCompatible'],
])(
  'a keep-alive that fails with %s for the type "%s" is reported once, also when closing fails',
  async (code, type, kind) => {
    const { store } = await connectTo('heatPump');
    store.dispatch(setModuleType(type));
    nativeAnswers(code, code);
    const stop = jest.spyOn(equipmentModule, 'stopSession').mockRejectedValue(new Error('Gone'));
    // Two minutes leave room for further keep-alives, so a watch that went on after the first
    // failure would show as a second report or a second stop.
    await wait(120_000);
    expect(problems.mock.calls).toEqual([[kind]]);
    expect(stop).toHaveBeenCalledTimes(1);
  },
);

test('stopping a session ends its batches at once, and nothing follows', async () => {
  const { serial } = await connectTo('heatPump');
  // This promise never settles, which keeps the first command under way for as long as the test
  // runs.
  const send = jest.spyOn(equipmentModule, 'sendCommand').mockReturnValue(new Promise(() => {}));
  const batches = Promise.allSettled([readBlock(serial, identity), readBlock(serial, identity)]);
  // Lets the first batch reach the native module before the stop. The second is still in line
  // then, which is why just one command is counted at the end.
  await wait(0);
  await TRModule2.stopSession(serial);
  expect(await batches).toMatchObject([{ reason: expect.any(Ended) }, { reason: expect.any(Ended) }]);
  await expect(readBlock(serial, identity)).rejects.toThrow('no session');
  await wait(120_000);
  expect(send).toHaveBeenCalledTimes(1);
  expect(problems).not.toHaveBeenCalled();
});

test('a session that is stopped while it opens stays closed', async () => {
  await freshModules();
  // Gives the exchanges a duration, so that closing falls into the middle of opening.
  bench.set('moduleExchangeTime', 10);
  const opening = TRModule2.startSession(modulePlans.heatPump.serialNumber);
  await TRModule2.closeSession();
  await expect(inTime(opening)).rejects.toThrow(Ended);
  expect(radio()).toMatchObject({ session: undefined });
});

test('sessions that follow each other leave one watch, and none after the last', async () => {
  const { serial } = await connectTo('heatPump');
  await TRModule2.startSession(serial);
  await TRModule2.startSession(modulePlans.deluxeFurnace.serialNumber);
  expect(radio()).toMatchObject({ session: 'deluxeFurnace' });
  await TRModule2.closeSession();
  // With the last session closed, switching Bluetooth off must not be reported any more; a watch
  // left over from one of the three starts would do so.
  bench.set('bluetooth', 'off');
  await wait(60_000);
  expect(problems).not.toHaveBeenCalled();
});

test('Bluetooth that goes off twice is reported once', async () => {
  const { serial } = await connectTo('heatPump');
  bench.set('bluetooth', 'off');
  bench.set('bluetooth', 'on');
  await TRModule2.startSession(serial);
  bench.set('bluetooth', 'off');
  await wait(500);
  expect(problems.mock.calls).toEqual([['bluetoothOff']]);
});

describe('discovery', () => {
  beforeEach(freshModules);

  test('joins what a list says about one module', async () => {
    const on = jest.spyOn(equipmentModule, 'on');
    const onDevicesChanged = jest.fn();
    await TRModule2.startDiscovery({ onDevicesChanged });
    // Takes the handler that discovery registered and calls it directly with a list. The spy has
    // to be in place before the search starts, or the registration would be missed.
    on.mock.calls.find(([event]) => event === 'deviceDiscoveryNearbyDevicesChanged')?.[1]([
      { serialNumber: 'A', deviceName: 'named', model: '' },
      { serialNumber: 'B', deviceName: '', model: '' },
      { serialNumber: 'A', deviceName: '', model: 'M' },
    ]);
    // The two entries for A become one at the place of the first, and an empty text doesn't
    // overwrite a filled one: the name comes from the first entry, the model from the second.
    expect(onDevicesChanged).toHaveBeenCalledWith([
      { serialNumber: 'A', deviceName: 'named', model: 'M' },
      { serialNumber: 'B', deviceName: '', model: '' },
    ]);
  });

  test("that is replaced or stopped tells nothing more, even when it hadn't begun", async () => {
    const onDevicesChanged = jest.fn();
    await TRModule2.startDiscovery({ onDevicesChanged });
    // Not awaited, so that the stop comes before this search has begun.
    const next = TRModule2.startDiscovery({ onDevicesChanged });
    TRModule2.stopDiscovery();
    // Drops what the first search told until now; only calls after the stop count.
    onDevicesChanged.mockClear();
    await next;
    await wait(10_000);
    expect(onDevicesChanged).not.toHaveBeenCalled();
    expect(radio()).toMatchObject({ isDiscovering: false });
  });

  test.each(['off', 'refused'])('is refused while location is %s', async (position) => {
    bench.set('position', position);
    const onError = jest.fn();
    await TRModule2.startDiscovery({ onError });
    // One call without arguments, not merely no calls with an error.
    expect(onError.mock.calls).toEqual([[]]);
    expect(problems.mock.calls).toEqual([['locationOff']]);
    expect(radio()).toMatchObject({ isDiscovering: false });
  });
});
