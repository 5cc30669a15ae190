/*
 * Types a serial number into the dialog, presses Continue and checks what reaches `onFound`, with
 * `fetch` replaced throughout. The look-up already starts from the typed number, so each test sets
 * the server's behaviour before it shows the dialog. That behaviour lasts until it is set again,
 * which lets a test change it between two attempts.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { ReplacementSerialDialog } from './ReplacementSerialDialog';

jest.mock('@/core/navigation/useAppNavigation');
jest.useFakeTimers();

const ask = jest.spyOn(globalThis, 'fetch');
/**
 * Each call builds a new response, since the body of a response can be read just once.
 */
const answer = (...results: object[]) =>
  ask.mockImplementation(async () => Response.json({ suggestedResults: results }));
const fail = () => ask.mockImplementation(async () => new Response('', { status: 500 }));
const furnace = { model: '473040A10L1A---', discreetNo: ' ' };

const onFound = jest.fn();

/**
 * The `onFound` mock is shared, so earlier calls are cleared first. The returned function unmounts
 * the dialog.
 */
async function show(serial: string) {
  onFound.mockClear();
  const { unmount } = await render(
    <Provider store={makeStore()}>
      <DialogLayer>
        <ReplacementSerialDialog onClose={() => {}} onFound={onFound} />
      </DialogLayer>
    </Provider>,
  );
  await fireEvent.changeText(screen.getByPlaceholderText('Enter Serial Number'), serial);
  await settled();
  return unmount;
}
/**
 * Timers are fake, so time has to be moved by hand. The async variant also lets pending promises
 * run, and `act` applies the state updates they cause.
 */
const settled = () => act(() => jest.advanceTimersByTimeAsync(100));
const proceed = async () => {
  await fireEvent.press(screen.getByText('Continue'));
  await settled();
};

// In the first two cases the server would know a furnace, so the form of the number alone must
// rule it out. In the others the number is well formed and the answer decides.
test.each([
  ['is none', '12345', [furnace]],
  ['has a blank in front', ' 4023A71862', [furnace]],
  ['nobody knows', '4023A71862', []],
  ['belongs to no model', '4023A71862', [{ model: '' }]],
  ['belongs to a unit without a control board', '4023A71862', [{ model: '92KVV424A003' }]],
])('a serial number that %s', async (_, serial, results) => {
  answer(...results);
  await show(serial);
  await proceed();
  expect(screen.getByText('Error: Serial number not found')).toBeOnTheScreen();
  expect(onFound).not.toHaveBeenCalled();
});

test('a serial number in small letters goes into the new board in capitals', async () => {
  answer(furnace);
  await show('4023a71862');
  await proceed();
  expect(onFound).toHaveBeenCalledWith(expect.objectContaining({ serial: '4023A71862' }));
});

test('after a failed look-up Continue asks again', async () => {
  fail();
  await show('4023A71862');
  await proceed();
  expect(screen.getByTestId('alert')).toBeOnTheScreen();
  await fireEvent.press(screen.getByText('OK'));

  // The number is not typed again, so a failed look-up must not be kept as its result.
  answer(furnace);
  await proceed();
  expect(onFound).toHaveBeenCalledWith(expect.objectContaining({ serial: '4023A71862', model: furnace.model }));
});

test('a look-up whose connection broke is asked again, too', async () => {
  // Here `fetch` itself rejects, unlike a reply with status 500. The alert is there without
  // Continue having been pressed.
  ask.mockRejectedValue(new TypeError('Network request failed'));
  await show('4023A71862');
  await fireEvent.press(screen.getByText('OK'));

  answer(furnace);
  await proceed();
  expect(onFound).toHaveBeenCalled();
});

test('an answer that comes after the dialog was closed opens nothing', async () => {
  // The first look-up has to fail, so that no result is at hand and Continue must send a request
  // of its own.
  fail();
  const close = await show('4023A71862');
  // Holds the resolver of the pending request, so the test can answer after the dialog is gone.
  let arrive: (response: Response) => void = () => {};
  ask.mockImplementation(() => new Promise((resolve) => (arrive = resolve)));
  // Forgets the calls made while typing but keeps the implementation, so the check below proves a
  // new request.
  ask.mockClear();
  await proceed();
  expect(ask).toHaveBeenCalled();
  await close();
  arrive(Response.json({ suggestedResults: [furnace] }));
  await settled();
  expect(onFound).not.toHaveBeenCalled();
});
