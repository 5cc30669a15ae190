/**
 * How a control board's NFC memory is laid out: pages of 4 bytes in sectors of 256 pages, blocks of 4 pages, and six
 * sections whose places the header names. Most sections begin with their length and end with a CRC.
 */

import type { SectionName } from '../../board/boardData';
import { type HeaderInfo, headerInfoMap } from '../../board/maps/header';
import { type Bytes, unsign2Byte } from '../../bytes/codecs';
import { crcBytes } from '../../bytes/crc16';

export const headerPages = { first: 0xd8, last: 0xdf };
export const powerPages = { first: 0xec, last: 0xed };

const blocksPerSector = 64;
const pagesPerBlock = 4;

export const fastRead = (first: number, last: number) => [0x3a, first, last];
export const writePage = (page: number, data: Bytes) => [0xa2, page, ...data];
export const unlock = (password: Bytes) => [0x1b, ...password];
export const sectorSelect = { announce: [0xc2, 0xff], choose: (sector: number) => [sector, 0, 0, 0] };

/** The chip refuses a command with a single byte that isn't its ACK. */
export const isRefusal = (answer: Bytes) => answer.length === 1 && ((answer[0] ?? 0) & 0x0f) !== 0x0a;

/** The board keeps these two bytes there while it has no power. */
export const isPoweredOff = (answer: Bytes) => answer[3] === 0x48 && answer[4] === 0x08;

/** Where a section lies; nothing when the board doesn't have it. */
export function sectionPlace({ startBlock, blockCount }: HeaderInfo, name: SectionName) {
  const start = startBlock[name];
  if (start === 0) return undefined;
  const sector = start < blocksPerSector ? 0 : 1;
  return {
    sector,
    firstPage: (start - sector * blocksPerSector) * pagesPerBlock,
    pages: blockCount[name] * pagesPerBlock,
  };
}

export const endsWithItsCrc = (bytes: Bytes) => {
  const [low, high] = crcBytes(bytes.slice(0, -2));
  return bytes.at(-2) === low && bytes.at(-1) === high;
};

/** A header whose sections don't fit the memory would make reads and writes run into foreign pages. */
export function _isHeaderInfoValid(header: Bytes) {
  // The CRC of nothing but zeros is 0: empty memory would pass for a board without sections.
  if (header.length !== 32 || !endsWithItsCrc(header) || header.every((byte) => byte === 0)) return false;
  const { startBlock, blockCount } = headerInfoMap(header);
  return (Object.keys(startBlock) as SectionName[]).every((name) => {
    const start = startBlock[name];
    const count = blockCount[name];
    const end = start < blocksPerSector ? blocksPerSector : 2 * blocksPerSector;
    return start <= 127 && count <= 127 && (start === 0 || start + count <= end);
  });
}

/** The section's own length, its length word and CRC included; nothing when that can't be. */
export function sectionLength(image: Bytes) {
  const length = unsign2Byte(image[0] ?? 0, image[1] ?? 0);
  return length >= 4 && length <= image.length ? length : undefined;
}

/** Whether a section holds what was once written as a whole. */
export function isWhole(image: Bytes | undefined) {
  const length = image && sectionLength(image);
  return length !== undefined && endsWithItsCrc(image?.slice(0, length) ?? []);
}

/** The section without the filler behind it, and with a fresh CRC. */
export function updateCrc(image: Bytes) {
  const length = sectionLength(image);
  if (length === undefined) throw new RangeError('The section has no sound length');
  const kept = image.slice(0, length - 2);
  return [...kept, ...crcBytes(kept)];
}
