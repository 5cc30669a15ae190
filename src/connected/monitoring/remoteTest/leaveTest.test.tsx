/** Whichever way a technician leaves a test, no equipment runs on without his knowing. */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { DocumentNode, OperationDefinitionNode } from 'graphql';
import { Provider } from 'react-redux';
import { RootStack } from '@/app/navigation/RootStack';
import { makeStore } from '@/app/store/makeStore';
import { goHome, navigate, navigationRef } from '@/core/navigation/navigate';
import { dispatch, getState } from '@/core/store/storeAccess';
import { bench } from '@/platform/bench.web';
import { graphqlClient } from '@/server/connectedSystems/client';
import { setWallControl } from '@/server/connectedSystems/connectedSystemsSlice';
import { auth } from '@/server/signIn/useAuth';
import {
  setIDToken,
  setIdTokenExpiration,
  setRefreshTokenExpire,
  setUserDetails,
  type UserDetails,
} from '@/server/user/userSlice';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';

jest.mock('@/app/navigation/initialRoute', () => ({ initialRoute: () => 'Home' }));
// Jest lifts these mocks above the imports, so the factory fetches what it needs itself. Of the
// real connected screens only 'Test Equipment' stays; the two others are empty and serve as places
// to go to.
jest.mock('@/app/navigation/screenGroups', () => {
  const { stackScreen } = jest.requireActual('@/core/navigation/mainStack');
  const { OrbisStackScreens } = jest.requireActual('@/connected/screens');
  const plain = ['Home', 'CustomerDetails'].map((name) => stackScreen(name, () => () => null, {}));
  const isTested = ({ key }: { key: string }) => key === 'Test Equipment';
  return { screenGroups: [() => plain, (group: object) => OrbisStackScreens(group).filter(isTested)] };
});
jest.mock('@/core/navigation/navigate', () => ({
  ...jest.requireActual('@/core/navigation/navigate'),
  closeDrawer: () => {}, // there is none
}));
// Fixed devices spare the test a system configuration. With no ranges there are no readouts
// either.
jest.mock('./useTestableEquipment', () => ({
  useTestableEquipment: () => ({
    devices: [
      { device: 'AC', stageParam: 'cool_stage', numStages: 2 },
      { device: 'FURNACE', stageParam: 'aux_heat_stage', numStages: 1 },
    ],
    ranges: {},
  }),
}));

type Sent = { variables: { id: string; data?: Record<string, unknown> } };

/** What the app remembers outlives each test here: no two share a house. */
let house: string;
let houses = 0;
/** What the app has sent there. */
let sent: string[];
/** The houses whose equipment runs, and those whose live connection stands. */
let running: Set<string>;
/**
 * A house must be in here for a start or a stop to take effect; activation puts it in,
 * DisconnectCommand takes it out.
 */
let live: Set<string>;

/** What becomes of the commands that end a test and the connection. */
let endings: 'heard' | 'heard, but answered late' | 'refused' | 'unanswered';
/** How many seconds the equipment takes to start. */
let startTakes: number;

const wait = (seconds: number) => new Promise((done) => setTimeout(done, seconds * 1000));

/**
 * Plays the server and the equipment. The order of the checks matters: a request is noted before
 * it can be refused, but one without a network is not noted at all, and token and connection are
 * looked at only after the equipment's delay.
 */
async function answer({ variables: { id, data = {} } }: Sent) {
  if (!bench.get('network')) throw new Error('Network request failed');
  // Requests without a command of their own are told apart by their data: a start carries
  // cool_stage, and whatever else comes counts as the activation.
  const command = data.command ?? ('cool_stage' in data ? 'run' : 'activate');
  if (id === house) sent.push(String(command));
  if (command === 'run') await wait(startTakes);
  // This promise never settles, so the command has no effect either and the equipment runs on.
  if (data.command && endings === 'unanswered') await new Promise(() => {});
  if (!getState().user.idToken || (data.command && endings === 'refused')) return 503;
  if (command === 'activate') live.add(id);
  if (!live.has(id)) return 503;
  if (command === 'run') running.add(id);
  if (command === 'exitCurrentTest') running.delete(id);
  if (command === 'DisconnectCommand') live.delete(id);
  // The command has already worked by now; only its answer is held back for five seconds.
  if (data.command && endings === 'heard, but answered late') await wait(5);
  return 200;
}

const failure = 'Failed to establish connection';
const notice = 'Equipment May Still Be Running';
/**
 * The async variant lets promises settle between the timers, and act lets React draw what came of
 * them.
 */
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const shows = (text: string) => screen.queryAllByText(text).length > 0;

/**
 * Takes the last match, which is the topmost when dialogs or screens lie over each other. A text
 * that isn't there fails the test, since getAllByText throws.
 */
async function tap(text: string) {
  const target = screen.getAllByText(text).at(-1);
  await act(async () => void (target && fireEvent.press(target)));
  await pass(1);
}
/**
 * Loops because the same dialog may be open more than once; it does nothing when none shows.
 */
async function close(dialog: string) {
  while (shows(dialog)) await tap('OK');
}
async function back() {
  await act(async () => void bench.run('back'));
  await pass(1);
}
async function setNetwork(isOn: boolean) {
  await act(async () => bench.set('network', isOn));
  await pass(1);
  await close(failure); // of the readings
}

async function signIn(userId = 'Dana') {
  // The store counts expiry in seconds, Date.now() in milliseconds.
  const inAnHour = Date.now() / 1000 + 3600;
  await act(async () => {
    dispatch(setUserDetails({ userId } as UserDetails));
    dispatch(setIDToken(userId));
    dispatch(setRefreshTokenExpire(inAnHour));
    dispatch(setIdTokenExpiration(inAnHour));
  });
}

async function openTest(house: string) {
  await act(async () => {
    dispatch(setWallControl({ ...getState().orbis.wallControl, serialNo: house }));
    navigate('Test Equipment', { equipmentName: 'Thermostat' });
  });
  await pass(1);
  // The second that has passed outlasts the 600 ms after which the screen's warning opens, so it
  // is there to be closed.
  await close('Warning!');
}

async function startCooling(house: string) {
  await openTest(house);
  await tap('AC');
  // AC has two stages and so two of these buttons. The last one is pressed, which is why the tests
  // below expect stage 2.
  await tap('START TEST');
}

async function signOut() {
  // Not awaited, for the fake clock stands still until pass moves it, and a logout that waits for
  // a timer would hang here.
  await act(async () => void auth.logout().then(goHome));
  await pass(10);
  expect(auth.isloggedIn()).toBe(false);
}

/**
 * A socket on which nothing happens. It has no readyState, so TestReadingSocket finds it unequal
 * to OPEN and sends nothing; were OPEN missing too, both would be undefined and a send that
 * doesn't exist would be called.
 */
class Silence {
  static OPEN = 1;
  close() {}
}

beforeEach(async () => {
  jest.useFakeTimers();
  Object.assign(globalThis, { WebSocket: Silence });
  house = `house ${++houses}`;
  [running, live, sent, endings, startTakes] = [new Set(), new Set(), [], 'heard', 0];
  // Answers under the operation's own name, as the server does. A refusal is a normal answer with
  // code 503, whereas a missing network makes the promise reject.
  jest.spyOn(graphqlClient, 'mutate').mockImplementation((async (request: Sent & { mutation: DocumentNode }) => {
    const [operation] = request.mutation.definitions as OperationDefinitionNode[];
    return { data: { [operation?.name?.value ?? '']: { code: await answer(request) } } };
  }) as never);
  await render(
    <Provider store={makeStore()}>
      <DialogLayer>
        <NavigationContainer ref={navigationRef}>
          <RootStack navigation={{} as never} />
        </NavigationContainer>
      </DialogLayer>
    </Provider>,
  );
  // Has to come before the network is switched: without a token each stop still owed from an
  // earlier test would get a 503.
  await signIn();
  // The last test may have left dialogs and running equipment.
  await close('OK');
  // The return of the network makes the app send again the stops it still owes, and with the
  // endings reset to 'heard' they succeed.
  await setNetwork(false);
  await setNetwork(true);
  await pass(61);
});

/** Presses Back or Exit until the list shows, past what can't be reached. */
async function insist(press: () => Promise<unknown>) {
  // Two presses at most. 'Furnace' marks the list, because the open card carries the name AC
  // itself.
  for (let times = 0; times < 2 && !shows('Furnace'); times++) {
    await press();
    await pass(20);
    await close(failure);
  }
}

/** With the cooling left running. */
async function turnToFurnace() {
  await startCooling(house);
  // Refuses only the commands that end something; activation and start still go through, so the
  // furnace can be started later.
  endings = 'refused';
  await insist(back);
  await close(notice);
  await tap('Furnace');
}

const leaveByMenu = () => act(async () => goHome());

const waysOut: Record<string, () => Promise<unknown>> = {
  Back: back,
  'Back, and Back again': () => insist(back),
  'Exit Diagnostics, and again': () => insist(() => tap('Exit Diagnostics')),
  'the menu': leaveByMenu,
  'another screen on top': () => act(async () => navigate('CustomerDetails')),
  'Sign Out': signOut,
  'a session that ends by itself': () => act(async () => void dispatch(setRefreshTokenExpire(0))),
  'the time limit': () => pass(28 * 60),
  'the time limit, with the clock put back': () => {
    // An hour back, so that after the 28 minutes the clock still reads 32 minutes before this
    // moment. A limit that went by the clock alone would not be reached.
    jest.setSystemTime(Date.now() - 3_600_000);
    return pass(28 * 60);
  },
};

// Nine ways out with four outcomes each give 36 tests.
describe.each(Object.entries(waysOut))('%s', (_, leave) => {
  test.each(['heard', 'refused', 'unanswered', 'offline'] as const)('with the stop %s', async (outcome) => {
    await startCooling(house);
    // Without equipment that really runs, the check at the end would hold for nothing.
    expect([...running]).toEqual([house]);
    if (outcome === 'offline') await setNetwork(false);
    else endings = outcome;
    await leave();
    await pass(30);
    await close(failure);
    // Three ends are allowed: the equipment is off, the screen still offers the cancelling, or the
    // notice has been shown.
    expect(!running.has(house) || shows('CANCEL TEST') || shows(notice)).toBe(true);
    if (outcome === 'heard') expect([running.size, shows(notice)]).toEqual([0, false]);
  });
});

test('whoever leaves is told once, and again when his Retry fails', async () => {
  await startCooling(house);
  endings = 'refused';
  await leaveByMenu();
  await pass(1);
  // Retry goes through leaveTest, which forgets that the user was told, so the next refusal brings
  // the notice back. The tap on OK proves that, as it fails without a dialog.
  await tap('Retry');
  await tap('OK');
  expect(shows(notice)).toBe(false);
  sent = [];
  await setNetwork(false);
  await setNetwork(true);
  // The stop did go out again and was refused again, yet silently, since the house is still in
  // told.
  expect([sent[0], shows(notice)]).toEqual(['exitCurrentTest', false]);
});

test('the stop is sent again when the network returns, on whatever screen, and takes the notice away', async () => {
  await startCooling(house);
  await setNetwork(false);
  await leaveByMenu();
  await pass(1);
  expect(shows(notice)).toBe(true);
  sent = [];
  await setNetwork(true);
  expect(shows(notice)).toBe(false);
  await pass(61);
  await setNetwork(false);
  await setNetwork(true);
  // One pair in all: the second loss and return of the network sends nothing more once the stop
  // has been heard.
  expect([running.size, sent]).toEqual([0, ['exitCurrentTest', 'DisconnectCommand']]);
});

test.each([
  ['was left without a network', leaveByMenu],
  ['stayed open while the phone slept', async () => {}],
])('a test that %s is not stopped hours later, when somebody else may test, but told of', async (_, leave) => {
  await startCooling(house);
  await setNetwork(false);
  await leave();
  await pass(1);
  await close(notice);
  // Moves the clock without running the timers that fall into the three hours, as on a phone that
  // slept.
  jest.setSystemTime(Date.now() + 3 * 3_600_000);
  sent = [];
  await setNetwork(true);
  await pass(8 * 60);
  // Not even an activation may go out. The notice is a new one, for the first was closed above.
  expect([sent, shows(notice)]).toEqual([[], true]);
});

test('a live connection that has ended is opened anew for the stop', async () => {
  await startCooling(house);
  // The first stop now gets a 503. The equipment can go off only if the app activates the
  // connection and then repeats the stop.
  live.clear();
  await leaveByMenu();
  await pass(1);
  expect([running.size, shows(notice)]).toEqual([0, false]);
});

test('the time limit tells also of what another device was left with', async () => {
  await turnToFurnace();
  await pass(28 * 60);
  expect(shows(notice)).toBe(true);
});

test('a test that was left running shows, and can be cancelled', async () => {
  await turnToFurnace();
  // The furnace's card puts the device's name in front, because the running test is that of
  // another device.
  expect(screen.getByTestId('runningTest')).toHaveTextContent('AC Stage 2 On');
  await leaveByMenu();
  expect(shows(notice)).toBe(false);

  await openTest(house);
  // No name in front this time: the screen has opened on the card of AC, the only one that offers
  // to cancel this test.
  expect(screen.getByTestId('runningTest')).toHaveTextContent('Stage 2 On');
  endings = 'heard';
  await tap('CANCEL TEST');
  expect([running.size, shows('CANCEL TEST'), shows('START TEST')]).toEqual([0, false, true]);
});

test('a new start ends the trying', async () => {
  await turnToFurnace();
  await tap('START TEST');
  expect(screen.getByTestId('runningTest')).toHaveTextContent('Stage 1 On');
  endings = 'heard';
  await setNetwork(false);
  await setNetwork(true);
  // Had the old stop still been pending, the network's return would have sent it, and it would
  // have been heard and ended the furnace's test.
  expect([...running]).toEqual([house]);
});

test("the end of the session ends the trying, and the next user's end doesn't resume it", async () => {
  await startCooling(house);
  endings = 'refused';
  await leaveByMenu();
  await pass(1);
  await close(notice);
  await signOut();
  expect(shows(notice)).toBe(false);
  sent = [];
  await signIn('Lee');
  await setNetwork(false);
  await setNetwork(true);
  await signOut();
  // Neither the network's return nor Lee's own sign-out may send the stop that Dana's session left
  // behind.
  expect(sent).toEqual([]);
});

test.each([
  ['heard', 40],
  ['refused', 40],
  ['heard, but answered late', 3],
] as const)('a late start is stopped once more, with the stop %s', async (outcome, seconds) => {
  // In the third case the stop goes out after about one second and works at once, but is answered
  // at about six. The start takes hold at three, in between, so an answer of 200 doesn't mean that
  // the equipment is off.
  [startTakes, endings] = [seconds, outcome];
  await startCooling(house);
  await tap('Close');
  expect(shows(notice)).toBe(outcome === 'refused');
  await close(notice);
  await pass(60);
  // When refused, the equipment runs on, but the notice that was closed doesn't return: its user
  // has been told.
  expect([running.has(house), shows(notice)]).toEqual([outcome === 'refused', false]);
});

test('a late start is told of anew when the notice has gone', async () => {
  [startTakes, endings] = [40, 'refused'];
  await startCooling(house);
  await tap('Close');
  endings = 'heard';
  await setNetwork(false);
  await setNetwork(true);
  // The accepted stop has taken the notice away and cleared told, so the start that takes hold at
  // 40 seconds may be reported afresh.
  expect(shows(notice)).toBe(false);
  endings = 'refused';
  await pass(60);
  expect([running.has(house), shows(notice)]).toEqual([true, true]);
});

test("the last user's late start is stopped where the next one sees it", async () => {
  startTakes = 40;
  await startCooling(house);
  await tap('Close');
  await signOut();
  await signIn('Lee');
  await openTest(house);
  // A start takes hold only where the connection is live when its 40 seconds are over, so the
  // connection is set by hand.
  live.add(house);
  await pass(40);
  // The stop is the last request: no DisconnectCommand follows while the next user has the screen
  // open.
  expect([running.size, sent.at(-1), shows(notice)]).toEqual([0, 'exitCurrentTest', false]);
});
