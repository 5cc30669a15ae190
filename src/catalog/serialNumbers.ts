import { getAppName } from '@/core/configuration/config';
import { constants } from '@/core/constants';

/** Whether a text has the shape of a serial number, of either brand family. */
export const isSerial = (text: string) => /^([A-Za-z]\d{9}|\d{4}[A-Za-z]\d{5,6}|\d{18})$/.test(text);

const matchesKyvFormat = (serial: string) => /^\d{4}[A-Za-z]\d{5}$/.test(serial);
const matchesZulFormat = (serial: string) => /^[A-Za-z]\d{9}$/.test(serial);

/**
 * Whether a serial belongs to the other brand family, whose products this build doesn't serve.
 * The longer forms are used by both families, so they are never foreign.
 */
export function handleSerialNumberInput(serial: string): boolean | undefined {
  const { VELMORA, OSTREL, DAXO, ZUL } = constants.BRANDS;
  switch (getAppName()) {
    case VELMORA:
    case OSTREL:
    case DAXO:
      return matchesZulFormat(serial);
    case ZUL:
      return matchesKyvFormat(serial);
    default:
      return undefined;
  }
}
