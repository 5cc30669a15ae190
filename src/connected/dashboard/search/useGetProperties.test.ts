/*
 * Renders the hook with the server's search and the feature switch replaced, and looks at the
 * results it hands out. One test covers which homes are left out, the other what happens when
 * answers arrive in the wrong order.
 */
import { act, renderHook } from '@testing-library/react-native';
import { isFeatureIncluded } from '@/core/configuration/features';
import type { PropertyRecord } from '@/server/connectedSystems/customerQueries';
import { findProperties } from '@/server/connectedSystems/findProperties';
import { type Search, useGetProperties } from './useGetProperties';

jest.mock('@/server/connectedSystems/findProperties', () => ({ findProperties: jest.fn() }));
// The rest of the module stays real, so just the switch is in the tests' hands.
jest.mock('@/core/configuration/features', () => ({
  ...jest.requireActual('@/core/configuration/features'),
  isFeatureIncluded: jest.fn(),
}));

/**
 * The default replaces undefined alone, so a customer given as null stays null.
 */
const home = (id: string, systemType: string, customer: object | null = {}) =>
  ({ id, customer, systems: [{ products: [{ systemType }] }] }) as PropertyRecord;

const start = () =>
  renderHook((search: Search) => useGetProperties('DCR', search), { initialProps: { searchTerm: 'a' } });

test.each([
  [true, ['entry-level', 'zoned']],
  [false, ['zoned']],
])('with the search for entry-level homes %s, rows without a customer are left out', async (isIncluded, ids) => {
  jest.mocked(isFeatureIncluded).mockReturnValue(isIncluded);
  jest
    .mocked(findProperties)
    .mockResolvedValue([home('nobody', 'SOLVANE', null), home('entry-level', 'VELMORA_ELT'), home('zoned', 'SOLVANE')]);
  const { result } = await start();
  expect(result.current.searchResults.map(({ id }) => id)).toEqual(ids);
});

test('the late answer to an earlier search changes nothing', async () => {
  // Held open by hand: the first search gets this promise, the second is answered without delay,
  // and only then does the first one resolve.
  const late = Promise.withResolvers<PropertyRecord[]>();
  jest
    .mocked(findProperties)
    .mockReturnValueOnce(late.promise)
    .mockResolvedValue([home('b', 'SOLVANE')]);
  const { result, rerender } = await start();
  await rerender({ searchTerm: 'b' });
  await act(async () => late.resolve([home('a', 'SOLVANE')]));
  expect(result.current).toMatchObject({ searchResults: [{ id: 'b' }], loading: false });
});
