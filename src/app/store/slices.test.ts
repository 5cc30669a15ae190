/*
 * Runs lists of actions through a real store and checks the state they leave, so the reducers are
 * tested together with the store that holds them. `after` is the way in: it builds a fresh store
 * with `makeStore`, dispatches its actions in order and gives the final state. Two calls share
 * nothing, so their results can be compared, and no test depends on the one before it.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import {
  activeJobsSelector,
  addItemToJob,
  addJob,
  archiveJob,
  inactiveJobsSelector,
  removeItemFromJob,
  toggleMyJobsModal,
} from '@/core/store/jobsSlice';
import {
  setFirmwareBadgeCount,
  setModelNumber,
  setModuleType,
  startModuleSession,
} from '@/equipment/bluetooth/bluetoothSlice';
import { setStatusModal } from '@/equipment/board/nfcSlice';
import {
  dequeueCommand,
  endThermostatSession,
  enqueueCommand,
  resetThermostatSetup,
  setConnectedPeripheral,
  setContactEmail,
  setThermostatSerialNumber,
  setThermostatTestSkip,
} from '@/thermostat/thermostatSlice';
import { addSearchHistoryItem } from '@/toolbox/home/searchHistorySlice';
import { addLiteratureHistoryItem } from '@/toolbox/literature/literatureHistorySlice';
import { makeStore } from './makeStore';

/**
 * The order of the arguments is the order of dispatch, and some tests rest on it: a job must exist
 * before it can be archived.
 */
const after = (...actions: UnknownAction[]) => {
  const store = makeStore();
  for (const action of actions) store.dispatch(action);
  return store.getState();
};

describe('jobs', () => {
  // These are plain actions, built once and dispatched to a new store in each test, so the jobs a,
  // b and c stand at positions 0, 1 and 2.
  const three = ['a', 'b', 'c'].map((name) => addJob({ name }));

  test('an archived job keeps its position', () => {
    // Job b at position 1 is archived first, and then an item goes to position 2. It must land in
    // c: were b taken out of the list, c would move up to 1 and position 2 would be empty.
    const state = after(...three, archiveJob(1), addItemToJob({ jobIndex: 2, jobItem: { partNumber: 'P1' } }));
    expect(activeJobsSelector(state).map(({ name }) => name)).toEqual(['a', 'c']);
    expect(inactiveJobsSelector(state).map(({ name }) => name)).toEqual(['b']);
    expect(state.jobs.jobs[2]?.items).toEqual([{ partNumber: 'P1' }]);
  });

  test("a position that doesn't exist changes nothing", () => {
    // One position is past the end and two are negative. A negative one deserves its own case
    // because `splice` and `at` count -1 from the end, which would hit the last entry.
    const nowhere = [
      archiveJob(7),
      addItemToJob({ jobIndex: -1, jobItem: {} }),
      removeItemFromJob({ jobIndex: 0, jobItemIndex: -1 }),
    ];
    expect(after(...three, ...nowhere).jobs).toEqual(after(...three).jobs);
  });

  test('closing the dialog keeps the item that waits', () => {
    // The first action opens the dialog with an item, the second closes it with null. Null must
    // not overwrite the item.
    const { jobs } = after(toggleMyJobsModal({ partNumber: 'P1' }), toggleMyJobsModal(null));
    expect([jobs.myJobsModalVisible, jobs.itemToBeAdded]).toEqual([false, { partNumber: 'P1' }]);
  });
});

test('histories keep the newest entries, and a known one its place', () => {
  // Twelve entries are more than either history keeps, so both limits show.
  const numbers = Array.from({ length: 12 }, (_, index) => `${index}`);
  const documents = numbers.map((title) =>
    addLiteratureHistoryItem({ title, printDate: '', category: '', fileType: 'pdf', url: '' }),
  );
  const searches = numbers.map((label) => addSearchHistoryItem({ label, category: 'model' }));
  // Document 5 and search 9 are repeated as they were, while search 8 comes back with another
  // category.
  const again = [documents[5], searches[9], addSearchHistoryItem({ label: '8', category: 'serial' })];
  const state = after(...documents, ...searches, ...(again as UnknownAction[]));
  // Ten documents remain, newest first, so 0 and 1 are gone. The repeated 5 stays between 6 and 4
  // and doesn't move to the front.
  expect(state.literatureHistory.items.map(({ title }) => title).join()).toBe('11,10,9,8,7,6,5,4,3,2');
  // Five searches remain, oldest first. The label alone makes a search known: if the category
  // counted too, the second 8 would be added at the end and push out 7.
  expect(state.searchHistory.items.map(({ label }) => label).join()).toBe('7,8,9,10,11');
});

test('hiding the status dialog leaves its content in place', () => {
  // The second action carries nothing but `isVisible`, so the reducer has to merge it into the
  // dialog's state and not replace that state.
  const { statusModal } = after(
    setStatusModal({ isVisible: true, type: 'error', title: 'Lost', message: 'Try again' }),
    setStatusModal({ isVisible: false }),
  ).nfc;
  expect(statusModal).toMatchObject({ isVisible: false, type: 'error', title: 'Lost', message: 'Try again' });
});

describe('thermostat', () => {
  // Fills both what belongs to the connection and what belongs to the set-up, so that the tests
  // below can tell which part a reset clears.
  const session = [
    setConnectedPeripheral({ id: '1', name: 'smart thermostat-4f2a' }),
    setThermostatSerialNumber('SN1'),
    setContactEmail('home@example.com'),
    setThermostatTestSkip(true),
    enqueueCommand({ method: 'identify' }),
    enqueueCommand({ method: 'keepAlive' }),
  ];

  test('commands wait in line', () => {
    // The command that was queued first leaves first: `identify` goes and `keepAlive` stays.
    const state = after(...session, dequeueCommand());
    expect(state.thermostat.commandQueue).toEqual([{ method: 'keepAlive' }]);
    // Taking from an empty queue is allowed and leaves it empty.
    expect(after(dequeueCommand()).thermostat.commandQueue).toEqual([]);
  });

  test('the end of a session keeps the serial number and the set-up', () => {
    expect(after(...session, endThermostatSession()).thermostat).toMatchObject({
      connectedPeripheral: null,
      commandQueue: [],
      thermostatSerialNumber: 'SN1',
      thermostatTestSkip: true,
    });
  });

  test('a new set-up keeps the session', () => {
    // The reverse of the test above: the e-mail address and the skipped test are cleared, while
    // the peripheral and the serial number stay.
    expect(after(...session, resetThermostatSetup()).thermostat).toMatchObject({
      connectedPeripheral: { id: '1' },
      thermostatSerialNumber: 'SN1',
      contactEmail: '',
      thermostatTestSkip: false,
    });
  });
});

test('a new module session shows nothing of the last unit', () => {
  const { bluetooth } = after(
    setModuleType('bluetoothModule'),
    setModelNumber('73QZK'),
    setFirmwareBadgeCount(2),
    startModuleSession(),
  );
  // The model number is the exception: it outlives the start of a new session, while the module
  // type and the badge count go back to their empty values.
  expect(bluetooth).toMatchObject({ moduleType: '', firmware: { badgeCount: 0 }, modelNumber: '73QZK' });
});
