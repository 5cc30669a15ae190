/*
 * Runs the hook against a simulator and checks when it asks the cloud and which rows it shows. The
 * setup makes a new store, signs in and then takes the requests made so far, so that a test counts
 * only its own.
 */
import { simulator } from '../../../test/simulator';
import { renderHook, waitFor } from '@testing-library/react-native';
import { makeStore } from '@/app/store/makeStore';
import { auth } from '@/server/signIn/useAuth';
import { useGetEntryTierConfigs } from './useGetEntryTierConfigs';

beforeAll(simulator.start);
afterAll(simulator.stop);
beforeEach(async () => {
  await simulator.set();
  makeStore();
  await auth.login('dwhitfield7', 'Warm-House-7');
  await simulator.takeRequests();
});

const show = (id: string, dealerId = '104233') =>
  renderHook((shown: string) => useGetEntryTierConfigs(dealerId, 'VELMORA_ELT', shown, 'F'), { initialProps: id });
const questions = async () => (await simulator.takeRequests()).filter(({ path }) => path === '/graphql');

test('two screens that show one thermostat ask once, and a redraw keeps its rows', async () => {
  const dashboard = await show('1124T03101');
  await waitFor(() => expect(dashboard.result.current.subSystemType).toBe('1 Heat 1 Cool'));
  // There is no waiting after this one: the second screen must have its rows at once, from the
  // answer that the first one got.
  const { result, rerender } = await show('1124T03101');
  const { settingData } = result.current;
  await rerender('1124T03101');

  expect(settingData).toHaveLength(9);
  // Compares identity, not content. An equal but newly built array would fail, as it would if the
  // hook didn't memoize its rows.
  expect(result.current.settingData).toBe(settingData);
  expect(await questions()).toHaveLength(1);
});

test("no row of one thermostat stands under the next, also when that one's answer fails", async () => {
  const { result, rerender } = await show('1124T03101');
  await waitFor(() => expect(result.current.accessory).toBe('humidifier'));

  await simulator.set({ faults: [{ path: '/graphql', status: 500 }] });
  await rerender('1124T03104');
  // Checked without waiting, because the old rows must be gone as soon as the id changes, not only
  // when the new answer or its failure arrives.
  expect(result.current).toMatchObject({ settingData: [], accessory: '', subSystemType: '' });
  await waitFor(() => expect(result.current.hasFailed).toBe(true));
  expect(result.current).toMatchObject({ settingData: [], isInitialQueryLoading: false });
});

test('without a company nothing is asked, and nothing loads', async () => {
  const { result } = await show('1124T03101', '');
  expect(result.current).toMatchObject({ settingData: [], isInitialQueryLoading: false });
  expect(await questions()).toEqual([]);
});
