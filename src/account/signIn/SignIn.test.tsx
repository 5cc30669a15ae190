/*
 * Runs the sign-in screen with a real store against a simulated server and a simulated phone.
 * Navigation is mocked, so a test reads the outcome from the calls of finishAt and
 * startOverAtSignIn or from the text on the screen. What lies beneath the screen, what the sensor
 * does and which requests fail are set per test.
 */
import { simulator } from '../../../test/simulator';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { finishAt, startOverAtSignIn } from '@/core/navigation/navigate';
import { LiteratureDocsTipsRoutes, type RouteParams, ThermostatRoutes } from '@/core/navigation/routes';
import { bench } from '@/platform/bench.web';
import { auth } from '@/server/signIn/useAuth';
import { setUserBiometrics, setUsername } from '@/server/user/userSlice';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { SignIn } from './SignIn';

jest.mock('@/core/navigation/navigate', () => ({
  currentRoute: jest.fn(),
  finishAt: jest.fn(),
  navigate: jest.fn(),
  startOverAtSignIn: jest.fn(),
}));
/**
 * Jest lifts the mock below above the imports and lets its factory use outer variables whose names
 * begin with "mock". The value is read when getState is called, by which time beforeEach has set
 * it.
 */
let mockBeneath: string;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // No navigator surrounds the screen here. Reporting focus at once makes the form take the
  // remembered name as soon as it mounts.
  useIsFocused: () => true,
  useNavigation: () => ({ getState: () => ({ routes: [{ name: mockBeneath }, { name: 'Sign In' }] }) }),
}));

const password = 'Warm-House-7';

beforeAll(simulator.start);
afterAll(simulator.stop);
// Puts back what a single test may change. Without the clearing of finishAt, calls of an earlier
// test could satisfy or break the checks of a later one.
beforeEach(async () => {
  jest.mocked(finishAt).mockClear();
  mockBeneath = 'Welcome';
  bench.set('biometrics', 'success');
  bench.clearLeft();
  await simulator.set();
  await simulator.takeRequests();
});

/**
 * Gives the element without rendering it, so that a test can render it again with the same store
 * and other params.
 */
const app = (store = makeStore(), params?: RouteParams['Sign In']) => (
  <Provider store={store}>
    <DialogLayer>
      <SignIn navigation={{} as never} route={{ key: '', name: 'Sign In', params }} />
    </DialogLayer>
  </Provider>
);
const open = (...opening: Parameters<typeof app>) => render(app(...opening));

/**
 * Ends with the keyboard's "go" key, not the button. That key isn't disabled while a sign-in runs.
 */
async function submit(username: string, typed = password) {
  await fireEvent.changeText(screen.getByTestId('usernameInput'), username);
  await fireEvent.changeText(screen.getByTestId('passwordInput'), typed);
  await fireEvent(screen.getByTestId('passwordInput'), 'submitEditing');
}

/**
 * Expected where something other than a mismatch of name and password stops the sign-in.
 */
const notAccusing = /^We could not complete/;
/**
 * Builds the simulator's switches for one refused request: failing(503, 'errorCode', 'E0000009')
 * answers with status 503 and the body {"errorCode":"E0000009"}. The path stays undefined unless a
 * row names one, as '/token' does.
 */
const failing = (status: number, field: string, code: string, path?: string) => ({
  faults: [{ path, status, text: JSON.stringify({ [field]: code }) }],
});

// The row with blanks expects the same message as the row without. Since the form's pattern
// refuses blanks, that message can appear only if the name is trimmed before the check.
test.each([
  ['a wrong password', 'DWhitfield7', 'wrong', {}, /^Username or password does not match/],
  ['another brand', 'KLindqvist4', password, {}, 'User does not have access to the Velmora brand.'],
  ['a name with blanks around it', ' KLindqvist4 ', password, {}, 'User does not have access to the Velmora brand.'],
  ['a profile that can’t be read', 'DWhitfield7', password, { faults: [{ path: '/auth/status' }] }, notAccusing],
  ['no company', 'TSoto3', password, {}, /Missing Token Claim/],
  ['a provider that is out of order', 'DWhitfield7', password, failing(503, 'errorCode', 'E0000009'), notAccusing],
  ['a locked account', 'DWhitfield7', password, failing(200, 'status', 'LOCKED_OUT'), notAccusing],
  ['a second factor', 'DWhitfield7', password, failing(200, 'status', 'MFA_REQUIRED'), notAccusing],
  ['a provider that is too busy', 'DWhitfield7', password, failing(429, 'errorCode', 'E0000047'), notAccusing],
  [
    'an accepted password without a session',
    'DWhitfield7',
    password,
    failing(400, 'error', 'invalid_grant', '/token'),
    notAccusing,
  ],
])('what is said about %s', async (_, username, typed, switches, expected) => {
  await open();
  await simulator.set(switches);
  await submit(username, typed);
  expect(await screen.findByText(expected)).toBeTruthy();
});

test('a second "go" while a sign-in runs sends nothing', async () => {
  await open();
  await submit('DWhitfield7');
  // The form's own submit doesn't look at isLoading, so the second press does reach onSubmit and
  // has to be stopped behind it.
  await fireEvent(screen.getByTestId('passwordInput'), 'submitEditing');
  await waitFor(() => expect(finishAt).toHaveBeenCalledWith('Favorite store'));
  expect((await simulator.takeRequests()).filter(({ path }) => path === '/api/v1/authn')).toHaveLength(1);
});

test('a sign-in for a thermostat goes on as one from the menu, once the menu has asked for that', async () => {
  const store = makeStore();
  const { rerender } = await open(store, { isFromDealerSelection: true });
  // Changes the params between a request and its answer. The store is the same in both renders, so
  // nothing but the params differs, and the sign-in must go by the new ones when it ends.
  simulator.beforeNextAnswer(() => rerender(app(store, { isFromDealerSelection: false })));
  await submit('DWhitfield7');
  await waitFor(() => expect(finishAt).toHaveBeenCalledWith('Favorite store'));
});

// The last column counts how often the screens beneath are closed. Names are compared without
// regard to case: the session belongs to 'dwhitfield7' and 'DWhitfield7' still counts as the same
// user.
test.each([
  ['the same user', 'DWhitfield7', {}, 0],
  ['the same user, which fails after the password', 'DWhitfield7', { faults: [{ path: '/token' }] }, 0],
  ['another user', 'AFarrow5', {}, 1],
  ['another user, who is turned away', 'KLindqvist4', {}, 1],
])('what stands open beneath a sign-in by %s', async (_, username, switches, closings) => {
  const store = makeStore();
  await auth.login('dwhitfield7', password);
  // Cleared after the preparing login, so that the count covers just the sign-in made through the
  // form.
  jest.mocked(startOverAtSignIn).mockClear();
  await simulator.set(switches);
  await open(store);
  await submit(username);
  // Waits for either ending, a finished sign-in or a dialog with its OK button. lastCall is an
  // array and so truthy even for a call without arguments.
  await waitFor(() => expect(jest.mocked(finishAt).mock.lastCall ?? screen.queryByText('OK')).toBeTruthy());
  expect(startOverAtSignIn).toHaveBeenCalledTimes(closings);
});

describe('a remembered fingerprint', () => {
  // Leaves a valid session, a remembered name and a stored consent to biometrics before the screen
  // opens. The name and the consent differ in case and still have to be matched.
  const openRemembered = async (params?: RouteParams['Sign In']) => {
    const store = makeStore();
    await auth.login('dwhitfield7', password);
    store.dispatch(setUsername('DWhitfield7'));
    store.dispatch(setUserBiometrics({ username: 'dwhitfield7', status: true }));
    await open(store, params);
  };

  test('opens home', async () => {
    await openRemembered();
    // Matches a call without any argument, unlike the 'Favorite store' of a sign-in by password.
    await waitFor(() => expect(finishAt).toHaveBeenCalledWith());
  });

  // The second row has no thermostat flag, so there the screen beneath alone has to keep the app
  // from going home.
  test.each([
    ['a thermostat set-up', ThermostatRoutes.DealerSelection, true],
    ['a search whose session was refused', LiteratureDocsTipsRoutes.Literature, false],
  ])('leaves %s where it is', async (_, beneath, isFromDealerSelection) => {
    mockBeneath = beneath;
    await openRemembered({ isFromDealerSelection });
    // Waiting for the prompt comes first: before it, finishAt would be uncalled anyway and the
    // last check would prove nothing.
    await waitFor(() => expect(bench.left('Prompts')).toHaveLength(1));
    expect(screen.getByLabelText('Enable Face ID')).toBeChecked();
    expect(finishAt).not.toHaveBeenCalled();
  });

  test('tells when Face ID is forbidden, and unticks both boxes', async () => {
    bench.set('biometrics', 'blocked');
    await open();
    await fireEvent.press(await screen.findByLabelText('Enable Face ID'));
    expect(await screen.findByText('Face ID Disabled')).toBeTruthy();
    // The dialog lies over the form by now, so the query has to include elements hidden from
    // accessibility.
    expect(screen.getByLabelText('Remember Me', { includeHiddenElements: true })).not.toBeChecked();
  });
});
