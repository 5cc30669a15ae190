/*
 * Draws the equipment card against a simulated server and checks where each pressed tile leads.
 * `show` draws a unit in a store with brands set and gives back a function that swaps in another
 * unit, and `follow` waits for a tile, presses it and gives the arguments of the last navigation.
 * The simulator must run before the first drawing, since the card starts its look-ups then.
 */
import { simulator } from '../../test/simulator';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { navigate } from '@/core/navigation/navigate';
import { setBrands } from '@/server/user/userSlice';
import { ProductInfo } from './ProductInfo';

// Navigation is replaced by a mock, so a press leaves its route and parameters to be read and no
// navigator is needed.
jest.mock('@/core/navigation/navigate');

beforeAll(simulator.start);
afterAll(simulator.stop);

type Unit = ComponentProps<typeof ProductInfo>;

async function show(unit: Unit) {
  const store = makeStore();
  store.dispatch(setBrands(['velmora', 'unknown']));
  const tiles = (props: Unit) => (
    <Provider store={store}>
      <ProductInfo {...props} />
    </Provider>
  );
  const { rerender } = await render(tiles(unit));
  // The next unit is drawn into the same tree and store, so hooks and cached answers live on. That
  // is what could let data of the former unit show through.
  return (next: Unit) => rerender(tiles(next));
}

/** Waits until the tile can be pressed, and gives where it leads. */
async function follow(name: string) {
  // A tile may be disabled until the answers it needs have come, so pressing at once could do
  // nothing.
  await waitFor(() => expect(screen.getByLabelText(name)).toBeEnabled(), { timeout: 20_000 });
  await fireEvent.press(screen.getByLabelText(name));
  return jest.mocked(navigate).mock.lastCall;
}

test("a unit's tiles lead to its own parts, papers and warranty, and never to those of the unit before", async () => {
  const unit = { type: 'Outdoor Unit', productName: 'Heat Pump', modelNumber: '94KJ24', serialNumber: '2419E08834' };
  const showNext = await show(unit);
  // The digits at the end of the model number are cut off for the warranty: 94KJ24 becomes 94KJ.
  expect(await follow('Warranty Information')).toEqual([
    'Entitlement Overview',
    { serialNumber: '2419E08834', modelNumber: '94KJ' },
  ]);
  // The parts need the full number from the product details, 94KJ24A003, and not the shorter one
  // the unit reports.
  expect(await follow('View Parts')).toEqual(['Parts', { modelNumber: '94KJ24A003', productName: 'Heat Pump' }]);
  expect(await follow('All Literature')).toEqual([
    'Literature',
    {
      q: '94KJ',
      max: 500,
      brand: 'Velmora',
      type: 'documents',
      Language: ['EN'],
      DocStatus: ['Current'],
      LimitFacetCountOn: ['ProdModelNumList_f'],
    },
  ]);

  // The second unit has another model and no serial number, so its warranty tile must turn grey
  // though the first unit's was open.
  await showNext({ ...unit, modelNumber: '83V224A003', serialNumber: '' });
  expect(screen.getByLabelText('Warranty Information')).toBeDisabled();
  expect(await follow('View Parts')).toMatchObject(['Parts', { modelNumber: '83V224A003' }]);
  expect(await follow('All Literature')).toMatchObject(['Literature', { q: '83V2' }]);
});

test('a wall control has no parts, and its data are those of its family', async () => {
  await show({ type: 'Wall Control', productName: 'Control', modelNumber: 'KZ139-W', serialNumber: '' });
  // Product Data can be pressed from the first drawing. Waiting for the literature first gives the
  // look-ups time to answer.
  await follow('All Literature');
  expect(screen.queryByLabelText('View Parts')).toBeNull();
  expect(await follow('Product Data')).toMatchObject(['Product Data', { modelNumber: 'KZ139-W', productURN: 'KZ139' }]);
});

test('a failed search for papers can be made again in their list', async () => {
  await simulator.set({ faults: [{ path: '/search', status: 502 }] });
  await show({ type: 'Wall Control', productName: 'Control', modelNumber: 'KZ139-W', serialNumber: '' });
  // The tile stays open after the failed search and passes the search on, so the list can run it
  // again.
  expect(await follow('All Literature')).toMatchObject(['Literature', { q: 'KZ139' }]);
});
