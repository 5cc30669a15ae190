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
  setPropertyById,
  setPropertyId,
  setWallControl,
  setWallControlStatusBySerialNo,
} from '@/server/connectedSystems/connectedSystemsSlice';
import type { PropertyRecord } from '@/server/connectedSystems/customerQueries';
import { setRefreshTokenExpire, setUserCompanyType, setUserDetails, type UserDetails } from '@/server/user/userSlice';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { ConfigurationDetailsScreen } from './ConfigurationDetailsScreen';

let mockAnswerSave: (answer: { code: number }) => void;
let mockHeld: string;

jest.mock('./configurationRequests', () => ({
  readConfiguration: async () => ({ deadband: mockHeld }),
  readRules: async () => ({ editRules: { deadband: { options: ['2', '3', '4'] } } }),
  writeConfiguration: () => new Promise((answer) => (mockAnswerSave = answer)),
}));
jest.mock('@/server/connectedSystems/systemData', () => ({
  ...jest.requireActual('@/server/connectedSystems/systemData'),
  ask: async () => undefined,
}));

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
const deadband = (text: string) => within(screen.getByLabelText('Deadband')).getByText(text);
const saveButton = () => screen.getByRole('button', { name: 'Save Changes' });

async function openAndStage(choice: string) {
  await act(async () => navigate('ConfigurationDetails', { type: 'Wall Control', productName: 'Hall' }));
  await tap('EDIT');
  await pick(choice);
  await tap('Update Setting');
}

/** Each test starts with a staged change. */
beforeEach(async () => {
  jest.useFakeTimers();
  mockHeld = '2';
  const store = makeStore();
  dispatch(setWallControl({ ...getState().orbis.wallControl, serialNo, systemType: 'SOLVANE' }));
  dispatch(allow(true));
  dispatch(setPropertyById({ id: 'hm-1', customer: { firstName: 'June', lastName: 'Holloway' } } as PropertyRecord));
  dispatch(setPropertyId('hm-1'));
  dispatch(setUserDetails({ userId: 'dwhitfield7' } as UserDetails));
  dispatch(setRefreshTokenExpire(Date.now()));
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
  await openAndStage('3');
});

test.each([
  [200, 'Changes Saved'],
  [503, 'Error while saving'],
])(
  'who waits for a save that ends with %i sees it on the screen, also when the thermostat goes offline',
  async (code, outcome) => {
    await tap('Save Changes');
    await act(async () => void dispatch(goesOffline));
    await pressBack();
    await tap('Stay');
    expect(currentRoute()).toBe('ConfigurationDetails');
    await act(async () => mockAnswerSave({ code }));
    expect(screen.getByText(outcome)).toBeVisible();
    await pressBack();
    expect(currentRoute()).toBe('Home');
  },
);

test.each([
  [200, 'Changes Saved'],
  [503, 'Failed to save changes'],
])('who leaves during a save that ends with %i is told whose it was', async (code, outcome) => {
  await tap('Save Changes');
  await pressBack();
  await tap('Leave');
  expect(currentRoute()).toBe('Home');
  await act(async () => mockAnswerSave({ code }));
  expect(screen.getByText(outcome)).toBeVisible();
  expect(screen.getByText(/Hall June Holloway$/)).toBeVisible();
  await tap('OK');
});

test('a save that fails after other changes were saved is told, too', async () => {
  await tap('Save Changes');
  const answerFirst = mockAnswerSave;
  await pressBack();
  await tap('Leave');
  await openAndStage('4');
  await tap('Save Changes');
  await act(async () => mockAnswerSave({ code: 200 }));
  await act(async () => answerFirst({ code: 500 }));
  expect(screen.getByText('Failed to save changes')).toBeVisible();
  await tap('OK');
});

test('the outcome of a save is nothing for the next user', async () => {
  await tap('Save Changes');
  await pressBack();
  await tap('Leave');
  await act(async () => void dispatch(setUserDetails({ userId: 'nortega2' } as UserDetails)));
  await act(async () => mockAnswerSave({ code: 200 }));
  expect(screen.queryByText('Changes Saved')).toBeNull();
});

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
  expect(deadband('3°F')).toBeVisible();
});

test('a save that seems to have failed is looked at again once the cloud can tell', async () => {
  await tap('Save Changes');
  await act(async () => mockAnswerSave({ code: 500 }));
  expect(deadband('2°F')).toBeVisible();
  mockHeld = '3';
  await act(() => jest.advanceTimersByTimeAsync(1500));
  expect(deadband('3°F')).toBeVisible();
});
