import { decimalToHex, hexToByteArray, toAscArray } from '../../bytes/codecs';
import { crc16 } from '../../bytes/crc16';

/**
 * Opens the protected pages: the four hexadecimal digits of a CRC over salt and tag identifier, low byte first, as
 * ASCII codes. Nothing when there is neither salt nor identifier.
 */
export function tagPassword(salt: string, tagId: string) {
  const bytes = hexToByteArray(salt + tagId)?.map((pair) => Number.parseInt(pair, 16));
  if (!bytes) return undefined;
  const digits = decimalToHex(crc16(bytes), 4);
  return toAscArray(digits.slice(2) + digits.slice(0, 2), 4);
}
