/*
 * Runs the overlays against a real store with faked timers and navigation. The tests change the
 * store or the server's answer, let time pass and look at which texts are on screen. Each call of
 * show makes a new store, so store state doesn't leak from one test into the next.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { goHome, useCurrentRoute } from '@/core/navigation/navigate';
import { setIsConnectedToNetwork } from '@/core/store/networkSlice';
import { bench } from '@/platform/bench.web';
import { setRefreshTokenExpire, setUserDetails, type UserDetails } from '@/server/user/userSlice';
import { KeepAliveErrorModal } from '@/thermostat/link/KeepAliveErrorModal';
import { setShowKeepAliveErrorModal, setThermostatSerialNumber } from '@/thermostat/thermostatSlice';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { makeStore } from '../store/makeStore';
import { ForceAppUpdateModal } from './ForceAppUpdateModal';
import { OfflineModal } from './OfflineModal';
import { OfflineToast } from './OfflineToast';
import { SessionEnd } from './SessionEnd';

// Without a factory, Jest turns the module's functions into mocks that return undefined, so a test
// has to set the current route itself.
jest.mock('@/core/navigation/navigate');
jest.useFakeTimers();

async function show(...overlays: (() => React.ReactNode)[]) {
  const store = makeStore();
  await render(
    <Provider store={store}>
      <DialogLayer>
        {overlays.map((Overlay) => (
          <Overlay key={Overlay.name} />
        ))}
      </DialogLayer>
    </Provider>,
  );
  return store;
}

/**
 * Hidden elements count too, so a false result means that the text is not rendered at all, not
 * merely covered by a dialog.
 */
const isShown = (text: string) => screen.queryByText(text, { includeHiddenElements: true }) !== null;
const tap = (text: string) => fireEvent.press(screen.getByText(text));
/**
 * The async variant also lets promises settle between timers, which the overlays' server calls
 * need.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/** Starts the app's check with this answer, and waits for its end. */
async function checkVersion(body: string, status = 200) {
  // The body is parsed only when json is called, so "<html>" fails while it is being read, as it
  // would with a real response.
  const answer = { ok: status === 200, status, json: async () => JSON.parse(body) };
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(answer as Response);
  await show(ForceAppUpdateModal);
  // No time passes here; this only lets the pending promises of the check finish.
  await pass(0);
}

test('each loss of the network is told once, and the bar stays until it is back', async () => {
  const store = await show(OfflineModal, OfflineToast);
  const connect = (isConnected: boolean) => act(() => store.dispatch(setIsConnectedToNetwork(isConnected)));
  const shown = () => [isShown('No Internet Connection'), isShown('Kelvo app is offline.')];

  expect(shown()).toEqual([false, false]);
  await connect(false);
  expect(shown()).toEqual([true, true]);
  // OK puts away the dialog alone. Only the return of the network resets it, which is why the
  // second loss shows both again.
  await tap('OK');
  expect(shown()).toEqual([false, true]);
  await connect(true);
  expect(shown()).toEqual([false, false]);
  await connect(false);
  expect(shown()).toEqual([true, true]);
});

test('a user whose session runs out while the app is open is forgotten within a minute', async () => {
  const store = await show(SessionEnd);
  // The date is in seconds, 90 from now. SessionEnd looks once a minute: at 60 seconds 30 are
  // still left, and at 120 the date has passed, so the user is forgotten at the second look.
  const end = Date.now() / 1000 + 90;
  await act(() => {
    store.dispatch(setUserDetails({ userId: 'DWHITFIELD7' } as UserDetails));
    store.dispatch(setRefreshTokenExpire(end));
  });
  await pass(60_000);
  expect(store.getState().user.userDetails).not.toBeNull();
  await pass(60_000);
  expect(store.getState().user.userDetails).toBeNull();
});

// The first case carries a version that would block the app, so it passes only if the failed
// status keeps the body from being used.
test.each([
  ['a failure', '{"forceUpdateVersion":{"minRequiredVersion":"99.0.0"}}', 500],
  ['a web page', '<html>', 200],
  ['nothing', 'null', 200],
  ['no version', '{"forceUpdateVersion":{}}', 200],
])('%s in place of the lowest version stops nobody', async (_, body, status) => {
  await checkVersion(body, status);
  expect(isShown('New version available')).toBe(false);
});

describe('a thermostat that no longer answers', () => {
  // The route is set before rendering, because the dialog reads it to decide whether it may show.
  async function lose(route: string) {
    jest.mocked(useCurrentRoute).mockReturnValue(route as never);
    const store = await show(KeepAliveErrorModal);
    await act(() => {
      store.dispatch(setThermostatSerialNumber('12345'));
      store.dispatch(setShowKeepAliveErrorModal(true));
    });
    return store;
  }

  test('leads home and can be found again', async () => {
    const store = await lose('Testing');
    await tap('Close');
    expect(store.getState().thermostat).toMatchObject({ showKeepAliveErrorModal: false, thermostatSerialNumber: '' });
    expect(goHome).toHaveBeenCalled();
  });

  // The flag is set here as well; only the route keeps the dialog away.
  test('does not disturb the dealer link, which needs only its serial number', async () => {
    await lose('Dealer Selection');
    expect(isShown('Close')).toBe(false);
  });
});

// The alert outlives its test, so it comes last.
test('an app below the lowest version stays blocked until it is updated', async () => {
  const title = 'New version available';
  await checkVersion('{"forceUpdateVersion":{"minRequiredVersion":"99.0.0"}}');
  // The alert is not dismissable, so neither the back button nor a press beside it may close it.
  await act(() => bench.run('back'));
  await fireEvent.press(screen.getByTestId('backdrop'));
  expect(isShown(title)).toBe(true);

  await tap('Update Now');
  expect(isShown(title)).toBe(false);
  expect(bench.left('Opened addresses')[0]?.title).toContain('id0000000001');
  // Pressing the button closes the alert and opens the store, and the same press starts the 500
  // millisecond timer that brings the alert back.
  await pass(500);
  expect(isShown(title)).toBe(true);
});
