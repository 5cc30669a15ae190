/** The thermostat's screens in the app's own stack, for tests that run `withThermostats`. */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { RootStack } from '@/app/navigation/RootStack';
import { makeStore } from '@/app/store/makeStore';
import { navigate, navigationRef } from '@/core/navigation/navigate';
import type { Destination } from '@/core/navigation/routes';
import { BleProvider } from '@/thermostat/link/BleProvider';
import { KeepAliveErrorModal } from '@/thermostat/link/KeepAliveErrorModal';
import { useLeaveThermostat } from '@/thermostat/setup/useLeaveThermostat';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { Text } from '@/ui/Text';
import type { ThermostatName } from '../simulator/devices/thermostats';
import { connect } from './thermostats';

// Skips the screens of a first start. Jest lifts these mocks above the imports, so RootStack
// already gets them.
jest.mock('@/app/navigation/initialRoute', () => ({ initialRoute: () => 'Home' }));
jest.mock('@/app/navigation/screenGroups', () => {
  // Required in here, because the lifted factory can't use the file's own imports.
  const { stackScreen } = jest.requireActual('@/core/navigation/mainStack');
  const { ThermostatStackScreens } = jest.requireActual('@/thermostat/setup/screens');
  // Places that the thermostat's screens can lead to. They need a route for navigation to succeed,
  // but show nothing.
  const plain = ['Home', 'Sign In', 'CartDetails'].map((name) => stackScreen(name, () => () => null, {}));
  return { screenGroups: [() => plain, ThermostatStackScreens] };
});

/** Stands for the app's menu. */
function Menu() {
  // The question whether to leave appears in the dialogs, so they have to be rendered beside the
  // entry that asks it.
  const thermostat = useLeaveThermostat();
  return (
    <>
      <Text onPress={() => thermostat.ask()}>Menu</Text>
      {thermostat.dialogs}
    </>
  );
}

/**
 * Attaches navigationRef to this container, which navigate depends on: call this before
 * connectAndOpen.
 */
export const showScreens = () =>
  render(
    <Provider store={makeStore()}>
      <BleProvider>
        <DialogLayer>
          <NavigationContainer ref={navigationRef}>
            <RootStack navigation={{} as never} />
            <KeepAliveErrorModal />
            <Menu />
          </NavigationContainer>
        </DialogLayer>
      </BleProvider>
    </Provider>,
  );

/** Long enough for the dozen commands of any one step. */
export const answers = () => act(() => jest.advanceTimersByTimeAsync(3000));

/**
 * Needs the fake clock of withThermostats. The connection comes first, so that the screen finds a
 * thermostat when it opens; the last wait lets its opening commands be answered.
 */
export async function connectAndOpen(name: ThermostatName, ...destination: Destination) {
  await act(() => connect(name));
  await act(() => navigate(...destination));
  await answers();
}

/** Taps each text in turn, and lets the thermostat answer. */
export async function tap(...texts: string[]) {
  for (const text of texts) {
    // The topmost screen's match is the last one. Nothing is waited for here: a text that isn't
    // there yet throws at once.
    const target = screen.getAllByText(text).at(-1);
    await act(async () => void (target && fireEvent.press(target)));
    // Moves the clock three seconds for each text, so two taps take six; count that in where a
    // test depends on time.
    await answers();
  }
}
