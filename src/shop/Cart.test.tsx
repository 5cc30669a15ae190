/*
 * Presses the empty cart's button while a thermostat is connected, and checks that a question
 * comes up before the app moves on.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { navigate } from '@/core/navigation/navigate';
import { setConnectedPeripheral } from '@/thermostat/thermostatSlice';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { CartDetails } from './Cart';

jest.mock('@/core/navigation/navigate');
jest.useFakeTimers();

test('the way to the shop leaves no thermostat connected behind it', async () => {
  const store = makeStore();
  store.dispatch(setConnectedPeripheral({ id: '1', name: 'Thermostat' }));
  await render(
    <Provider store={store}>
      <DialogLayer>
        <CartDetails />
      </DialogLayer>
    </Provider>,
  );

  await fireEvent.press(screen.getByText('Shop Items'));
  expect(screen.getByText('Yes, I want to Disconnect')).toBeOnTheScreen();
  // The question alone doesn't prove enough: the navigation must still be waiting for the user's
  // answer when it shows.
  expect(navigate).not.toHaveBeenCalled();
});
