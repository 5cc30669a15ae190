/*
 * Drives a RemoteTest for one system through starts, stops and live readings, and checks the
 * requests it sends and the state it ends in. A mocked GraphQL client notes each request in asked
 * and answers from answers; a fake socket lets a test speak for the server. Each test gets a new
 * RemoteTest with AC selected, but the running test is kept outside it and has to be forgotten
 * afterwards. The last table checks readoutsOf and testStatus on their own.
 */
import { graphqlClient } from '@/server/connectedSystems/client';
import { forgetTest, runningTest, stopTest } from '@/server/connectedSystems/runningTests';
import { getIdToken } from '@/server/tokens/idToken';
import { readoutsOf } from './readouts';
import { RemoteTest } from './remoteTest';
import { testStatus } from './testStatus';

// A fixed id makes the socket's messages comparable as whole texts.
jest.mock('@/platform/uuid', () => ({ randomUuid: () => 'subscription-1' }));
jest.mock('@/server/tokens/idToken', () => ({ getIdToken: jest.fn() }));
jest.mock('@/core/store/storeAccess', () => ({
  dispatch: () => {},
  getState: () => ({ orbis: {}, user: { idToken: 'token' } }),
}));
jest.mock('@/platform/buildConfiguration', () => ({
  buildConfiguration: {
    ...jest.requireActual('@/platform/buildConfiguration').buildConfiguration,
    WS_URL: 'wss://live.example/graphql',
    WS_HOST: 'api.example',
    WS_API_KEY: 'k>>?',
    AUDIENCE: 'techs',
  },
}));

type Sent = { mutation: { definitions: [{ name: { value: string } }] }; variables: { data?: { command?: string } } };

/**
 * The socket opened last, which the tests use to play the server.
 */
let socket: FakeSocket;

class FakeSocket {
  static CONNECTING = 0;
  static OPEN = 1;
  /**
   * Open from the start, so messages go out at once and close takes the direct way instead of
   * waiting for onopen.
   */
  readyState = 1;
  opened: string[];
  sent: string[] = [];
  onopen?: () => void;
  onclose?: () => void;
  onmessage?: (event: { data: string }) => void;
  constructor(...opened: string[]) {
    this.opened = opened;
    socket = this;
  }
  send = (text: string) => this.sent.push(text);
  /**
   * Calls no onclose, so a test that sees state 3 knows that the app closed the socket itself.
   */
  close = () => {
    this.readyState = 3;
  };
  /**
   * Closing a TestReadingSocket sets onmessage to null, and whatever comes later is dropped here.
   */
  receive = (data: string) => this.onmessage?.({ data });
}

/** The requests so far, a command by its own name. Each is answered with 200 unless `answers` says otherwise. */
let asked: { name: string; data: unknown }[];
let answers: Record<string, () => Promise<object>>;
let remote: RemoteTest;
let close: () => void;

const names = () => asked.map(({ name }) => name);
/**
 * Advances by nothing, only to let pending promises run on.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);
const running = () => runningTest('5217')?.stage;
const refused = (name: string, value?: string) => async () => ({ code: 503, data: [{ name, value }] });
/**
 * The number comes as a text, and the blank ErrorMessage must not be taken for an end of the test.
 */
const reading = '{"type":"data","payload":{"data":{"subscribe":{"suctionPressure":"118.6","ErrorMessage":" "}}}}';

beforeEach(() => {
  // The time is fixed because minutesInUse is worked out from a date in an answer.
  jest.useFakeTimers({ now: Date.parse('2026-03-05T10:00:00Z') });
  Object.assign(globalThis, { WebSocket: FakeSocket });
  jest.mocked(getIdToken).mockResolvedValue('token');
  asked = [];
  answers = {};
  jest.spyOn(graphqlClient, 'mutate').mockImplementation((async ({ mutation, variables: { data } }: Sent) => {
    const operation = mutation.definitions[0].name.value;
    // A request without a command goes by its operation's name up to the first capital letter,
    // which leaves 'activate' or 'run'.
    const name = data?.command ?? operation.replace(/[A-Z].*/, '');
    asked.push({ name, data });
    return { data: { [operation]: (await answers[name]?.()) ?? { code: 200 } } };
  }) as never);
  remote = new RemoteTest('5217');
  // What open returns closes the screen's side again; afterEach and one of the tests call it.
  close = remote.open(() => {});
  remote.select({ device: 'AC', stageParam: 'cool_stage', numStages: 2 });
});
afterEach(async () => {
  close();
  // Lets a stop that the closing sent be answered before the test is forgotten; otherwise the
  // answer could reach the next test.
  await settle();
  forgetTest('5217');
});

test('what goes over the wire', async () => {
  await remote.pressStage(2);
  // The first request is the activation, the second the start. It names each output, those that
  // stay off with 0 or false, and the comparison as text fixes the order too.
  expect(JSON.stringify(asked[1]?.data)).toBe(
    '{"aux_heat_stage":0,"cool_stage":2,"dehumidifierOn":false,"fan_stage":0,"hp_heat_stage":0,"humidifierOn":false,"ventilatorOn":false}',
  );
  expect(socket.opened).toEqual([
    'wss://live.example/graphql?header=eyJ4LWFwaS1rZXkiOiJrPj4/IiwiaG9zdCI6ImFwaS5leGFtcGxlIn0=&payload=e30=',
    'graphql-ws',
  ]);

  socket.onopen?.();
  socket.receive('{"type":"connection_ack"}');
  await settle();
  // Only the second message holds a reading. The two after it, which are no message object, and
  // the data without a payload must neither throw nor wipe it out.
  for (const text of ['{"type":"ka"}', reading, '<html>', 'null', '{"type":"data"}']) socket.receive(text);
  expect(remote.state.reading?.suctionPressure).toBe('118.6');
  await remote.pressStage(1); // only stops the other stage

  const [init, start = '', stop] = socket.sent;
  expect([init, stop]).toEqual(['{"type":"connection_init"}', '{"type":"stop","id":"subscription-1"}']);
  // Cuts the list of queried fields out of the text, so that the rest can be compared literally.
  expect(start.replace(/\(\$serial.*ErrorMessage(\\\\n|[ }])*/, '…')).toBe(
    String.raw`{"id":"subscription-1","payload":{"data":"{\"query\":\"subscription subscribe…\",\"variables\":{\"serialNumber\":\"5217\"}}",` +
      '"extensions":{"authorization":{"host":"api.example","x-api-key":"k>>?","Authorization":"Bearer token","audience":"techs"}}},"type":"start"}',
  );
  expect(names()).toEqual(['activate', 'run', 'exitCurrentTest']);
  expect(running()).toBeUndefined();
});

// The stage stays at 2 where the start may have taken hold all the same: without an
// acknowledgement and after a timeout. In the sixth row the other test ends at 10:04:01, which is
// 4 minutes and 1 second away and counts as 5 minutes.
test.each([
  ['activate', refused('Unacknowledged'), { failure: 'thermostat' }],
  ['run', refused('Device is Disconnected'), { failure: 'equipment' }],
  ['run', refused('Unacknowledged'), { failure: 'equipment', stage: 2 }],
  ['run', async () => ({ code: 500 }), { failure: 'equipment' }],
  ['run', refused('Something else'), {}],
  ['run', refused('diagnostics_test_completion_datetime', '2026-03-05T10:04:01Z'), { minutesInUse: 5 }],
  ['run', () => Promise.reject(new Error('Timeout')), { failure: 'equipment', stage: 2 }],
])('a start that goes wrong at "%s" (%#)', async (name, answer, expected) => {
  answers[name] = answer;
  await remote.pressStage(2);
  const { failure, minutesInUse, waitsFor } = remote.state;
  // toEqual treats undefined like a missing key, so a row lists only what is set. A zero in
  // minutesInUse is turned into undefined for that reason, and waitsFor must be over in each row.
  expect({ failure, stage: running(), waitsFor, minutesInUse: minutesInUse || undefined }).toEqual(expected);
});

test('after a refused stop the test runs, whatever the socket says', async () => {
  await remote.pressStage(2);
  socket.receive(reading);
  answers.exitCurrentTest = refused('Unacknowledged');
  // Pressing the stage that runs cancels it, and here the equipment refuses.
  await remote.pressStage(2);
  socket.receive('{"type":"complete"}');
  remote.dismissFailure();
  expect(remote.state).toMatchObject({ reading: undefined, startedAt: Date.now() });
  expect(running()).toBe(2);
});

test.each([
  ['agrees', { code: 200 }, undefined, undefined],
  ['refuses', { code: 503 }, 2, 'equipment'],
])('a test that the server completes is told to stop, and %s', async (_, answer, stage, failure) => {
  answers.exitCurrentTest = async () => answer;
  await remote.pressStage(2);
  socket.receive('{"type":"complete"}');
  // The server's word that it is complete doesn't count as off: the test goes on running until the
  // stop has been answered.
  expect(running()).toBe(2);
  await settle();
  expect(names()[2]).toBe('exitCurrentTest');
  expect([running(), remote.state.failure, remote.state.waitsFor]).toEqual([stage, failure, undefined]);
});

test('a reading counts for a minute, and the next one brings the values back', async () => {
  await remote.pressStage(2);
  socket.receive(reading);
  await jest.advanceTimersByTimeAsync(59_000);
  expect(remote.state.reading).toBeDefined();
  // An unreadable message doesn't begin a new minute. The reading is 59 seconds old here, and one
  // second later it is dropped, while the socket stays open and no failure shows.
  socket.receive('<html>');
  await jest.advanceTimersByTimeAsync(1000);
  expect([remote.state.reading, remote.state.failure, socket.readyState]).toEqual([undefined, undefined, 1]);
  socket.receive(reading);
  expect(remote.state.reading).toBeDefined();
});

test('the readings end with the test, whoever has stopped it', async () => {
  await remote.pressStage(2);
  socket.receive(reading);
  // Goes past the RemoteTest, which has to learn of the end from the shared record of running
  // tests.
  await stopTest('5217');
  expect([remote.state.reading, socket.readyState]).toEqual([undefined, 3]);
});

test('without a token the readings fail', async () => {
  jest.mocked(getIdToken).mockRejectedValue(new Error('Expired'));
  await remote.pressStage(2);
  socket.receive('{"type":"connection_ack"}');
  await settle();
  // Only the readings have failed: the socket is closed, but the equipment goes on at stage 2.
  expect([remote.state.failure, running(), socket.readyState]).toEqual(['equipment', 2, 3]);
});

const furnace = { device: 'FURNACE', stageParam: 'aux_heat_stage', numStages: 1 };

/** Leaves the shown device for the furnace, and starts that. */
async function turnToFurnace() {
  // Neither call is awaited, because they may wait for an answer that the test still holds back.
  void remote.leave();
  remote.select(furnace);
  void remote.pressStage(1);
  await settle();
}

test.each([
  ['the screen', async () => close(), []],
  ['the device for another', turnToFurnace, ['activate', 'run']],
])('leaving %s during the activation gives the start up', async (_, leave, expected) => {
  const activation = Promise.withResolvers<object>();
  answers.activate = () => activation.promise;
  void remote.pressStage(2);
  await settle();
  await leave();
  activation.resolve({ code: 200 });
  await settle();
  // The start that was given up never goes out as 'run'; the second row shows only the furnace's
  // own requests after it.
  expect(names()).toEqual(['activate', ...expected]);
});

test('a start that was given up is over before the next one is sent', async () => {
  const first = Promise.withResolvers<object>();
  answers.run = () => first.promise;
  void remote.pressStage(2);
  await settle();
  await turnToFurnace();
  // The stop goes out although the first start is unanswered, and the furnace's requests are held
  // back until then.
  expect(names()).toEqual(['activate', 'run', 'exitCurrentTest']);
  expect(remote.state.waitsFor).toBe('lastTest');
  answers = {};
  first.resolve({ code: 200 });
  await settle();
  // A second stop follows the late answer, since that start may have taken hold after the first
  // stop. Only then is the furnace activated and started.
  expect(names().slice(3)).toEqual(['exitCurrentTest', 'activate', 'run']);
  expect(runningTest('5217')?.device).toEqual(furnace);
});

/**
 * Two entries are there to be left out: blowerRpm has a unit without a text, and unheardOf belongs
 * to no device's measurements.
 */
const ranges = {
  superHeat: { min: 2, max: 30, unit: 'F', type: 'ODU' },
  suctionPressure: { min: 40, max: 180, unit: 'PSIG', type: 'ODU' },
  blowerRpm: { min: 200, max: 1500, unit: 'furlongs', type: 'IDU' },
  deltaT: { min: 5, max: 75, unit: 'F', type: 'IDU' },
  unheardOf: { min: 1, max: 2, unit: 'F', type: 'IDU' },
};

// Fractions are cut off, not rounded: 118.6 shows as 118, and 75.9 as 75, just within the maximum
// of 75. The furnace's suctionPressure of 0 is below 40 but isn't shown for that device, so it
// doesn't count.
test.each([
  ['AC', undefined, ['-- °F', '-- PSIG', '-- °F'], /pending/],
  ['AC', { deltaT: null, suctionPressure: '118.6', superHeat: '12.75' }, ['-- °F', '118 PSIG', '12.75 °F'], /within/],
  ['AC', { deltaT: 0, suctionPressure: 'n/a', superHeat: 12 }, ['0 °F', '-- PSIG', '12.00 °F'], /outside/],
  ['FURNACE', { deltaT: '75.9', suctionPressure: '0' }, ['75 °F'], /within/],
  ['SAUNA', { deltaT: '20' }, [], /pending/],
])('the readouts of %s at %j', (device, measured, texts, status) => {
  const readouts = readoutsOf(device, ranges, measured);
  expect(readouts.map(({ text }) => text)).toEqual(texts);
  expect(testStatus({ hasRun: true }, true, readouts).text).toMatch(status);
});
