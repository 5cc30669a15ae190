/*
 * Runs the hooks against a simulated server, with a new store and a new sign-in before each test.
 * Opening a customer or selecting another system sets the requests off. The tests then compare
 * what the simulator logged with what ended up in the `orbis` state and in the hooks' results.
 * Reading the log also empties it, so a test that cares only about later requests reads it once
 * beforehand. Where the order of answers matters, a test holds one back and releases it after the
 * next step.
 */
import { simulator } from '../../../test/simulator';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { dispatch } from '@/core/store/storeAccess';
import { findCustomers, openCustomer } from '../../../test/systems';
import { clearServerData } from '../clearServerData';
import { auth } from '../signIn/useAuth';
import { setSystemId, setWallControl } from './connectedSystemsSlice';
import { questions } from './systemData';
import { useGetSystems, useGetWallControlStatus } from './useConnectedSystemData';

const password = 'Warm-House-7';
let store: ReturnType<typeof makeStore>;
/**
 * Read anew at each call: the store is replaced before each test, and a state taken earlier would
 * show old values.
 */
const orbis = () => store.getState().orbis;

beforeAll(simulator.start);
afterAll(simulator.stop);
beforeEach(async () => {
  // Without settings the simulator answers normally again, so no delay or fault of the test before
  // is carried over.
  await simulator.set();
  // The global `dispatch` reaches the store made last: tests change the state through it and read
  // the result from `store`.
  store = makeStore();
  await auth.login('dwhitfield7', password);
});

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

/** What was asked since the last call, by name: each question with its variables. */
const takeQuestions = async () =>
  (await simulator.takeRequests())
    .filter(({ path }) => path === '/graphql')
    .map(({ body }) => JSON.parse(body) as { operationName: string; variables: Record<string, string> })
    .map(({ operationName, variables }) => [operationName, variables] as const)
    .filter(([name]) => name !== 'queryPropertiesByDealerId')
    .sort((one, other) => JSON.stringify(one).localeCompare(JSON.stringify(other)));

test('opening a customer asks each question once, and none before its id is known', async () => {
  const { unmount } = await openCustomer(store, 'Okafor');
  const control = { id: '521738826030', systemType: 'ECOBEE' };
  // The rows are sorted by their JSON text, so their order doesn't tell which was sent first. A
  // question sent twice would add a row, and one sent too early would show an empty id.
  expect(await takeQuestions()).toEqual([
    ['queryAlertsBySerialNo', { ...control, type: 'Indoor Unit' }],
    ['queryAlertsBySerialNo', { ...control, type: 'Outdoor Unit' }],
    ['queryAlertsBySystemId', { id: 'sys-0204', systemType: 'ECOBEE' }],
    ['querySystemsByPropertyId', { id: 'hm-0204' }],
    ['queryWallControlBySerialNo', control],
    ['queryWallControlStatusBySerialNo', control],
    ['queryWallControlZoningBySerialNo', { id: control.id }],
  ]);
  // Properties not named here don't matter, but arrays must have the same length: exactly two
  // indoor alerts and no outdoor one.
  expect(orbis()).toMatchObject({
    systemsById: { 'sys-0204': { apiProtocol: 'REST' } },
    vppInfo: { 'sys-0204': { vppEligibility: 'Not Eligible', vppActivity: 'None' } },
    wallControlsBySerialNo: { [control.id]: { zones: [{ heatTo: 120 }] } },
    wallControlsStatusBySerialNo: { [control.id]: { isDisconnected: true, isRuntimeReportEnabled: true } },
    wallControlsZoningBySerialNo: {},
    indoorUnitAlertsBySerialNo: { [control.id]: [{ error: { code: '14' } }, { error: { code: '45' } }] },
    outdoorUnitAlertsBySerialNo: { [control.id]: [] },
  });
  await unmount();
});

test('one kind of thermostat is asked by its other number, and kept under that', async () => {
  const { unmount } = await openCustomer(store, 'Rivera');
  const control = { id: 'E511893300275', systemType: 'ECOBEE_NI' };
  // Six rows instead of the seven above: the two unit alert questions have equal variables here
  // and go out as one request. Only zoning is asked by the number without the leading letter.
  expect(await takeQuestions()).toEqual([
    ['queryAlertsBySerialNo', { ...control, type: '' }], // the same for both units
    ['queryAlertsBySystemId', { id: 'sys-0202', systemType: 'ECOBEE_NI' }],
    ['querySystemsByPropertyId', { id: 'hm-0202' }],
    ['queryWallControlBySerialNo', control],
    ['queryWallControlStatusBySerialNo', control],
    ['queryWallControlZoningBySerialNo', { id: '511893300275' }],
  ]);
  // The single answer about the units fills both lists.
  expect(orbis()).toMatchObject({
    wallControlsStatusBySerialNo: { [control.id]: { isDisconnected: false } },
    indoorUnitAlertsBySerialNo: { [control.id]: [] },
    outdoorUnitAlertsBySerialNo: { [control.id]: [] },
  });
  await unmount();
});

test('another system of the same home brings its own readings', async () => {
  const { result, loaded, unmount } = await openCustomer(store, 'Holloway');
  await simulator.takeRequests();
  expect(result.current.status.data).toBeDefined();
  // Slow answers leave a moment in which the old readings must be gone and the new ones haven't
  // come yet.
  await simulator.set({ slow: 200 });
  await act(async () => dispatch(setSystemId('sys-0201b')));
  expect(result.current.status.data).toBeUndefined();
  await loaded();
  expect(result.current.status.data).toBeDefined();
  const asked = await takeQuestions();
  // One less than when a customer is opened: the home is still the same, so its list of systems
  // isn't asked for again.
  expect(asked).toHaveLength(6);
  expect(asked.every(([, { id }]) => id === '2419W004417' || id === 'sys-0201b')).toBe(true);
  expect(orbis().wallControlsZoningBySerialNo['2419W004417']).toHaveLength(3);
  await unmount();
});

test('a failing question leaves the state as it was, and everybody sees that one is asked', async () => {
  const { result, unmount } = await openCustomer(store, 'Baptiste');
  // Kept as a reference, so that `toBe` below notices even a replacement by equal content.
  const kept = orbis().wallControlsStatusBySerialNo;
  // This hook has asked nothing itself, so its `loading` can only come from the request of the
  // other one.
  const other = await renderHook(useGetWallControlStatus, { wrapper });
  await simulator.set({ faults: [{ path: '/graphql', status: 502 }] });
  const { promise: isSeen, resolve: letAnswerPass } = Promise.withResolvers<void>();
  simulator.beforeNextAnswer(() => isSeen);
  let refetched: Promise<unknown>;
  await act(async () => {
    // Stored and not awaited: the answer is held until `letAnswerPass` is called, so waiting here
    // would never end.
    refetched = result.current.status.refetch();
  });
  expect(other.result.current.loading).toBe(true);
  letAnswerPass();
  await act(() => expect(refetched).rejects.toThrow());
  expect(result.current.status).toMatchObject({ loading: false, error: expect.anything() });
  // The same failure as above, but through `load`, which resolves with the error where `refetch`
  // rejects.
  expect(await act(() => result.current.status.getWallControlStatusBySerialNo())).toHaveProperty('error');
  expect(orbis().wallControlsStatusBySerialNo).toBe(kept);
  await other.unmount();
  await unmount();
});

/** The answer comes when the returned function is called. */
async function askAndHold(refetch: () => Promise<unknown>) {
  const { promise: mayPass, resolve: letAnswerPass } = Promise.withResolvers<void>();
  // Two promises, one for each direction: `isHeld` tells the test that the answer is being held,
  // `mayPass` tells the simulator to go on.
  const { promise: isHeld, resolve: hold } = Promise.withResolvers<void>();
  simulator.beforeNextAnswer(() => {
    hold();
    return mayPass;
  });
  await act(async () => {
    void refetch();
    // Without this wait the caller could select another system before the request is out, and it
    // would then ask about the wrong one.
    await isHeld;
  });
  return letAnswerPass;
}

test("a late answer for the system before doesn't wipe the result of the selected one", async () => {
  const { result, loaded, unmount } = await openCustomer(store, 'Holloway');
  const letAnswerPass = await askAndHold(result.current.status.refetch);
  await act(async () => dispatch(setSystemId('sys-0201b')));
  // The selected system's answer has to be in first, so that the held one is really the last to
  // arrive.
  await waitFor(() => expect(result.current.status.data).toBeDefined());
  letAnswerPass();
  await loaded();
  expect(result.current.status.data?.queryWallControlStatusBySerialNo?.data?.name).toBe('Solvane Wall Control');
  await unmount();
});

test('a system without a wall control asks for its alerts, and waits for nothing else', async () => {
  const { result, unmount } = await openCustomer(store, 'Rivera');
  const letAnswerPass = await askAndHold(result.current.status.refetch);
  await simulator.takeRequests();
  await act(async () => dispatch(setSystemId('sys-0202b')));
  // An empty list means that the answer has come; before that there is no entry for this system.
  await waitFor(() => expect(orbis().alertsBySystemId['sys-0202b']).toEqual([]));
  // Without a wall control there is no serial number to ask by, and no `systemType` to send.
  expect(await takeQuestions()).toEqual([['queryAlertsBySystemId', { id: 'sys-0202b', systemType: '' }]]);
  // The first system's request is still held at this point, but it doesn't count as loading for
  // the selected one.
  expect(result.current.status.loading).toBe(false);
  letAnswerPass();
  expect(orbis().wallControl.serialNo).toBe('');
  await unmount();
});

test('the next dealer sees none of the customers before, not even through a late answer', async () => {
  const { result, unmount } = await openCustomer(store, 'Holloway');
  await simulator.set({ slow: 300 });
  await act(async () => {
    // Started but not awaited, so that the data is cleared while the slow answer is still on its
    // way.
    const late = result.current.systems.getSystemsByPropertyId();
    await clearServerData();
    expect(await late).toHaveProperty('error');
  });
  // Searching the whole state as text finds a leftover wherever it was stored.
  expect(JSON.stringify(orbis())).not.toContain('Main Floor');
  await unmount();

  await simulator.set();
  await auth.logout();
  await auth.login('nortega2', password);
  expect((await findCustomers('')).map(({ customer }) => customer.lastName)).toEqual(['Duarte']);
  expect(await findCustomers('Holloway')).toEqual([]);
});

// A missing value counts as disconnected. The report flag needs the lower-case text, so 'TRUE'
// gives false.
test.each([
  [
    { isDisconnected: null, isRuntimeReportEnabled: 'TRUE' },
    { isDisconnected: true, isRuntimeReportEnabled: false },
  ],
  [
    { isDisconnected: 'false', isRuntimeReportEnabled: 'true' },
    { isDisconnected: false, isRuntimeReportEnabled: true },
  ],
])('the status %j is kept as %j', (data, expected) => {
  // The status is kept under the selected wall control's number, so one has to be selected first.
  dispatch(setWallControl({ ...orbis().wallControl, serialNo: '1' }));
  questions.wallControlStatus.keep({ queryWallControlStatusBySerialNo: { data } }, orbis());
  expect(orbis().wallControlsStatusBySerialNo).toEqual({ 1: expected });
});

// Unlike the status above, upper case counts here: 'TRUE' allows, while 'yes' and null forbid.
// Without a record all three are forbidden.
test.each([
  [
    { viewStatus: 'TRUE', viewConfig: 'yes', editConfig: null },
    { viewStatus: true, viewConfig: false, editConfig: false },
  ],
  [null, { viewStatus: false, viewConfig: false, editConfig: false }],
])('the permissions %j are kept as %j', async (dataSharing, expected) => {
  const { result, unmount } = await renderHook(useGetSystems, { wrapper });
  await act(async () => result.current.dataSharingStatus(dataSharing));
  expect(orbis().dataSharingInfo).toEqual(expected);
  await unmount();
});
