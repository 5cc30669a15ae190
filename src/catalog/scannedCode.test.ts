/*
 * Pins how label texts are cut into serial and model numbers, and which texts count as a
 * thermostat code. Many rows fit several rules, so they also hold the order of the rules in place.
 */
import { filterModelFromBarCode, filterSerialFromBarCode, isValidEntryTierQRCode } from './scannedCode';

test.each([
  ['1234B56789', '1234B56789'],
  ['S1234B56789', '1234B56789'],
  ['SL1S1234B56789', '1234B56789'],
  ['S1234B56789ZI00X11', '1234B56789'],
  ['&&S1234B56789', '1234B56789'],
  ['0&&S1234B56789', '1234B5678'],
  ['ZIAB1234&&S1234B56789', ''],
  ['ZIAB12345678S1', '8S'],
  ['Smart Thermostat 0A1B2C', 'Smart Thermostat 0A1B2C'],
  ['XYZ-000000-1234B56789-00A1', '56789-00A1'],
  ['12345678901234567890', '12345678901234567890'],
  ['', ''],
])('the serial number within %j is %j', (text, serial) => {
  // For "ZIAB12345678S1" the S is at 12, so the bounds 13 and 11 swap and give "8S". Twenty
  // characters stay whole; only longer texts keep their last ten.
  expect(filterSerialFromBarCode(text)).toBe(serial);
});

test.each([
  ['1PAB1234', 'AB1234', true],
  ['ZIAB12345678S1', 'AB12345678S1', true],
  ['BAB12341', 'AB1234', true],
  ['B1', '', true],
  ['1pAB1234', '1pAB1234', false],
  ['S1234B56789', 'S1234B56789', false],
])('the model number within %s is %j, marked as one: %s', (text, modelNumber, isModel) => {
  expect(filterModelFromBarCode(text)).toEqual({ modelNumber, isModel });
});

test.each([
  ['A1B2C3D4E5F6', true],
  ['a1b2c3d4e5f6', true],
  ['A1:B2:C3:D4:E5:F6', false],
  ['A1B2C3D4E5G6', false],
  ['A1B2C3D4E5F6A', false],
])('%s is a thermostat code: %s', (text, expected) => {
  expect(isValidEntryTierQRCode(text)).toBe(expected);
});
