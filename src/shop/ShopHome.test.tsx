/*
 * Runs the shop's tab against the simulator: a search fails, offers a retry, and the retry finds
 * the part.
 */
import { simulator } from '../../test/simulator';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { ShopMarlo } from './ShopHome';

beforeAll(simulator.start);
afterAll(simulator.stop);

const see = (text: string) => screen.findByText(text, {}, { timeout: 20_000 });

test("a failed search doesn't pass for a part that the shop hasn't got", async () => {
  await render(
    <Provider store={makeStore()}>
      <ShopMarlo />
    </Provider>,
  );
  await see('Motors');

  // The fault is set only after the page has loaded, so that it meets the search and not the first
  // requests.
  await simulator.set({ faults: [{ path: '/shop/' }] });
  await fireEvent.changeText(screen.getByTestId('searchTextBox'), '1184-305');
  await fireEvent.press(screen.getByTestId('searchIcon'));
  const retry = await see('Retry');

  // Without arguments the faults are gone, and the retry can succeed.
  await simulator.set();
  await fireEvent.press(retry);
  await see('1184-305');
  expect(screen.queryByText('Retry')).toBeNull();
});
