import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { MainStack, stackScreen } from '@/core/navigation/mainStack';
import { currentRoute, navigate, navigationRef } from '@/core/navigation/navigate';
import { dispatch, getState } from '@/core/store/storeAccess';
import { bench } from '@/platform/bench.web';
import {
  setDataSharingInfo,
  setWallControl,
  setWallControlStatusBySerialNo,
} from '@/server/connectedSystems/connectedSystemsSlice';
import { setUserCompanyType } from '@/server/user/userSlice';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { ConfigurationDetailsScreen } from './ConfigurationDetailsScreen';

let mockAnswerSave: (answer: { code: number }) => void;

jest.mock('./configurationRequests', () => ({
  readConfiguration: async () => ({ deadband: '2' }),
  readRules: async () => ({ editRules: { deadband: { options: ['2', '3', '4'] } } }),
  writeConfiguration: () => new Promise((answer) => (mockAnswerSave = answer)),
}));
jest.mock('./reportAfterSave');

const serialNo = '2419W004417';
const Home = () => null;

const allow = (editConfig: boolean) => setDataSharingInfo({ viewStatus: true, viewConfig: true, editConfig });
const goesOffline = setWallControlStatusBySerialNo({
  serialNo,
  wallControlStatus: { isDisconnected: true, isRuntimeReportEnabled: false },
});

const tap = (text: string) => fireEvent.press(screen.getByText(text));
const pick = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));
const pressBack = () => act(async () => void bench.run('back'));
const saveButton = () => screen.getByRole('button', { name: 'Save Changes' });

/** Each test starts with a staged change. */
beforeEach(async () => {
  jest.useFakeTimers();
  const store = makeStore();
  dispatch(setWallControl({ ...getState().orbis.wallControl, serialNo, systemType: 'SOLVANE' }));
  dispatch(allow(true));
  await render(
    <Provider store={store}>
      <DialogLayer>
        <NavigationContainer ref={navigationRef}>
          <MainStack.Navigator>
            {stackScreen('Home', () => Home, {})}
            {stackScreen('ConfigurationDetails', () => ConfigurationDetailsScreen, {})}
          </MainStack.Navigator>
        </NavigationContainer>
      </DialogLayer>
    </Provider>,
  );
  await act(async () => navigate('ConfigurationDetails', { type: 'Wall Control', productName: 'Hall' }));
  await tap('EDIT');
  await pick('3');
  await tap('Update Setting');
});

test.each([
  [200, 'Changes Saved'],
  [503, 'Error while saving'],
])(
  'Back waits for a save that ends with %i, also when the thermostat goes offline meanwhile',
  async (code, outcome) => {
    await tap('Save Changes');
    await act(async () => void dispatch(goesOffline));
    await pressBack();
    expect(currentRoute()).toBe('ConfigurationDetails');

    await act(async () => mockAnswerSave({ code }));
    expect(screen.getByText(outcome)).toBeVisible();
    await pressBack();
    expect(currentRoute()).toBe('Home');
  },
);

test.each([
  ['the homeowner withdraws the right to edit', allow(false)],
  ['the user turns out to be no dealer', setUserCompanyType('DDT')],
  ['the thermostat goes offline', goesOffline],
])('Save Changes goes off when %s', async (_, news) => {
  expect(saveButton()).toBeEnabled();
  await act(async () => void dispatch(news));
  expect(saveButton()).toBeDisabled();
  expect(screen.getByRole('button', { name: 'cancel' })).toBeEnabled();
});

test('a dialog that was opened for viewing during a save stages nothing after it', async () => {
  await tap('Save Changes');
  await tap('VIEW');
  await pick('4');
  await act(async () => mockAnswerSave({ code: 200 }));
  expect(screen.queryByText('Update Setting')).toBeNull();
  await tap('Close');
  expect(within(screen.getByLabelText('Deadband')).getByText('3°F')).toBeVisible();
});
