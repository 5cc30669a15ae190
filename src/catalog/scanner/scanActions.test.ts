/*
 * Checks what a scanned text leads to at each kind of place, and that the brand of the build
 * decides which serial numbers are foreign. Only the brand is mocked; the real label and serial
 * number rules run.
 */
import { readScannedCode, type ScanPlace } from './scanActions';

let mockBrand = 'velmora';
// The brand is read at each call, so a test can change it after the import. The name must begin
// with "mock" for Jest to allow it in this hoisted factory.
jest.mock('@/core/configuration/config', () => ({ getAppName: () => mockBrand }));
beforeEach(() => {
  mockBrand = 'velmora';
});

const nowhere: ScanPlace = { opensProducts: false, expectsThermostatCode: false, isHandedOver: false };
const home = { ...nowhere, opensProducts: true, isHandedOver: true };
const thermostat = { ...nowhere, expectsThermostatCode: true, isHandedOver: true };
const field = { ...nowhere, isHandedOver: true };

// The same text changes its action with the place: "SA123456789" is refused at home but handed
// over to a field.
test.each([
  ['home', 'S1234B56789', home, 'openSerial'],
  ['home', '1PAB1234', home, 'openModel'],
  ['home', 'SA123456789', home, 'refuseForeignSerial'],
  ['home', 'HELLO', home, 'handOver'],
  ['the thermostat set-up', 'A1B2C3D4E5F6', thermostat, 'checkThermostatCode'],
  ['the thermostat set-up', 'S1234B56789', thermostat, 'checkThermostatCode'],
  ['a field for a serial number', 'SA123456789', field, 'handOver'],
  ['a field for a serial number', 'HELLO', field, 'handOver'],
  ['a screen that wants no text', 'S1234B56789', nowhere, 'handOver'],
  ['a screen that wants no text', '1PAB1234', nowhere, 'handOver'],
  ['a screen that wants no text', 'HELLO', nowhere, 'explainUnknown'],
])('at %s, %s leads to: %s', (_, text, place, action) => {
  expect(readScannedCode(text, place).action).toBe(action);
});

test('the Zul build refuses serial numbers of the main brands', () => {
  mockBrand = 'zul';
  expect(readScannedCode('S1234B56789', home).action).toBe('refuseForeignSerial');
  expect(readScannedCode('SA123456789', home).action).toBe('openSerial');
});
