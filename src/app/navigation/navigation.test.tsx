/*
 * Runs the real navigation, drawer and dialogs on a real store, with plain screens in place of the
 * app's own. Each test opens the app with a restored user, moves by taps, by the back key or by
 * calls from outside, and then compares the open screens and the drawer's state. What the app
 * reports to outside services is read back from the bench. Timers are fake, so moves that take a
 * frame or more need the clock pushed on by hand.
 */
import type { NavigationState } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Button } from 'react-native';
import { Provider } from 'react-redux';
import type { ScreenGroup, ScreenProps } from '@/core/navigation/mainStack';
import { finishAt, navigate, navigationRef } from '@/core/navigation/navigate';
import { bench } from '@/platform/bench.web';
import { auth } from '@/server/signIn/useAuth';
import { initialState, type UserDetails } from '@/server/user/userSlice';
import { sendWhenFree } from '@/thermostat/link/sendWhenFree';
import { setConnectedPeripheral } from '@/thermostat/thermostatSlice';
import { DialogLayer, isDialogOpen, openDialog } from '@/ui/dialogs/DialogLayer';
import { makeStore } from '../store/makeStore';
import { restoreState } from '../store/rootReducer';
import { Navigation } from './Navigation';

// The mocked call returns undefined at once, so a disconnect succeeds unless a test says
// otherwise.
jest.mock('@/thermostat/link/sendWhenFree');
jest.useFakeTimers();

// Every route with one plain screen, so that only the frame is on trial.
const MockScreen = ({ navigation, route }: ScreenProps) => (
  <Button title={`${route.name} to a page`} onPress={() => navigation.navigate('Web View', { url: route.name })} />
);
function Failing(): never {
  throw new Error('This cannot be drawn');
}
/**
 * The title fails as a component and the left button as an element inside a function, so both ways
 * of filling a header are tried.
 */
const mockFailingHeader = { headerTitle: Failing, headerLeft: () => <Failing /> };
// Jest lifts this call above the imports, so the factory fetches modules by itself and may name
// outer variables only if they begin with `mock`. `MockScreen` and the failing header are read
// later, when the stack is drawn and they exist.
jest.mock('./screenGroups', () => ({
  screenGroups: [
    ({ navigation }: ScreenGroup) => {
      const { stackScreen } = jest.requireActual('@/core/navigation/mainStack');
      const { screenOptions } = jest.requireActual('@/core/navigation/screenOptions');
      const names: string[] = Object.values(jest.requireActual('@/core/navigation/routes').AllRoutes);
      const options = (name: string) => ({
        ...screenOptions(navigation),
        ...(name === 'Drawing' && mockFailingHeader),
      });
      return names.map((name) => stackScreen(name, () => MockScreen, options(name)));
    },
  ],
}));

const dana = { userId: 'DANA', userStatus: 'Active', firstName: 'Dana', lastname: 'Whitfield' } as UserDetails;
/**
 * The payload of a token, in base64 without its padding, as in a JWT. It becomes the middle one of
 * the three parts of `idToken`.
 */
const claims = btoa('{"idm_user_companies":[{"companyType":{"code":"DCR"}}]}').replaceAll('=', '');

/**
 * Starts the app as a signed-in, onboarded user with a minute of session left. Fields in `user`
 * are laid on last and win: `refreshTokenExpire: 0` turns the same person into a guest.
 */
async function openApp(user: Partial<typeof initialState> = {}) {
  const store = makeStore();
  const session = { userDetails: dana, refreshTokenExpire: Date.now() / 1000 + 60, idToken: `head.${claims}.end` };
  store.dispatch(restoreState({ user: { ...initialState, onboarded: true, ...session, ...user } }));
  await render(
    <Provider store={store}>
      <DialogLayer>
        <Navigation />
      </DialogLayer>
    </Provider>,
  );
  // Drops what the start itself reported, so the lists hold just what the test causes.
  bench.clearLeft();
  return store;
}

/**
 * The root state is the drawer's. Its first route holds the stack, whose state is nested one level
 * down.
 */
const drawer = () => navigationRef.getRootState() as NavigationState;
/**
 * A screen without parameters is listed as its bare name, one with them as a pair: `['Home', ['Web
 * View', { url: 'Home' }]]`.
 */
const openScreens = () => drawer().routes[0]?.state?.routes.map(({ name, params }) => (params ? [name, params] : name));
/**
 * The drawer keeps an entry of this type in its history while it is open, as closed is its
 * default.
 */
const isDrawerOpen = () => drawer().history?.some((entry) => (entry as { type?: string }).type === 'drawer');
const tap = (text: string) => fireEvent.press(screen.getByText(text));
/** The drawer takes off its mark as hidden in an animation, which doesn't run here. */
const tapEntry = (text: string) => fireEvent.press(screen.getByText(text, { includeHiddenElements: true }));
/**
 * Gives back whether anything in the app took the key; false means that nothing was left to go
 * back to.
 */
const pressBack = () => act(() => bench.run('back'));
/**
 * The newest report comes first.
 */
const titles = (list: string) => bench.left(list).map(({ title }) => title);

/** The drawer reports each move back a frame later. Moved the other way before that, it would swing for ever. */
const drawerAtRest = () => act(() => jest.advanceTimersByTimeAsync(20));

async function openDrawer() {
  await drawerAtRest();
  // Screens lower in the stack stay drawn and have this button too. The last one belongs to the
  // screen on top.
  await fireEvent.press(screen.getAllByLabelText('headerConfig').at(-1) as never);
  await drawerAtRest();
}

/** Opens the drawer by the header's button and chooses an entry. */
async function choose(entry: string) {
  await openDrawer();
  // Stops here if the header's button did nothing, since the entries can be found even while
  // hidden.
  expect(isDrawerOpen()).toBe(true);
  await tapEntry(entry);
}

test('whoever asks for an open screen gets it back, not a second one', async () => {
  await openApp();
  await tap('Home to a page');
  await act(() => navigate('My jobs'));
  await tap('My jobs to a page');
  // The second tap asks for 'Web View' from 'My jobs', which lies above it. The open one returns
  // with the new address and 'My jobs' closes.
  expect(openScreens()).toEqual(['Home', ['Web View', { url: 'My jobs' }]]);

  await act(() => navigate('My jobs'));
  await act(() => navigate('Web View', { url: 'outside' }));
  expect(openScreens()).toEqual(['Home', ['Web View', { url: 'outside' }]]);
});

test('each choice in the drawer starts from the one home, and going back ends there', async () => {
  await openApp();
  await choose('Literature Lookup');
  await choose('Store Locator');
  // 'Literature Lookup' is gone: the second choice went back to home before it opened its own
  // screen.
  expect([openScreens(), isDrawerOpen()]).toEqual([['Home', 'Store Locator'], false]);
  expect(titles('Screen views')).toEqual(['Store Locator', 'Literature Lookup']);
  expect(titles('Events')).toEqual(['store_locator_clicked', 'literature_lookup_clicked']);

  await pressBack();
  expect(openScreens()).toEqual(['Home']);
  expect(await pressBack()).toBe(false);
});

test('from a screen without a home below it, home takes its place', async () => {
  // The session has ended, so the app starts on 'Welcome' with no home in the stack.
  await openApp({ refreshTokenExpire: 0 });
  expect(openScreens()).toEqual(['Welcome']);
  await choose('My Jobs');
  expect(openScreens()).toEqual(['Home', 'My jobs']);
});

test('whoever has signed in finds home as it was, and nothing behind it', async () => {
  await openApp();
  // The key names this one instance of the screen. If home were made anew it would change, though
  // the names in the stack stayed the same.
  const home = drawer().routes[0]?.state?.routes[0]?.key;
  await act(() => navigate('My jobs'));
  await act(() => navigate('Sign In'));
  await act(() => finishAt());
  expect(openScreens()).toEqual(['Home']);
  expect(drawer().routes[0]?.state?.routes[0]?.key).toBe(home);

  await act(() => navigate('Sign In'));
  // Given a screen, `finishAt` leaves that one alone in the stack, without home beneath it.
  await act(() => finishAt('Favorite store'));
  expect(openScreens()).toEqual(['Favorite store']);
  expect(await pressBack()).toBe(false);
});

test('the entry of the open screen, and the back key, only close the drawer', async () => {
  await openApp();
  await choose('Home');
  expect(isDrawerOpen()).toBe(false);
  await act(() => navigate('Interactive Troubleshooting', { screenData: 'kept' }));
  await openDrawer();
  // The open drawer takes the key first, so the screen beneath keeps its place and its parameters.
  await pressBack();
  expect([openScreens(), isDrawerOpen()]).toEqual([
    ['Home', ['Interactive Troubleshooting', { screenData: 'kept' }]],
    false,
  ]);
  // Choosing the entry of the screen already shown isn't reported as a click.
  expect(titles('Events')).toEqual([]);
});

test('customer systems open for users, with the company type of their token', async () => {
  await openApp();
  await choose('View Customer System Online');
  // 'DCR' comes from the claims packed into the token in `openApp`.
  expect(openScreens()).toEqual(['Home', ['CustomerSearch', { companyType: 'DCR' }]]);
  expect(titles('Events')).toEqual(['view_customer_system_online_clicked']);
});

test.each([
  ['a guest', { refreshTokenExpire: 0 }, 'Login Required', 'Go Back'],
  ['a user in review', { userDetails: { ...dana, userStatus: 'Pending' } }, 'Your account is being reviewed', 'OK'],
])('%s learns over the open drawer why customer systems stay closed', async (_, user, title, leave) => {
  await openApp(user);
  await choose('View Customer System Online');
  expect(screen.getByText(title)).toBeTruthy();
  await tap(leave);
  expect(screen.queryByText(title)).toBeNull();
  // The refusal closes alone; the drawer under it stays open for another choice.
  expect([openScreens(), isDrawerOpen()]).toEqual([['Home'], true]);
});

test('a sign-out can be seen until it has ended, and leaves nothing open but a new home beneath the sign-in', async () => {
  await openApp();
  const home = drawer().routes[0]?.state?.routes[0]?.key;
  // Holds the sign-out open until `resolve` is called, so that the time in between can be looked
  // at.
  const { promise, resolve } = Promise.withResolvers<void>();
  jest.spyOn(auth, 'logout').mockReturnValueOnce(promise);
  await tap('Home to a page');
  await choose('Sign Out');
  expect([screen.queryByRole('progressbar'), isDrawerOpen()]).toEqual([expect.anything(), true]);
  await act(resolve);
  expect(screen.queryByRole('progressbar')).toBeNull();
  await drawerAtRest();
  expect([openScreens(), isDrawerOpen()]).toEqual([['Home', ['Sign In', { isFromDealerSelection: false }]], false]);
  // A different key shows that the old home, with whatever it held of the user, was replaced.
  expect(drawer().routes[0]?.state?.routes[0]?.key).not.toBe(home);
});

test('a drawer that fails says so, and can be closed', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // `UserCard` calls `brands.includes`, which throws on null, so the drawer's boundary draws its
  // failure note instead.
  await openApp({ brands: null as never });
  await openDrawer();
  expect(screen.getByText('Retry', { includeHiddenElements: true })).toBeTruthy();
  await tapEntry('Close');
  expect(isDrawerOpen()).toBe(false);
});

test('a connected thermostat is disconnected before the screen is left', async () => {
  const store = await openApp();
  // A peripheral in the store is all that makes the app ask before it leaves.
  store.dispatch(setConnectedPeripheral({ id: '1', name: 'Thermostat' }));

  await choose('My Jobs');
  await tap('No, I want to Continue');
  // Staying closes the drawer as well as the question.
  expect([openScreens(), isDrawerOpen()]).toEqual([['Home'], false]);

  jest.mocked(sendWhenFree).mockRejectedValueOnce(new Error('timeout'));
  await choose('My Jobs');
  await tap('Yes, I want to Disconnect');
  // After a failed disconnect nothing has moved: the screen is the same and the drawer is still
  // open.
  expect([openScreens(), isDrawerOpen()]).toEqual([['Home'], true]);
  await tap('Try Again');
  // The question returns after a pause of 500 ms. `findByText` pushes the fake clock on while it
  // waits, which `getByText` wouldn't do.
  await screen.findByText('Yes, I want to Disconnect');

  // Looks at the stack in the middle of the disconnect, to prove that the screen changes after it
  // and not before. A mismatch would throw, count as a failed disconnect and so fail the last
  // check too.
  jest.mocked(sendWhenFree).mockImplementationOnce(async () => {
    expect(openScreens()).toEqual(['Home']);
    return { st: 'ok' };
  });
  await tap('Yes, I want to Disconnect');
  expect([openScreens(), isDrawerOpen()]).toEqual([['Home', 'My jobs'], false]);
});

test('a screen that fails leaves the drawer working and leads home', async () => {
  await openApp();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  bench.set('nextScreenFails', true);
  await act(() => navigate('My jobs'));
  // Taken back before the tap, so that home can be drawn again.
  bench.set('nextScreenFails', false);
  // Text is matched whole, so this finds the button of the failure page and not 'Home to a page'.
  await tap('Home');
  expect(openScreens()).toEqual(['Home']);
});

test('a header that fails leaves its screen standing, with a way back', async () => {
  await openApp();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await act(() => navigate('Drawing', {}));
  // The body is still drawn although the title and the left button both threw.
  expect(screen.getByText('Drawing to a page')).toBeTruthy();
  await fireEvent.press(screen.getByLabelText('Go back'));
  await act(() => jest.advanceTimersByTimeAsync(20)); // the arrow acts a frame later
  expect(openScreens()).toEqual(['Home']);
});

test('a dialog that fails is cancelled, and the screen beneath goes on', async () => {
  await openApp();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const onBack = jest.fn();
  await act(() => openDialog({ key: 'failing', content: <Failing />, onBack }));
  // The failing dialog is gone from the layer, and its `onBack` ran exactly once, as if the user
  // had cancelled it.
  expect([isDialogOpen(), onBack.mock.calls.length]).toEqual([false, 1]);
  await tap('Home to a page');
  expect(openScreens()).toEqual(['Home', ['Web View', { url: 'Home' }]]);
});
