/*
 * Drives the job dialogs by taps and typing against the app's own store, with only the address
 * lookup mocked in this file. `openApp` prepares the store and renders, and the tests then compare
 * what `kept` reads from the store with what the screen shows. They cover a choice that goes
 * stale, the suggested name, the consent needed for the position, and an empty request.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { geolocationToAdress } from '@/account/stores/reverseGeocoding';
import { makeStore } from '@/app/store/makeStore';
import { addJob, archiveJob, toggleMyJobsModal } from '@/core/store/jobsSlice';
import { setOnboarded } from '@/server/user/userSlice';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { MyJobsModals } from './MyJobsModals';

jest.mock('@/account/stores/reverseGeocoding');
const askAddress = jest.mocked(geolocationToAdress);

const igniter = { partNumber: 'HK41-220A', partDesc: 'Hot surface igniter' };

/**
 * Fills the store before rendering, so with `isOnboarded` the street is asked for on the first
 * mount. Jobs keep the order of `jobs`, which lets the tests use an index as a position.
 */
async function openApp({ isOnboarded = false, jobs = [] as string[] } = {}) {
  const store = makeStore();
  if (isOnboarded) store.dispatch(setOnboarded());
  for (const name of jobs) store.dispatch(addJob({ name }));
  await render(
    <Provider store={store}>
      <DialogLayer>
        <MyJobsModals />
      </DialogLayer>
    </Provider>,
  );
  const dispatch = (action: Parameters<typeof store.dispatch>[0]) => act(async () => void store.dispatch(action));
  /** What each job holds. */
  const kept = () => store.getState().jobs.jobs.map(({ name, items }) => `${name}: ${items.length}`);
  return { dispatch, kept };
}

const tap = (text: string) => fireEvent.press(screen.getByText(text));
const nameField = () => screen.getByLabelText('Job name');
const type = (name: string) => fireEvent.changeText(nameField(), name);

beforeEach(() => {
  jest.useFakeTimers();
  // The reset also drops mocked results, so the default answer has to be set after it. Its empty
  // list gives no street, and the name field starts empty.
  jest.resetAllMocks();
  askAddress.mockResolvedValue({ results: [] });
});
afterEach(() => jest.useRealTimers());

test('a part goes into the job that was chosen, never into the one that has taken its row', async () => {
  const { dispatch, kept } = await openApp({ jobs: ['Closed', 'Attic', 'Cellar'] });
  await dispatch(archiveJob(0));
  await dispatch(toggleMyJobsModal(igniter));
  expect(screen.queryByText('Closed')).toBeNull();
  await tap('Attic');
  // Attic is closed while it is chosen. Cellar then takes the first visible row but is still
  // position 2, so the next tap must add nothing.
  await dispatch(archiveJob(1));
  await tap('Add to Job');
  expect(kept()).toEqual(['Closed: 0', 'Attic: 0', 'Cellar: 0']);

  await tap('Cellar');
  await tap('Add to Job');
  expect(kept()).toEqual(['Closed: 0', 'Attic: 0', 'Cellar: 1']);
  expect(screen.queryByText('Add to Job')).toBeNull();
});

test('a new job wants a name, and offers the street until somebody types', async () => {
  // Keeps the lookup pending until the test calls `answer`, so that the street arrives after
  // somebody has typed.
  let answer = (_: Awaited<ReturnType<typeof geolocationToAdress>>) => {};
  askAddress.mockImplementation(
    () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  );
  const { dispatch, kept } = await openApp({ isOnboarded: true });
  await dispatch(toggleMyJobsModal(igniter));
  await tap('Create New Job');
  await tap('Create and Add');
  expect(screen.getByText('Please enter a name for your new job')).toBeVisible();
  await type('At');
  expect(screen.queryByText('Please enter a name for your new job')).toBeNull();

  await act(async () => answer({ results: [{ formatted_address: '90 W Broad St, Columbus, OH 43215, USA' }] }));
  expect(nameField().props.value).toBe('At');
  await tap('Create and Add');
  expect(kept()).toEqual(['At: 1']);

  // The typed name was dropped after the first job, so this time the street is used: the part of
  // the address before its first comma.
  await dispatch(toggleMyJobsModal(igniter));
  await tap('Create New Job');
  await tap('Create and Add');
  expect(kept()).toEqual(['At: 1', '90 W Broad St: 1']);
});

test('nobody learns where the phone is before the privacy policy is accepted', async () => {
  const { dispatch } = await openApp();
  expect(askAddress).not.toHaveBeenCalled();
  await dispatch(setOnboarded());
  expect(askAddress).toHaveBeenCalledTimes(1);
});

test('without anything to add, the dialogs say so and change nothing', async () => {
  const { dispatch, kept } = await openApp({ jobs: ['Attic'] });
  // Opened without an item, so even a proper choice of job ends in the alert.
  await dispatch(toggleMyJobsModal());
  await tap('Attic');
  await tap('Add to Job');
  await tap('OK');
  expect(kept()).toEqual(['Attic: 0']);
});
