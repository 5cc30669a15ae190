import type { Bytes } from './codecs';

/** CRC-16/ARC, which guards every block of a control board's memory. */
export function crc16(bytes: Bytes) {
  let crc = 0;
  for (const byte of bytes) {
    crc ^= byte;
    for (let bit = 0; bit < 8; bit++) crc = crc & 1 ? (crc >>> 1) ^ 0xa001 : crc >>> 1;
  }
  return crc;
}

/** The order in which boards store it: low byte first, unlike every other number. */
export const crcBytes = (bytes: Bytes) => {
  const crc = crc16(bytes);
  return [crc & 0xff, crc >>> 8];
};
