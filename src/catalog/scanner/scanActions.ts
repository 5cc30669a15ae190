import { filterModelFromBarCode, filterSerialFromBarCode } from '../scannedCode';
import { handleSerialNumberInput, isSerial } from '../serialNumbers';

/** Where a code was scanned. */
export type ScanPlace = {
  /** The home search, from where a scanned product opens at once. */
  opensProducts: boolean;
  /** The thermostat's set-up, which takes only the code on its tab. */
  expectsThermostatCode: boolean;
  /** The calling screen wants the text. */
  isHandedOver: boolean;
};

type Scanned = { isSerial: boolean; isForeign: boolean; isModel: boolean };

/** What a scanned code does. The first row that fits counts. */
const rows = [
  { action: 'checkThermostatCode', when: (_: Scanned, place: ScanPlace) => place.expectsThermostatCode },
  { action: 'refuseForeignSerial', when: (code, place) => place.opensProducts && code.isSerial && code.isForeign },
  { action: 'openSerial', when: (code, place) => place.opensProducts && code.isSerial },
  { action: 'openModel', when: (code, place) => place.opensProducts && code.isModel },
  { action: 'handOver', when: (code, place) => place.isHandedOver || code.isSerial || code.isModel },
  { action: 'explainUnknown', when: () => true },
] as const satisfies { action: string; when: (code: Scanned, place: ScanPlace) => boolean }[];

export type ScanAction = (typeof rows)[number]['action'];

export function readScannedCode(text: string, place: ScanPlace) {
  const serialNumber = filterSerialFromBarCode(text);
  const { modelNumber, isModel } = filterModelFromBarCode(text);
  const code = {
    isSerial: isSerial(serialNumber),
    isForeign: handleSerialNumberInput(serialNumber) === true,
    isModel,
  };
  const action: ScanAction = rows.find(({ when }) => when(code, place))?.action ?? 'explainUnknown';
  return { serialNumber, modelNumber, action };
}
