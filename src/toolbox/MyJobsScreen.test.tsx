/*
 * Runs the jobs screen against a real store and checks what reaches the store, the navigation and
 * the dialler. Each test fills a new store through openJobs, renders the screen inside a
 * DialogLayer and then works by visible text, as a user would.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { navigate } from '@/core/navigation/navigate';
import { addItemToJob, addJob, archiveJob, type JobItem } from '@/core/store/jobsSlice';
import { dial } from '@/platform/outsideLinks';
import { setFavoriteStore } from '@/server/user/userSlice';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { MyJobsScreen } from './MyJobsScreen';

// Both modules are replaced by automatic mocks, so the tests can read the recorded calls while
// nothing is opened or dialled.
jest.mock('@/core/navigation/navigate');
jest.mock('@/platform/outsideLinks');

/**
 * The second entry has no row on the screen but still takes up index 1 in the store. It makes row
 * numbers and item indexes drift apart.
 */
const items: JobItem[] = [
  { partNumber: 'HK41-220A', partDesc: 'Hot surface igniter' },
  { type: 'sigchart' }, // neither part nor document
  { name: 'Inducer motor', partNumber: 'IM-7714', itemNumber: '93', modelNumber: '73QZK', productName: 'Furnace' },
  { title: 'Service Manual', assetUrl: '/manual.pdf', assetType: 'pdf', type: 'literature' },
];

async function openJobs(phone = '') {
  const store = makeStore();
  // The closed job is added first, which puts Attic at index 1 although the open section is drawn
  // above the closed one. A screen that counted jobs per section would delete from the wrong job.
  store.dispatch(addJob({ name: 'Closed' }));
  store.dispatch(archiveJob(0));
  store.dispatch(addJob({ name: 'Attic' }));
  for (const jobItem of items) store.dispatch(addItemToJob({ jobIndex: 1, jobItem }));
  store.dispatch(
    setFavoriteStore({ username: 'Guest', favStoreData: { companyId: '1', companyName: 'Depot', phone } }),
  );
  await render(
    <Provider store={store}>
      <DialogLayer>
        <MyJobsScreen />
      </DialogLayer>
    </Provider>,
  );
  return store;
}

const tap = (text: string) => fireEvent.press(screen.getByText(text));

beforeEach(() => {
  jest.useFakeTimers();
  // Forgets the calls of the previous test, as the expectations compare the complete list of
  // calls.
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test('the row that was tapped is deleted, also behind an item without a row', async () => {
  const store = await openJobs();
  const kept = () => store.getState().jobs.jobs[1]?.items;
  await tap('Attic');
  // The second Delete button belongs to the motor: the rows are igniter, motor and manual, while
  // the motor's index in the store is 2. Using the row number 1 would remove the sigchart entry
  // instead.
  const deleteMotor = screen.getAllByText('Delete')[1] as NonNullable<ReturnType<typeof screen.getByText>>;
  await fireEvent.press(deleteMotor);
  await tap('No');
  // Answering No must leave all four items in place, and the same row can then be chosen again.
  expect(kept()).toHaveLength(4);
  await fireEvent.press(deleteMotor);
  await tap('Yes');
  expect(kept()).toEqual([items[0], items[1], items[3]]);
});

test('a part opens its model’s parts, and a document the viewer', async () => {
  await openJobs();
  await tap('Attic');
  await tap('Inducer motor');
  await tap('Service Manual');
  const document = { fileExtension: 'pdf', assetUrl: '/manual.pdf', screenTitle: 'Service Manual', type: 'literature' };
  expect(jest.mocked(navigate).mock.calls).toEqual([
    ['Parts', { modelNumber: '73QZK', productName: 'Furnace' }],
    ['AssetViewerScreen', document],
  ]);
});

// With an empty number the button is disabled, so the tap must lead to no call at all.
test.each([
  ['(555) 010-0123', [['(555) 010-0123']]],
  ['', []],
])('a favourite store with the phone number "%s" is called to order', async (phone, calls) => {
  await openJobs(phone);
  await tap('Call to Order');
  expect(jest.mocked(dial).mock.calls).toEqual(calls);
});
