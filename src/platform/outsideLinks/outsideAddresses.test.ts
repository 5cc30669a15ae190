/*
 * Checks that phone numbers and postal addresses as people write them survive being put into a
 * link.
 */
import { directionsAddress, phoneAddress } from './outsideAddresses';

test.each([
  ['(555) 010-2000', 'tel:5550102000'],
  ['+1 555.010.2000', 'tel:+15550102000'],
  ['555-010-2000 ext. 12', 'tel:5550102000,12'],
  ['555 010 2000 x12', 'tel:5550102000,12'],
  ['*21#', 'tel:*21%23'],
])('"%s" is dialled as %s', (written, address) => {
  expect(phoneAddress(written)).toBe(address);
});

test('an address with signs of its own stays one destination', () => {
  const destination = '5 Ebb & Flow #2, Columbus';
  for (const app of ['google', 'apple'] as const) {
    // Unencoded, the "&" would begin another parameter and the "#" a fragment, leaving only "5 Ebb
    // " as the destination.
    const query = new URL(directionsAddress(destination, app)).searchParams;
    expect(query.get(app === 'google' ? 'destination' : 'daddr')).toBe(destination);
  }
});
