/*
 * Pins which texts count as serial numbers and which of them each brand regards as foreign. The
 * table rows run against a mocked app name that changes between the expectations, so one row
 * covers both brand families and an unknown brand, which gets undefined instead of false.
 */
import { handleSerialNumberInput, isSerial } from './serialNumbers';

/**
 * Jest lifts the mock above the imports and lets its factory use outer variables only if their
 * names start with "mock". The getter reads this at call time, so assigning it switches the brand.
 */
let mockBrand = 'velmora';
jest.mock('@/core/configuration/config', () => ({ getAppName: () => mockBrand }));

test.each([
  ['A123456789', true],
  ['k123456789', true],
  ['1234B56789', true],
  ['1234b567890', true],
  ['123456789012345678', true],
  ['12345678901234567', false],
  ['AB12345678', false],
  ['A12345678 ', false],
  ['A123456789\n', false],
  ['S1234B56789', false],
  ['1234B5678901', false],
  ['', false],
])('%j is a serial number: %s', (text, expected) => {
  expect(isSerial(text)).toBe(expected);
});

test.each([
  ['A123456789', true, false],
  ['1234B56789', false, true],
  ['1234B567890', false, false],
  ['123456789012345678', false, false],
  ['AB12345678', false, false],
])('%s is foreign to the main brands: %s, to Zul: %s', (serial, toMainBrands, toZul) => {
  for (const brand of ['velmora', 'ostrel', 'daxo']) {
    mockBrand = brand;
    expect(handleSerialNumberInput(serial)).toBe(toMainBrands);
  }
  mockBrand = 'zul';
  expect(handleSerialNumberInput(serial)).toBe(toZul);
  mockBrand = 'other';
  expect(handleSerialNumberInput(serial)).toBeUndefined();
});
