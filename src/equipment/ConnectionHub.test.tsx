/*
 * Renders the hub with a real store and dialog layer, and checks which tiles lead on for whom.
 * Sign-in, the phone's Bluetooth check and the feature switches are mocked, so each case sets just
 * the condition it is about. Navigation is a bare `navigate` mock, and the outcome is read from
 * its calls or from what stands on the screen.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { bluetoothLocationAccessCheck } from '@/core/access/accessChecks';
import { isFeatureIncluded } from '@/core/configuration/features';
import { useAuth } from '@/server/signIn/useAuth';
import { setUserDetails, type UserDetails } from '@/server/user/userSlice';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { ConnectionHub } from './ConnectionHub';

jest.mock('@/core/configuration/features', () => ({
  ...jest.requireActual('@/core/configuration/features'),
  isFeatureIncluded: jest.fn(() => true),
}));
jest.mock('@/server/signIn/useAuth');
jest.mock('@/core/access/accessChecks');

const navigate = jest.fn();

/**
 * No `userStatus` means a guest: `isloggedIn` then answers false. Mocks must be set before this
 * call, because the first render already reads them.
 */
async function show(userStatus?: string) {
  jest.mocked(useAuth).mockReturnValue({ isloggedIn: () => userStatus !== undefined } as never);
  const store = makeStore();
  store.dispatch(setUserDetails({ userStatus } as UserDetails));
  await render(
    <Provider store={store}>
      <DialogLayer>
        <ConnectionHub navigation={{ navigate } as never} route={{} as never} />
      </DialogLayer>
    </Provider>,
  );
}

beforeEach(() => {
  jest.clearAllMocks();
  // `clearAllMocks` forgets calls but keeps return values, so the `false` of the last test would
  // otherwise leak into others.
  jest.mocked(isFeatureIncluded).mockReturnValue(true);
  jest.mocked(bluetoothLocationAccessCheck).mockResolvedValue({ status: true });
});

test.each([
  ['a guest', undefined, false],
  ['a user whose account is pending', 'Pending', false],
  ['an active user', 'Active', true],
])('units over Bluetooth are for approved accounts: %s', async (_, userStatus, mayOpen) => {
  await show(userStatus);
  await fireEvent.press(screen.getByTestId('Furnace / AC / HP'));
  if (mayOpen) await waitFor(() => expect(navigate).toHaveBeenCalledWith('Bluetooth Pair To Equipment'));
  else {
    expect(screen.getByTestId('signIn')).toBeOnTheScreen();
    // The account is checked before the phone, so a guest isn't bothered with Bluetooth questions.
    expect(bluetoothLocationAccessCheck).not.toHaveBeenCalled();
    await fireEvent.press(screen.getByText('Go Back'));
    // The tiles are hidden while sign-in is asked for. Closing it must bring them back.
    expect(screen.getByTestId('Furnace')).toBeOnTheScreen();
  }
});

test('a guest may set up a thermostat, once the phone allows it', async () => {
  // Just the first press is refused. The second one gets the `status: true` from `beforeEach`.
  jest.mocked(bluetoothLocationAccessCheck).mockResolvedValueOnce({ status: false, title: 'Bluetooth Disabled' });
  await show();
  await fireEvent.press(screen.getByTestId('Smart Thermostat'));
  expect(await screen.findByText('Bluetooth Disabled')).toBeOnTheScreen();
  expect(navigate).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByText('OK'));
  await fireEvent.press(screen.getByTestId('Smart Thermostat'));
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('Bluetooth Thermostat'));
});

test('a build without equipment features offers none', async () => {
  jest.mocked(isFeatureIncluded).mockReturnValue(false);
  await show();
  expect(screen.getByText('Outdoor and Indoor Units')).toBeOnTheScreen();
  // The tiles are the screen's buttons here. The heading of the units stays without them, while
  // the thermostat's heading goes with its tile.
  expect(screen.queryAllByRole('button')).toHaveLength(0);
  expect(screen.queryByText('Thermostat')).toBeNull();
});
