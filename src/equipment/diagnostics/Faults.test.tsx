/*
 * Renders the fault screen against a real store with a hand-made board and checks its buttons and
 * messages. `show` puts the module type and the board into the store, then mounts the screen
 * beside `NfcModal`, so that a question asked by the screen can be answered in the same tree. Only
 * navigation and the indoor module's clearing call are mocked.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { NfcModal } from '@/app/overlays/NfcModal';
import { makeStore } from '@/app/store/makeStore';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { setModuleType } from '../bluetooth/bluetoothSlice';
import { clearFaultHistory } from '../bluetooth/indoorBoard/changeDeluxeBoard';
import type { ReadableBoard } from '../board/boardData';
import { entryTierDiagnosticsMap } from '../board/maps/diagnostics';
import { headerInfoMap } from '../board/maps/header';
import { setNfcReadable } from '../board/nfcSlice';
import { Faults } from './Faults';

jest.mock('@/core/navigation/useAppNavigation');
// The rest of the module stays real; only the clearing call is replaced, so that a test can hold
// it open and count it.
jest.mock('../bluetooth/indoorBoard/changeDeluxeBoard', () => ({
  ...jest.requireActual('../bluetooth/indoorBoard/changeDeluxeBoard'),
  clearFaultHistory: jest.fn(),
}));

async function show(board: ReadableBoard, moduleType = 'Diagnostics') {
  const store = makeStore();
  store.dispatch(setModuleType(moduleType));
  store.dispatch(setNfcReadable(board));
  await render(
    <Provider store={store}>
      <DialogLayer>
        <Faults />
        <NfcModal />
      </DialogLayer>
    </Provider>,
  );
  // Handed back so that a test can reach the open dialog's actions in the state.
  return store;
}

const indoorModule = 'indoorBluetoothModule';
const empty = entryTierDiagnosticsMap([]);

test.each([
  ['sound', [], true],
  ['damaged', ['diagnostics' as const], false],
])('records that are %s and empty can be cleared only to mend them', async (_, damaged, isDisabled) => {
  // With the header present the counts are told, so both the recent and the counts card offer
  // Clear.
  await show({ headerInfo: headerInfoMap([]), diagnostics: empty, damaged });
  expect(screen.getAllByRole('button', { name: 'Clear', disabled: isDisabled })).toHaveLength(2);
});

test('a list that the indoor module refused is no empty list, and can be asked for again', async () => {
  // Leaving the key out, not emptying it, is what marks the list as refused.
  const { recentFaults: _, ...told } = empty;
  await show({ diagnostics: told, faultIds: { faultIds: [] } }, indoorModule);
  expect(screen.getByText('Recent Fault Codes could not be read.')).toBeOnTheScreen();
  expect(screen.getAllByText('Refresh')).toHaveLength(1);
  // It comes from the counts card: an empty history shows no words.
  expect(screen.getAllByText('No faults to display')).toHaveLength(1);
});

test('over the indoor module, faults are cleared once, however often Yes is tapped', async () => {
  let end = () => {};
  // The clearing hangs until the test calls `end`, which leaves time for a second tap.
  jest.mocked(clearFaultHistory).mockImplementation(() => new Promise((resolve) => (end = resolve)));
  const store = await show({ diagnostics: { ...empty, recentFaults: [331] } }, indoorModule);
  await fireEvent.press(screen.getAllByText('Clear')[0] as never);
  // Taken before the tap, so that the same action can be run again while the first clearing is
  // still open.
  const yes = store.getState().nfc.statusModal.actions.primary;
  await fireEvent.press(screen.getByText('Yes'));
  await act(async () => yes?.action());
  expect(clearFaultHistory).toHaveBeenCalledTimes(1);

  await act(async () => end());
  expect(screen.getByText('Success')).toBeOnTheScreen();
});
