/*
 * Checks the form of postal codes, the order of stores, and the race between a slow position and a
 * user who types. The last one draws the whole `StoreLocator` with a real Redux store, while
 * position, address service and network are replaced.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { geolocation } from '@/core/access/geolocation';
import { Text } from '@/ui/Text';
import { isPostalCode } from './postalCode';
import { geolocationToAdress } from './reverseGeocoding';
import { StoreLocator } from './StoreLocator';
import { nearestFirst } from './useStoreSearch';

jest.mock('@/core/access/geolocation');
jest.mock('./reverseGeocoding');
// The list draws its rows bit by bit, at times that no test waits for.
jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'nextTick', 'setImmediate'] });

// "1234 " is long enough to be searched but has four digits. The last two rows put a D, which
// Canadian codes leave out, in the first and in the third place.
test.each([
  ['43215', true],
  ['43215-1806', true],
  ['432155', false],
  ['1234 ', false],
  ['K1A 0B1', true],
  ['k1a-0b1', true],
  ['D1A 0B1', false],
  ['K1D 0B1', false],
])('"%s" is a postal code: %s', (text, expected) => {
  expect(isPostalCode(text)).toBe(expected);
});

test('the nearest store comes first, equal ones keep their order, and those without a distance come last', () => {
  const stores = [undefined, '10.5', 'far', 2, '9', 2].map((distance, index) => ({
    companyId: String(index),
    companyName: '',
    distance,
  }));
  // The ids are the indexes from above. 9 before 10.5 shows that texts are compared as numbers, 3
  // before 5 that equal distances keep their order, and 0 before 2 that the same holds for those
  // without one.
  expect(nearestFirst(stores).map(({ companyId }) => companyId)).toEqual(['3', '5', '4', '1', '0', '2']);
});

test.each([
  ['fills the empty field', '', '43215'],
  ['leaves alone what is being typed', '787', '787'],
])('a position that is found late %s', async (_, typed, expected) => {
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
  // Replaced below by the promise's own `resolve`, so the test decides when the position arrives.
  let find = (_position: { latitude: number; longitude: number }) => {};
  jest.mocked(geolocation).mockReturnValue(new Promise((found) => (find = found)));
  jest.mocked(geolocationToAdress).mockResolvedValue({
    results: [{ address_components: [{ types: ['route'] }, { types: ['postal_code'], long_name: '43215' }] }],
  });
  await render(
    <Provider store={makeStore()}>
      <StoreLocator heading={<Text>Find a Store</Text>} />
    </Provider>,
  );
  const field = screen.getByTestId('zipSearchTextBox');
  if (typed) await fireEvent.changeText(field, typed);
  // The position comes after the typing. `act` lets the promises behind it and the resulting
  // render finish before the field is read.
  await act(async () => find({ latitude: 39.9, longitude: -83 }));
  expect(screen.getByTestId('zipSearchTextBox')).toHaveProp('value', expected);
});
