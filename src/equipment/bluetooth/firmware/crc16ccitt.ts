/** CRC-16/CCITT-FALSE, which guards a firmware file from the server to the module. Frames have another one. */
export function crc16ccitt(bytes: Iterable<number>) {
  let crc = 0xffff;
  for (const byte of bytes) {
    crc ^= byte << 8;
    for (let bit = 0; bit < 8; bit++) crc = (crc & 0x8000 ? (crc << 1) ^ 0x1021 : crc << 1) & 0xffff;
  }
  return crc;
}
