import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { NfcModal } from '@/app/overlays/NfcModal';
import { makeStore } from '@/app/store/makeStore';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { setModuleType } from '../bluetooth/bluetoothSlice';
import { clearFaultHistory } from '../bluetooth/indoorBoard/changeDeluxeBoard';
import { entryTierDiagnosticsMap } from '../board/maps/diagnostics';
import { setNfcReadable } from '../board/nfcSlice';
import { Faults } from './Faults';

jest.mock('@/core/navigation/useAppNavigation');
jest.mock('../bluetooth/indoorBoard/changeDeluxeBoard', () => ({
  ...jest.requireActual('../bluetooth/indoorBoard/changeDeluxeBoard'),
  clearFaultHistory: jest.fn(),
}));

test('over the indoor module, faults are cleared once, however often Yes is tapped', async () => {
  let end = () => {};
  jest.mocked(clearFaultHistory).mockImplementation(() => new Promise((resolve) => (end = resolve)));
  const store = makeStore();
  store.dispatch(setModuleType('indoorBluetoothModule'));
  store.dispatch(setNfcReadable({ diagnostics: { ...entryTierDiagnosticsMap([]), recentFaults: [331] } }));
  await render(
    <Provider store={store}>
      <DialogLayer>
        <Faults />
        <NfcModal />
      </DialogLayer>
    </Provider>,
  );
  await fireEvent.press(screen.getAllByText('Clear')[0] as never);
  const yes = store.getState().nfc.statusModal.actions.primary;
  await fireEvent.press(screen.getByText('Yes'));
  await act(async () => yes?.action());
  expect(clearFaultHistory).toHaveBeenCalledTimes(1);

  await act(async () => end());
  expect(screen.getByText('Success')).toBeOnTheScreen();
});
