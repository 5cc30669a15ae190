/** Which of a configuration's rows a chosen value draws again. */
import { simulator } from '../test/simulator';
import { fireEvent, render, screen, within } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { ConfigurationDetailsScreen } from '@/connected/configuration/ConfigurationDetailsScreen';
import { setDataSharingInfo, setWallControl } from '@/server/connectedSystems/connectedSystemsSlice';
import { auth } from '@/server/signIn/useAuth';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { figure } from './figure';

/**
 * The mocked row writes its name here at each draw. The name must start with `mock`, or Jest
 * refuses its use in the factory below.
 */
const mockDrawn: string[] = [];

// The profiler stands inside the row's own `memo`, so it counts what the row itself draws.
jest.mock('@/connected/configuration/SettingLine', () => {
  // Loaded inside the factory, because Jest runs it before the imports of this module are ready.
  const { Profiler } = require('react');
  const actual = jest.requireActual('@/connected/configuration/SettingLine');
  // `type` of a `memo` component is the function it wraps, here the row without its check of the
  // props.
  const Line = actual.SettingLine.type;
  const type = (props: { name: string }) => (
    <Profiler id={props.name} onRender={(name: string) => mockDrawn.push(name)}>
      <Line {...props} />
    </Profiler>
  );
  // Copying the `memo` object and exchanging only its `type` keeps the row's own comparison. A row
  // whose props count as equal is still skipped and leaves no entry.
  return { ...actual, SettingLine: { ...actual.SettingLine, type } };
});
// A hook that returns null takes its place, so it plays no part in this render, which supplies
// only a route.
jest.mock('@/connected/configuration/useUnsavedChanges', () => ({ useUnsavedChanges: () => null }));

beforeAll(simulator.start);
afterAll(simulator.stop);

test('choosing a value', async () => {
  const store = makeStore();
  await auth.login('dwhitfield7', 'Warm-House-7');
  // The rest of the wall control is kept from the store; the serial number and the system type are
  // what this screen is given to work with.
  store.dispatch(
    setWallControl({ ...store.getState().orbis.wallControl, serialNo: '2419W004417', systemType: 'SOLVANE' }),
  );
  store.dispatch(setDataSharingInfo({ viewStatus: true, viewConfig: true, editConfig: true }));
  const props = { route: { params: { type: 'Wall Control' } } } as ComponentProps<typeof ConfigurationDetailsScreen>;
  await render(
    <Provider store={store}>
      <SafeAreaProvider>
        <DialogLayer>
          <ConfigurationDetailsScreen {...props} />
        </DialogLayer>
      </SafeAreaProvider>
    </Provider>,
  );
  // Searched for within the row labelled Deadband, since other rows may carry the same word.
  const edit = await within(await screen.findByLabelText('Deadband')).findByText('EDIT');

  // Emptied in place, as the mock goes on writing to this same array. The draws of the first
  // render are gone from here on.
  mockDrawn.length = 0;
  await fireEvent.press(edit);
  await fireEvent.press(await screen.findByRole('radio', { name: '5' }));
  await fireEvent.press(screen.getByText('Update Setting'));
  // Shows that the profiler works and that the changed row was drawn. Without it an empty list
  // would also meet the limit of 1.
  expect(mockDrawn).toContain('deadband');
  figure('Choosing a value: rows drawn', mockDrawn.length, 1);
});
