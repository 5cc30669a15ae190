/*
 * Runs the code screen against a real store and a faked `fetch`, with a clock that the tests move
 * by hand. `tap` decides what the server answers and then presses a button, `closeAlert` clears
 * the message that follows, and `pass` lets time go by. The tests cover the wait between mails and
 * what becomes of the typed code after an error.
 */
import { HeaderHeightContext } from '@react-navigation/elements';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { type AccountDetails, setAccountDetails } from '@/server/rest/pendingSignUp';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { EmailVerification } from './EmailVerification';

const navigation = { isFocused: () => true, navigate: jest.fn() };
/**
 * Only the two fields that the screen reads, hence the cast.
 */
const account = { username: 'joberg', emailAddress: 'jo@example.com' } as AccountDetails;

/** What the server answers next: a status, or nothing at all. */
let status: number | undefined;

beforeEach(async () => {
  // These three stay real so that promises and the faked `fetch` can settle without the clock
  // being moved.
  jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'nextTick', 'setImmediate'] });
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    // A rejected `fetch` stands for a server that can't be reached, unlike a 400, which is an
    // answer.
    if (!status) throw new TypeError('Network request failed');
    return new Response('{}', { status, headers: { 'content-type': 'application/json' } });
  });
  const store = makeStore();
  // The account has to be in the store before the first render, because the screen takes address
  // and user name from there.
  store.dispatch(setAccountDetails(account));
  await render(
    <Provider store={store}>
      <DialogLayer>
        <HeaderHeightContext.Provider value={64}>
          <EmailVerification navigation={navigation as never} route={{} as never} />
        </HeaderHeightContext.Provider>
      </DialogLayer>
    </Provider>,
  );
});
afterEach(() => jest.useRealTimers());

/**
 * Lets the queries find the screen's elements also while an alert lies over them.
 */
const hidden = { includeHiddenElements: true };
const canResend = () => !screen.getByTestId('sendBtn', hidden).props.accessibilityState.disabled;
const code = () => screen.getByTestId('codeText', hidden).props.value;
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
async function tap(testID: string, answer?: number) {
  // Set before the press, since `fetch` reads it when it is called. Without `answer` the request
  // fails as if offline.
  status = answer;
  await fireEvent.press(screen.getByTestId(testID, hidden));
}
async function closeAlert() {
  await fireEvent.press(screen.getByText('OK'));
  await pass(100); // the store tells its changes in batches
}

test('another code can be asked for after the wait, which each mail begins anew', async () => {
  // 179 s and 1 s make up the full wait of 180 s.
  await pass(179_000);
  expect(canResend()).toBe(false);
  await pass(1000);
  expect(canResend()).toBe(true);

  await tap('sendBtn');
  await screen.findByText('The system is down temporarily. Please try again later.');
  await closeAlert();
  expect(canResend()).toBe(true);

  await tap('sendBtn', 200);
  await screen.findByText('Verification code has been sent to jo@example.com');
  await closeAlert();
  // Less than the full wait on purpose: `closeAlert` has already used 100 ms of it. 178.1 s is
  // still too early, 180.1 s is past the end.
  await pass(178_000);
  expect(canResend()).toBe(false);
  await pass(2000);
  expect(canResend()).toBe(true);
});

test('a wrong code is deleted, but one that nobody could check stays', async () => {
  await fireEvent.changeText(screen.getByTestId('codeText'), '123456');
  await tap('unSelectBtn');
  await screen.findByText('The system is down temporarily. Please try again later.');
  expect(code()).toBe('123456');
  expect(canResend()).toBe(false);
  await closeAlert();

  await tap('unSelectBtn', 400);
  await screen.findByText('Please enter a valid code.');
  // The refused code opens the resend button at once, long before the 180 s are over.
  expect([code(), canResend()]).toEqual(['', true]);
  expect(navigation.navigate).not.toHaveBeenCalled();
});
