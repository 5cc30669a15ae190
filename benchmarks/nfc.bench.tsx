/** The frames that the phone exchanges with a board, each a longer hold, and what the screens draw and ask for. */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { dispatch } from '@/core/store/storeAccess';
import { setNfcAllStagedData } from '@/equipment/board/nfcSlice';
import { Faults } from '@/equipment/diagnostics/Faults';
import { SelfTest } from '@/equipment/diagnostics/SelfTest';
import { UnitHistory } from '@/equipment/diagnostics/UnitHistory';
import { ReplacementSerialDialog } from '@/equipment/nfc/ReplacementSerialDialog';
import { writeClearFaults, writeInstallerSettings } from '@/equipment/nfc/tag/changeBoard';
import { fullRead } from '@/equipment/nfc/tag/readBoard';
import { bench } from '@/platform/bench.web';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { figure } from './figure';

/** Each tab draws one element with its heading whenever it draws itself. */
const mockDraw = jest.fn();
// Notes the children of each text that is drawn and then renders the real one, so the tabs look as
// usual.
jest.mock('@/ui/Text', () => {
  const { Text } = jest.requireActual('@/ui/Text');
  return {
    Text: (props: { children: ReactNode }) => {
      mockDraw(props.children);
      return <Text {...props} />;
    },
  };
});
/**
 * Compares the whole child with the heading, so 'Faults' doesn't count 'No faults to display'.
 */
const draws = (heading: string) => mockDraw.mock.calls.filter(([text]) => text === heading).length;

const store = makeStore();

const show = (content: ReactNode) =>
  render(
    <Provider store={store}>
      <NavigationContainer>
        <DialogLayer>{content}</DialogLayer>
      </NavigationContainer>
    </Provider>,
  );

/**
 * Waits in real time, so it suits the tests without fake timers.
 */
const pause = (time: number) => new Promise((done) => setTimeout(done, time));

/** A sector select counts as one frame, though it takes two packets. */
function counted() {
  // The first byte of a frame is its command; in NFC Type 2 tags 0xc2 selects a sector and 0xa2
  // writes. Nineteen packets with one sector select among them thus give 18 frames.
  const frames = bench.run('nfcFrames') as number[][];
  const number = (command: number) => frames.filter((frame) => frame[0] === command).length;
  return { frames: frames.length - number(0xc2), writes: number(0xa2) };
}

const stageOneSetting = () =>
  dispatch(setNfcAllStagedData({ highCoolMode: { id: 'highCoolMode', label: '', value: 12, order: 3 } }));

test.each([
  ['Read a mid board', fullRead, { frames: 18, writes: 0 }],
  ['Change one of its settings', writeInstallerSettings, { frames: 29, writes: 8 }],
])('%s', async (name, flow, atMost) => {
  bench.set('nfcFrameTime', 0);
  // The flow is called without arguments, so the value to write has to be in the store before it
  // starts.
  stageOneSetting();
  await flow();
  const { frames, writes } = counted();
  figure(`${name}: frames`, frames, atMost.frames);
  figure(`${name}: writes among them`, writes, atMost.writes);
});

test('a changed board', async () => {
  bench.set('nfcFrameTime', 1);
  await fullRead();
  await show(
    <>
      <Faults />
      <UnitHistory />
      <SelfTest />
    </>,
  );
  // Lets drawings that follow the mounting finish, so that clearing the mock leaves just those of
  // the session.
  await act(() => pause(300));
  mockDraw.mockClear();

  // Within `act` React would gather the drawings of the whole session into one.
  const environment = globalThis as { IS_REACT_ACT_ENVIRONMENT?: boolean };
  environment.IS_REACT_ACT_ENVIRONMENT = false;
  await writeClearFaults('recent');
  // Leaves time for drawings that come after the write has ended; counted at once, they would be
  // missed.
  await pause(100);
  // Switched back because the testing library relies on `act` for what it renders and cleans up.
  environment.IS_REACT_ACT_ENVIRONMENT = true;

  // The bounds below would also hold if nothing had been redrawn, so this shows that the cleared
  // faults have reached the screen.
  expect(screen.getByText('No faults to display')).toBeOnTheScreen();
  figure('Clearing faults: drawings of the faults', draws('Faults'), 1);
  figure('The same: drawings of the unit history', draws('Unit History'), 1);
  figure('The same: drawings of the self test', draws('Component Self Test'), 0);
});

test('a serial number', async () => {
  // With `advanceTimers` the fake clock still moves along with real time, so a delayed look-up can
  // start.
  jest.useFakeTimers({ advanceTimers: true }); // a request's own time-out would keep Jest alive
  // Nothing goes out to the network. Each call makes its own `Response`, because a body can be
  // read just once.
  const ask = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => Response.json({ suggestedResults: [] }));
  await show(<ReplacementSerialDialog onClose={() => {}} onFound={() => {}} />);
  for (let length = 1; length <= 10; length++) {
    // Types the text letter by letter: '4', '40', '402' and so on up to all ten characters.
    await fireEvent.changeText(screen.getByPlaceholderText('Enter Serial Number'), '4023A71862'.slice(0, length));
  }
  // A call given a string instead of a `Request` has no `url`, and the `?.` lets the filter leave
  // it out.
  const lookUps = () => ask.mock.calls.filter(([request]) => (request as Request).url?.includes('apps/serial/'));
  // Waits for the first look-up, since counting before it would pass with 0.
  await waitFor(() => expect(lookUps()).not.toHaveLength(0));
  figure('Typing a serial number of 10 characters: look-ups', lookUps().length, 1);
});
