/*
 * Runs the success screen against a real store and checks when the checklist appears after Done
 * and what each way out of it leaves behind. `finish` renders the screen with a given deferment
 * and presses Done; the tests then look at the checklist, the navigation mock and the store.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { DateTime } from 'luxon';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { setNfcDeferment } from '../board/nfcDefermentSlice';
import { SuccessScreen } from './SuccessScreen';

jest.mock('../board/useUnitTitle');

/**
 * Shared by all tests, so `finish` clears its calls first; otherwise the counts would add up from
 * one case to the next.
 */
const navigate = jest.fn();

async function finish(deferment: string | null) {
  navigate.mockClear();
  const store = makeStore();
  store.dispatch(setNfcDeferment(deferment));
  await render(
    <Provider store={store}>
      <DialogLayer>
        <SuccessScreen navigation={{ navigate } as never} route={{} as never} />
      </DialogLayer>
    </Provider>,
  );
  await fireEvent.press(screen.getByText('Done'));
  // A function and not a value, so that a test reads the store at the moment it asks, after
  // further presses.
  return () => store.getState().nfcSuccessModalDeferment.nfcDeferment;
}

/**
 * A negative number gives a moment in the future: `ago(-61)` is 61 minutes from now.
 */
const ago = (minutes: number) => DateTime.now().minus({ minutes }).toISO();

// The limit is 60 minutes, and the cases at 59 and 61 lie on both sides of it with a minute to
// spare for the time the tests take to run.
test.each([
  ['never', null, true],
  ['at a moment that can’t be read', 'yesterday', true],
  ['59 minutes ago', ago(59), false],
  ['61 minutes ago', ago(61), true],
  ['by a clock that was set back since', ago(-61), true],
])('the checklist was put off %s', async (_, deferment, isShown) => {
  await finish(deferment);
  // Okay is the checklist's own button, so it tells whether the checklist is open. Shown, it holds
  // back the navigation; not shown, Done has navigated once.
  expect(screen.queryAllByText('Okay')).toHaveLength(isShown ? 1 : 0);
  expect(navigate).toHaveBeenCalledTimes(isShown ? 0 : 1);
});

test('only Okay puts the checklist off; every way out leads to the menu', async () => {
  const deferment = await finish(null);
  await fireEvent.press(screen.getByText('Defer notification for one hour.'));
  await fireEvent.press(screen.getByTestId('backdrop'));
  expect(navigate).toHaveBeenCalledWith('NFC Connect Menu');
  expect(deferment()).toBeNull();

  // The navigation is a mock, so the screen is still there and Done works again. The tick from
  // before is still set, as the checklist was only hidden.
  await fireEvent.press(screen.getByText('Done'));
  await fireEvent.press(screen.getByText('Okay'));
  // A precision of -1 allows a difference of less than 5 seconds from now.
  expect(DateTime.fromISO(deferment() ?? '').diffNow('seconds').seconds).toBeCloseTo(0, -1);
});
