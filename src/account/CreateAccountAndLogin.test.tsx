/*
 * Tests the end of the sign-up against a real store, with fetch, the sign-in and the navigation
 * helpers replaced. signUp opens the screen with one pending account and one kind of answer, and
 * each test then checks where the user is led, whether login was called and whether the account
 * data are still pending. The screen's module remembers the outcome of the last creation across
 * tests, so their order matters.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { currentRoute, finishAt, navigate } from '@/core/navigation/navigate';
import { type AccountDetails, setAccountDetails } from '@/server/rest/pendingSignUp';
import { useAuth } from '@/server/signIn/useAuth';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { CreateAccountAndLogin } from './CreateAccountAndLogin';

// Only the functions that move or locate the user are replaced. The rest of the module stays real,
// such as signUpSteps, which the screen needs to tell whether the user is still within the
// sign-up.
jest.mock('@/core/navigation/navigate', () => ({
  ...jest.requireActual('@/core/navigation/navigate'),
  currentRoute: jest.fn(),
  finishAt: jest.fn(),
  navigate: jest.fn(),
}));
jest.mock('@/server/signIn/useAuth');
// Timers are faked, but microtasks, nextTick and setImmediate stay real, so that promises can
// settle without the clock being moved by hand.
jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'nextTick', 'setImmediate'] });

const login = jest.fn();
const logout = jest.fn();
jest.mocked(useAuth).mockReturnValue({ login, logout } as never);

/**
 * The capitals in the name are deliberate input: the screen signs in with 'joberg', while the
 * password must arrive unchanged.
 */
const account = { username: 'JoBerg', password: 'Warm-House-7' } as AccountDetails;
const settled = () => act(() => jest.advanceTimersByTimeAsync(100));

/** Opens the screen; the server answers with the status, or not at all. `leaveAfter` names the step that is too long. */
async function signUp({ status, leaveAfter }: { status?: number; leaveAfter?: 'creation' | 'sign-in' }) {
  // Stands for the focus of the screen. The mocks below set it to false in the middle of a
  // request, just as if the user had left while waiting.
  let isOpen = true;
  const navigation = { isFocused: () => isOpen, navigate: jest.fn() };
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    if (leaveAfter === 'creation') isOpen = false;
    // Without a status the request fails as fetch does when there is no network: it rejects with a
    // TypeError and gives no response.
    if (!status) throw new TypeError('Network request failed');
    return new Response('{}', { status, headers: { 'content-type': 'application/json' } });
  });
  if (leaveAfter === 'sign-in') {
    login.mockImplementationOnce(async () => {
      isOpen = false;
      return { route: 'Home' };
    });
  }
  // Each call gets a new store with the account pending again. The outcome remembered in the
  // screen's module isn't reset, which is how two calls in one test play a first and a second try.
  const store = makeStore();
  store.dispatch(setAccountDetails(account));
  await render(
    <Provider store={store}>
      <DialogLayer>
        <CreateAccountAndLogin navigation={navigation as never} route={{} as never} />
      </DialogLayer>
    </Provider>,
  );
  await settled();
  return { navigation, pending: () => store.getState().account.accountDetails };
}

// Clears the recorded calls but keeps implementations. The value returned by useAuth is set just
// once, at the top, and would be lost with resetAllMocks.
beforeEach(() => jest.clearAllMocks());

test('the new user is signed in, and the password is kept nowhere', async () => {
  login.mockResolvedValueOnce({ route: 'Favorite store' });
  const { pending } = await signUp({ status: 201 });
  expect(login).toHaveBeenCalledWith('joberg', 'Warm-House-7');
  expect(finishAt).toHaveBeenCalledWith('Favorite store');
  expect(pending()).toBeNull();
});

// 409 has to run first. It follows a creation that succeeded, so the taken name counts as refused.
// After the lost answer of the other case the same 409 would be doubtful, and the screen would try
// to sign in.
test.each([409, undefined])('an account that could not be made (%s) leads back to the company', async (status) => {
  const { navigation, pending } = await signUp({ status });
  expect(navigation.navigate).toHaveBeenCalledWith('Create Account Company Info');
  expect(screen.getByText('Something went wrong')).toBeTruthy();
  await fireEvent.press(screen.getByText('OK'));
  expect(pending()).toEqual(account);
  expect(login).not.toHaveBeenCalled();
});

// The first call leaves 'unanswered' behind, which turns the 409 of the second into 'doubtful'.
// The sign-in with the typed password then succeeds, which proves the account to be the user's
// own, and the pending data are dropped.
test('when only the answer was lost, the next try finds the account made', async () => {
  await signUp({ status: undefined });
  await fireEvent.press(screen.getByText('OK'));
  login.mockResolvedValueOnce({ route: 'Home' });
  const { pending } = await signUp({ status: 409 });
  expect(finishAt).toHaveBeenCalledWith('Home');
  expect(pending()).toBeNull();
});

test.each([
  ['is refused', { refusal: 'E0000004' }],
  ['gets no answer', {}],
])('a name that is taken after a lost answer is not ours while the sign-in %s', async (_, cause) => {
  // Sets up the doubt: without a lost answer before it, the 409 below would be refused with no
  // sign-in at all.
  await signUp({ status: undefined });
  await fireEvent.press(screen.getByText('OK'));
  login.mockRejectedValueOnce(new Error('UnknownError', { cause }));
  const { navigation, pending } = await signUp({ status: 409 });
  expect(navigation.navigate).toHaveBeenCalledWith('Create Account Company Info');
  await fireEvent.press(screen.getByText('OK'));
  expect([pending(), jest.mocked(finishAt).mock.calls]).toEqual([account, []]);
});

test('whoever goes back and begins again meanwhile has one account made', async () => {
  // Takes the resolver of the pending response, so the test decides when the server answers, here
  // after the second visit has begun.
  let answer = (_: Response) => {};
  const request = jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise((answered) => (answer = answered)));
  const store = makeStore();
  store.dispatch(setAccountDetails(account));
  const open = async (isFocused: () => boolean) => {
    await render(
      <Provider store={store}>
        <CreateAccountAndLogin navigation={{ isFocused } as never} route={{} as never} />
      </Provider>,
    );
    await settled();
  };
  login.mockResolvedValueOnce({ route: 'Home' });
  let isFirstOpen = true;
  await open(() => isFirstOpen);
  expect(request).toHaveBeenCalledTimes(1);
  isFirstOpen = false;
  // The second visit waits for the creation begun by the first. When that ends, the account is no
  // longer pending, so no second request goes out, but the details read at the start still serve
  // to sign in.
  await open(() => true);
  answer(new Response('{}', { status: 201, headers: { 'content-type': 'application/json' } }));
  await settled();
  expect(request).toHaveBeenCalledTimes(1);
  expect(login.mock.calls).toEqual([['joberg', 'Warm-House-7']]);
  expect(finishAt).toHaveBeenCalledWith('Home');
});

test('when only the sign-in fails, the user can sign in by hand', async () => {
  login.mockRejectedValueOnce(new Error('UnknownError'));
  await signUp({ status: 201 });
  // The whole list of calls is compared, so a further finishAt to any other route would fail the
  // test.
  expect(jest.mocked(finishAt).mock.calls).toEqual([['Welcome']]);
  expect(jest.mocked(navigate).mock.lastCall?.[0]).toBe('Sign In');
  expect(screen.getByText('Your account is being reviewed')).toBeTruthy();
});

test.each(['creation', 'sign-in'] as const)(
  'whoever cancels during the %s is neither moved nor signed in',
  async (leaveAfter) => {
    const { navigation } = await signUp({ status: 201, leaveAfter });
    // Leaving during the creation means login is never reached, so there is nothing to undo.
    // Leaving during the sign-in comes too late to prevent it, hence one login and one logout.
    expect(login).toHaveBeenCalledTimes(leaveAfter === 'creation' ? 0 : 1);
    expect(logout).toHaveBeenCalledTimes(leaveAfter === 'creation' ? 0 : 1);
    expect([navigation.navigate, finishAt, navigate].flatMap((way) => jest.mocked(way).mock.calls)).toEqual([]);
  },
);

test('whoever went back a step is led to the sign-in once the account exists', async () => {
  // The screen has lost the focus, but the user is still on an earlier step, which has no purpose
  // once the account exists. In the test before, currentRoute gives undefined, so nobody is moved.
  jest.mocked(currentRoute).mockReturnValue('Email Verification');
  await signUp({ status: 201, leaveAfter: 'creation' });
  expect(jest.mocked(navigate).mock.lastCall?.[0]).toBe('Sign In');
});
