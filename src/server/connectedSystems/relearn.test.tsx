/*
 * Plays a relearn from its confirmation to its end, with the app's store, dialogs and
 * graphqlClient against the simulator. Two clocks run side by side: the app's timers are fake and
 * move only when a test advances them, while requests travel in real time. The helpers pass and
 * until move the first and leave room for the second, and readSent tells what reached the server.
 * Store and sign-in are shared by the tests; the dialogs and the list of requests start anew
 * before each.
 */
import { simulator } from '../../../test/simulator';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { ConnectedSystemDialogs } from '@/connected/ConnectedSystemDialogs';
import { dispatch } from '@/core/store/storeAccess';
import { bench } from '@/platform/bench.web';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { auth } from '../signIn/useAuth';
import { graphqlClient } from './client';
import { setOrbisModal, setPropertyById, setPropertyId, setWallControl } from './connectedSystemsSlice';
import type { PropertyRecord } from './customerQueries';
import { closeLiveConnectionLater } from './liveConnection';

const thermostat = '541120077318';
let store: ReturnType<typeof makeStore>;

/**
 * Taken before beforeEach puts in the fake timers; until would otherwise wait for a fake timer
 * that nobody advances.
 */
const realTimeout = setTimeout;

/** Lets requests travel while the app's clock hardly moves. */
async function until(isSo: () => boolean | undefined | Promise<boolean>) {
  // Each round costs 1 ms of the app's clock and at least 10 ms of real time, so an answer that
  // takes 200 ms moves the app's clock by about 20 ms at most. A condition that never holds ends
  // only with Jest's timeout.
  while (!(await isSo())) {
    await pass(1);
    await act(() => new Promise((done) => realTimeout(done, 10)));
  }
}
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

/** What reached the server so far. */
const sent: string[] = [];
async function readSent() {
  for (const { body } of await simulator.takeRequests()) {
    const { operationName, variables } = JSON.parse(body);
    // A command is listed by its own name, such as startLearningCommand, since publishCommand
    // would not tell which one it was.
    sent.push(variables.data?.command ?? operationName);
  }
  return sent;
}

beforeAll(async () => {
  await simulator.start();
  store = makeStore();
  await auth.login('dwhitfield7', 'Warm-House-7');
  dispatch(setPropertyById({ id: 'hm-0206' } as PropertyRecord));
  dispatch(setPropertyId('hm-0206'));
  dispatch(setWallControl({ ...store.getState().orbis.wallControl, serialNo: thermostat, systemType: 'ECOBEE' }));
});
afterAll(async () => {
  jest.useRealTimers();
  await simulator.stop();
});

beforeEach(async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate', 'performance'] });
  await simulator.set();
  // Drops what the sign-in or an earlier test has sent, so that the tests can expect exact lists.
  await simulator.takeRequests();
  sent.length = 0;
  bench.clearLeft();
  await render(
    <Provider store={store}>
      <DialogLayer>
        <ConnectedSystemDialogs />
      </DialogLayer>
    </Provider>,
  );
});

async function confirm() {
  await act(async () => dispatch(setOrbisModal({ relearnConfirmation: true })));
  await fireEvent.press(screen.getByText('Relearn'));
  expect(screen.queryByText('Relearn System')).toBeNull();
  await pass(100);
}

/** Ends when the app has the thermostat's second yes: its wait begins then, however long that took to arrive. */
async function confirmAndLearn() {
  const mutate = jest.spyOn(graphqlClient, 'mutate');
  await confirm();
  // The first call activates the control, the second sends the learning command. The spy passes
  // both on.
  await until(() => mutate.mock.results.length === 2);
  let isAnswered = false;
  mutate.mock.results[1]?.value.then(() => {
    isAnswered = true;
  });
  await until(() => isAnswered);
  mutate.mockRestore();
}

const isOver = () => screen.queryByText('Relearning Equipment') === null;
const logged = () => bench.left('Events').map(({ title }) => title);
const orbis = () => store.getState().orbis;

test('a relearned system shows its new unit, and the connection is closed once, a minute after its last use', async () => {
  await confirmAndLearn();
  expect(screen.getByText('Relearning Equipment')).toBeVisible();
  // The app waits 3000 ms before it reads the system again: after 2500 ms only the two mutations
  // may have gone out, and the next 500 ms complete the wait.
  await pass(2500);
  expect(await readSent()).toEqual(['activateEcobeeControlBySerialNo', 'startLearningCommand']);
  await pass(500);
  await until(isOver);
  expect(orbis().relearn.success).toBe(true);
  expect(orbis().productsBySystemId['sys-0206']?.map(({ type }) => type)).toContain('Outdoor Unit');
  await until(() => orbis().outdoorUnitAlertsBySerialNo[thermostat] !== undefined);

  await pass(5000);
  expect(orbis().relearn.success).toBe(false);
  expect(logged()).toEqual(['relearn_system_clicked']);
  // The minute starts again here. A closing still counted from the relearn would come due within
  // the next 59 seconds, since 5 have passed already and 5 + 59 is more than 60.
  closeLiveConnectionLater(thermostat); // as after a refresh
  await pass(59_000);
  expect(await readSent()).not.toContain('DisconnectCommand');
  await pass(1000);
  await until(async () => (await readSent()).includes('DisconnectCommand'));
  await pass(60_000);
  expect((await readSent()).filter((name) => name === 'DisconnectCommand')).toHaveLength(1);
});

test.each([
  ['is disconnected', { thermostat: 'disconnected' }],
  ['does not acknowledge', { thermostat: 'unacknowledged' }],
  ['has a fault', { thermostat: 'failing' }],
  ['is out of reach', { faults: [{ path: '/graphql', status: 502 }] }],
])('a thermostat that %s leaves a way out', async (_, switches) => {
  await simulator.set(switches);
  await confirm();
  await until(isOver);
  await pass(100);
  // The exact list shows that a failed activation is neither repeated nor followed by the learning
  // command.
  expect(await readSent()).toEqual(['activateEcobeeControlBySerialNo']);
  await fireEvent.press(screen.getByText('OK'));
  expect(orbis().modals).toEqual({
    relearnLoading: false,
    relearnConfirmation: false,
    relearnFailure: false,
    refreshFailure: false,
  });
  expect(logged()).toEqual(['relearn_failure', 'relearn_system_clicked']);
});

test('a relearn that was accepted stays a success when the data cannot be read', async () => {
  await confirmAndLearn();
  // Set only after the second yes, so the relearn itself is accepted and just the reading after
  // the wait fails.
  await simulator.set({ faults: [{ path: '/graphql', status: 502 }] });
  await pass(3000);
  await until(isOver);
  expect(orbis()).toMatchObject({ relearn: { success: true }, modals: { relearnFailure: false } });
});
