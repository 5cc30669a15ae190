/*
 * Renders ProductDataScreen against a simulated server and checks how a failed look-up differs
 * from an unknown model. The simulator runs for the whole file, so each test sets its state before
 * it renders.
 */
import { simulator } from '../../../test/simulator';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps, PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { ProductDataScreen } from './ProductDataScreen';

// A section would still be sliding open when its test ends.
jest.mock('@/ui/layout/Accordion', () => ({ Accordion: ({ children }: PropsWithChildren) => children }));

beforeAll(simulator.start);
afterAll(simulator.stop);

const noDetails = 'We can not display any details for this product.';
const see = (text: string) => screen.findByText(text, {}, { timeout: 20_000 });

/**
 * With only a model number in the route, the screen has to get the urn from the catalog first. The
 * new store for each call keeps answers cached by one test out of the next.
 */
function openWithoutUrn(modelNumber: string) {
  const props = { route: { params: { modelNumber } } } as ComponentProps<typeof ProductDataScreen>;
  return render(
    <Provider store={makeStore()}>
      <ProductDataScreen {...props} />
    </Provider>,
  );
}

test('a failed catalog look-up is told, and Retry brings the data', async () => {
  await simulator.set({ faults: [{ path: '/apps/catalog/product/' }] });
  await openWithoutUrn('73QZK-A040-10L1A');
  const retry = await see('Retry');
  expect(screen.queryByText(noDetails)).toBeNull();

  // The fault is lifted only after Retry has appeared, so the data can only come from the second
  // attempt.
  await simulator.set();
  await fireEvent.press(retry);
  expect(await see('115 V')).toBeOnTheScreen();
});

test("a model that the catalog doesn't know has no details, and nothing to retry", async () => {
  await simulator.set();
  await openWithoutUrn('OTHER-MAKE-1');
  await see(noDetails);
  expect(screen.queryByText('Retry')).toBeNull();
});
