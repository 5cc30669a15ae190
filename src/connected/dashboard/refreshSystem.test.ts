/*
 * Runs refreshSystem against the store and the live connection, with the GraphQL client's two
 * methods replaced. The fake notes each name in the order sent and takes one second of fake time
 * per answer, so the seconds passed can be counted against the requests made. The tests follow
 * what is sent, what the shared state says, and when the disconnect goes out.
 */
import type { DocumentNode, OperationDefinitionNode } from 'graphql';
import { makeStore } from '@/app/store/makeStore';
import { dispatch, getState } from '@/core/store/storeAccess';
import { graphqlClient } from '@/server/connectedSystems/client';
import { setSystemId, setWallControl } from '@/server/connectedSystems/connectedSystemsSlice';
import { holdLiveConnection } from '@/server/connectedSystems/liveConnection';
import { refreshSystem } from './refreshSystem';

const activation = 'activateEcobeeControlBySerialNo';
const command = 'RequestThermostatDataCommand';
const readings = ['queryWallControlBySerialNo', 'queryWallControlZoningBySerialNo', 'queryWallControlStatusBySerialNo'];

let sent: string[];
/** The code that an operation is answered with, in place of 200. Each answer takes a second. */
let codes: Record<string, number | 'fails'>;

async function answer(document: DocumentNode, variables: { id: string; data?: { command: string } }) {
  const field = (document.definitions[0] as OperationDefinitionNode).name?.value ?? '';
  const name = variables.data?.command ?? field;
  // Noted before the wait, so the list also holds requests that are still unanswered. A disconnect
  // carries its id, which tells the thermostats apart.
  sent.push(name === 'DisconnectCommand' ? `disconnect ${variables.id}` : name);
  await new Promise((done) => setTimeout(done, 1000));
  if (codes[name] === 'fails') throw new Error('No answer');
  return { data: { [field]: { code: codes[name] ?? 200, data: null } } };
}

function select(serialNo: string) {
  dispatch(setSystemId(`system ${serialNo}`));
  dispatch(setWallControl({ ...getState().orbis.wallControl, serialNo, systemType: 'ECOBEE' }));
}

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);
/**
 * Doesn't wait for the refresh itself, which can't finish until the fake clock moves on.
 */
function refreshFor(seconds: number) {
  void refreshSystem();
  return pass(seconds);
}
const disconnects = () => sent.filter((name) => name.startsWith('disconnect'));
const outcome = () => ({ ...getState().orbis.refresh, failure: getState().orbis.modals.refreshFailure });
const idle = { refreshing: false, success: false, failure: false };

beforeEach(() => {
  jest.useFakeTimers();
  [sent, codes] = [[], {}];
  jest
    .spyOn(graphqlClient, 'mutate')
    .mockImplementation(({ mutation, variables }) => answer(mutation, variables as never) as never);
  jest
    .spyOn(graphqlClient, 'query')
    .mockImplementation(({ query, variables }) => answer(query, variables as never) as never);
  makeStore();
  select('A');
});
afterEach(() => jest.useRealTimers());

const alerts = ['queryAlertsBySystemId', 'queryAlertsBySerialNo', 'queryAlertsBySerialNo'];

// The columns are the given codes, the names sent, the success and the number of disconnects in
// the end. A refused activation leads to no disconnect, while one without an answer still does.
test.each<[string, typeof codes, string[], boolean, number]>([
  ['all goes well', {}, [activation, command, ...alerts, ...readings], true, 1],
  ['the data command is refused', { [command]: 503 }, [activation, command, ...readings], true, 1],
  ['the activation is refused', { [activation]: 503 }, [activation], false, 0],
  ['the activation has an unknown code', { [activation]: 400 }, [activation], false, 0],
  ['the activation has no answer', { [activation]: 'fails' }, [activation], false, 1],
  [
    'a question fails half-way',
    { queryAlertsBySystemId: 'fails' },
    [activation, command, 'queryAlertsBySystemId'],
    false,
    1,
  ],
])('%s', async (_, given, expected, success, closings) => {
  codes = given;
  // One second per request: a full run makes 1 + 1 + 3 + 3 = 8 of them, so it has just ended after
  // 8 seconds.
  await refreshFor(expected.length);
  expect(sent).toEqual(expected);
  expect(outcome()).toEqual({ refreshing: false, success, failure: !success });
  // The success notice lasts 5 seconds, so it is gone by now, while the disconnect is still to
  // come.
  await pass(59);
  expect(outcome().success).toBe(false);
  expect(disconnects()).toEqual([]);
  await pass(200);
  expect(disconnects()).toHaveLength(closings);
});

// The first refresh ends at second 8 and its notice would end at 13; the second starts at 12 and
// is still running at 19. It ends at 20, and the third starts at 78, two seconds before a
// disconnect would be due. That one ends at 86, and the disconnect follows at 146.
test("neither the end of the last refresh's notice nor its disconnect hits the next one", async () => {
  await refreshFor(8 + 4);
  await refreshFor(7);
  expect(outcome().refreshing).toBe(true);
  await pass(1 + 58);
  await refreshFor(8 + 59);
  expect(disconnects()).toEqual([]);
  await pass(1);
  expect(disconnects()).toEqual(['disconnect A']);
});

test('a disconnect that was held back for a refused activation still goes out', async () => {
  await refreshFor(10);
  codes = { [activation]: 503 };
  // The refused attempt runs from second 10 to 11. A minute after it, at 71, the one disconnect
  // has gone out.
  await refreshFor(61);
  expect(disconnects()).toEqual(['disconnect A']);
});

test("another thermostat's pending disconnect goes out at once", async () => {
  await refreshFor(10);
  select('B');
  expect(outcome()).toEqual(idle);
  // A's refresh ended at second 8, so its disconnect wasn't due before 68; B's refresh brings it
  // forward to second 11 at the latest.
  await refreshFor(1);
  expect(disconnects()).toEqual(['disconnect A']);
  await pass(70);
  expect(disconnects()).toEqual(['disconnect A', 'disconnect B']);
});

test('a connection that somebody holds outlasts a refresh', async () => {
  await refreshFor(2);
  const letGo = holdLiveConnection('A');
  await pass(600);
  expect(disconnects()).toEqual([]);
  letGo();
  await pass(60);
  expect(disconnects()).toEqual(['disconnect A']);
});

test.each<typeof codes>([{}, { [command]: 'fails' }])(
  'who has left hears nothing more of his refresh (%j)',
  async (given) => {
    codes = given;
    // Stops between the command's sending at second 1 and its answer at 2. Whether that answer is
    // good or an error, no question may follow it once B is selected.
    await refreshFor(1.5);
    select('B');
    expect(outcome()).toEqual(idle);
    await pass(1);
    expect(outcome()).toEqual(idle);
    await pass(60);
    expect(sent).toEqual([activation, command, 'disconnect A']);
  },
);
