/*
 * Plays through the saving of a thermostat setting on the real screen, store and navigation, with
 * only the requests replaced. Every test begins with the deadband changed from 2 to 3 but not yet
 * saved. A save stays open until the test answers it, which leaves room to go back, return, change
 * the user or lose the connection in between. What the thermostat holds is a separate variable, so
 * the outcome that is reported and the value that is read back can differ.
 */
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
import type { SaveOutcome } from '@/server/connectedSystems/sendChange';
import { setRefreshTokenExpire, setUserCompanyType, setUserDetails, type UserDetails } from '@/server/user/userSlice';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { ConfigurationDetailsScreen } from './ConfigurationDetailsScreen';

/**
 * Resolves the save that is under way. It is set when the screen sends a save, so it is undefined
 * until the first one.
 */
let mockAnswerSave: ((outcome: SaveOutcome) => void) | undefined;
/**
 * The deadband that the thermostat reports at the next reading. Tests change it by hand, because
 * the mocked save doesn't.
 */
let mockHeld: string;

jest.mock('./configurationRequests', () => ({
  readConfiguration: async () => ({ deadband: mockHeld }),
  readRules: async () => ({ editRules: { deadband: { options: ['2', '3', '4'] } } }),
  // The promise is left open and its resolver kept, so that the test decides when the save ends,
  // and how.
  writeConfiguration: () => new Promise((answer) => (mockAnswerSave = answer)),
}));
// Only `ask` is replaced; the rest of the module stays real.
jest.mock('@/server/connectedSystems/systemData', () => ({
  ...jest.requireActual('@/server/connectedSystems/systemData'),
  ask: async () => undefined,
}));

const serialNo = '2419W004417';
const Home = () => null;

/**
 * Viewing stays allowed in both cases, so a test changes nothing but the right to edit.
 */
const allow = (editConfig: boolean) => setDataSharingInfo({ viewStatus: true, viewConfig: true, editConfig });
const goesOffline = setWallControlStatusBySerialNo({
  serialNo,
  wallControlStatus: { isDisconnected: true, isRuntimeReportEnabled: false },
});

const tap = (text: string) => fireEvent.press(screen.getByText(text));
const pick = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));
/**
 * Stands for the device's back button. The press goes through the platform bench, and `act` lets
 * the screen settle before the next step.
 */
const pressBack = () => act(async () => void bench.run('back'));
/**
 * Searches within the deadband's own row, since the same text may also stand in a notice or a
 * dialog.
 */
const deadband = (text: string) => within(screen.getByLabelText('Deadband')).getByText(text);
/** The cloud needs 1500 ms to show a change. */
const answerSave = (outcome: SaveOutcome, later = 1500) =>
  act(async () => {
    mockAnswerSave?.(outcome);
    // Without this step the fake clock stands still, and no later reading would take place.
    await jest.advanceTimersByTimeAsync(later);
  });
const saveButton = () => screen.getByRole('button', { name: 'Save Changes' });

const open = () => act(async () => navigate('ConfigurationDetails', { type: 'Wall Control', productName: 'Hall' }));

/** Each test starts with a staged change. */
beforeEach(async () => {
  // Must come before the render, so that the screen's timers run on the clock that the tests move.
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
  // From here on 3 is staged: the row is opened, the option picked and the dialog confirmed, while
  // the thermostat still holds 2.
  await open();
  await tap('EDIT');
  await pick('3');
  await tap('Update Setting');
});

// A save that is left unanswered would keep the product from the next test.
afterEach(() => answerSave('failed'));

test.each([
  ['saved', 'Changes Saved'],
  ['failed', 'Error while saving'],
] as const)(
  'who waits for a save that ends as %s sees it at once on the screen, also when the thermostat goes offline',
  async (outcome, message) => {
    // The order matters: the connection is lost during the save, and the user then tries to leave
    // but stays. The outcome must still appear, without the 1500 ms wait. Once it has, going back
    // asks no more questions.
    await tap('Save Changes');
    await act(async () => void dispatch(goesOffline));
    await pressBack();
    await tap('Stay');
    expect(currentRoute()).toBe('ConfigurationDetails');
    await answerSave(outcome, 0);
    expect(screen.getByText(message)).toBeVisible();
    await pressBack();
    expect(currentRoute()).toBe('Home');
  },
);

test.each([
  ['saved', 'Changes Saved'],
  ['unacknowledged', 'Failed to save changes'],
  ['unconfirmed', 'Changes not confirmed'],
] as const)('who leaves during a save that ends as %s is told what it was, and whose', async (outcome, title) => {
  await tap('Save Changes');
  await pressBack();
  await tap('Leave');
  expect(currentRoute()).toBe('Home');
  await answerSave(outcome);
  expect(screen.getByText(title)).toBeVisible();
  // The user is no longer on the screen, so the dialog has to name the setting, the product and
  // the homeowner by itself.
  expect(screen.getByText(/Deadband: 3°F Hall June Holloway$/)).toBeVisible();
  await tap('OK');
});

test('whoever returns during a save finds what the thermostat holds, and edits it when the save has ended', async () => {
  await tap('Save Changes');
  await pressBack();
  await tap('Leave');
  await open();
  // During the save the row shows 2, which the thermostat still holds, and the sent 3 appears only
  // in the notice. The row follows once the save has ended and the configuration has been read
  // again.
  expect(deadband('2°F')).toBeVisible();
  expect(screen.getByText(/^Your changes are on their way.*Deadband: 3°F$/)).toBeVisible();
  expect(screen.queryByText('EDIT')).toBeNull();
  mockHeld = '3';
  await answerSave('saved');
  expect(screen.getByText('Changes Saved')).toBeVisible();
  expect(deadband('3°F')).toBeVisible();
  expect(screen.getByText('EDIT')).toBeVisible();
});

test('the outcome of a save is nothing for the next user', async () => {
  await tap('Save Changes');
  await pressBack();
  await tap('Leave');
  // The user changes while the save is still open, so its outcome arrives in the session of
  // somebody else.
  await act(async () => void dispatch(setUserDetails({ userId: 'nortega2' } as UserDetails)));
  await answerSave('saved');
  expect(screen.queryByText('Changes Saved')).toBeNull();
});

// Each row is a piece of news that reaches the store while a change is staged. It must block
// saving but leave the way out by cancel open.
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

// The dialog stays open beyond the end of the save, when the screen becomes editable again. The 4
// picked while viewing must not turn into a change, so the row ends at the 3 that was read back.
test('a dialog that was opened for viewing during a save stages nothing after it', async () => {
  await tap('Save Changes');
  await tap('VIEW');
  await pick('4');
  mockHeld = '3';
  await answerSave('saved');
  expect(screen.queryByText('Update Setting')).toBeNull();
  await tap('Close');
  expect(deadband('3°F')).toBeVisible();
});

test('a save that seems to have failed is looked at again once the cloud can tell', async () => {
  await tap('Save Changes');
  // The thermostat has taken the value although the save reports a failure. Only a new reading can
  // show this, hence the full wait in `answerSave`.
  mockHeld = '3';
  await answerSave('failed');
  expect(deadband('3°F')).toBeVisible();
});
