/** Which of a customer's cards a new status record draws again. */
import { simulator } from '../test/simulator';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { CustomerDetails } from '@/connected/dashboard/CustomerDetails';
import { selectProperty } from '@/server/connectedSystems/findProperties';
import { ask, questions } from '@/server/connectedSystems/systemData';
import { auth } from '@/server/signIn/useAuth';
import { findCustomers } from '../test/systems';
import { figure } from './figure';

/**
 * Collects the type of product at each draw of a card; the test empties it before the step it
 * measures.
 */
const mockDrawn: string[] = [];

// The profiler stands inside a `memo` like the card's own, so it counts what the card itself draws.
jest.mock('@/connected/dashboard/customer/CustomerDetailCard', () => {
  const { memo, Profiler } = require('react');
  const { CustomerDetailCard: Card } = jest.requireActual('@/connected/dashboard/customer/CustomerDetailCard');
  // The outer `memo` compares the props one by one, so a card whose props stay the same is skipped
  // and adds nothing to the list.
  return {
    CustomerDetailCard: memo((props: { product: { type: string } }) => (
      <Profiler id={props.product.type} onRender={(type: string) => mockDrawn.push(type)}>
        <Card {...props} />
      </Profiler>
    )),
  };
});

beforeAll(simulator.start);
afterAll(simulator.stop);

test('a new status record', async () => {
  const store = makeStore();
  await auth.login('dwhitfield7', 'Warm-House-7');
  for (const property of await findCustomers('Holloway')) selectProperty(property);
  await render(
    <Provider store={store}>
      <CustomerDetails />
    </Provider>,
  );
  // Waits until the pictures, names and faults are all there and nothing is loading. An answer
  // that came later would draw cards again and be blamed on the status record.
  await waitFor(() => {
    expect(screen.getAllByTestId('productPicture')).toHaveLength(3);
    expect(screen.getAllByText(/Solvane® \d\d/)).toHaveLength(2); // the catalog's own names
    expect(screen.getAllByTestId('fault')).toHaveLength(4);
    expect(screen.queryByRole('progressbar')).toBeNull();
  });

  mockDrawn.length = 0;
  // `act` lets the answer and the draws it causes finish before the list is looked at.
  await act(() => ask(questions.wallControlStatus));
  // The wall control's card has to be drawn, or the 0 below would hold merely because no new
  // record arrived.
  expect(mockDrawn).toContain('Wall Control');
  figure(
    "A new status record: drawings of the units' cards",
    mockDrawn.filter((type) => type !== 'Wall Control').length,
    0,
  );
});
