/** Where a deluxe board hands out over the bus what its tag holds in sections, and where it takes changes. */
import type { Bytes } from '../../bytes/codecs';
import { crcBytes } from '../../bytes/crc16';
import { list, uint8, uint16 } from '../../bytes/section';
import { record } from '../records/record';

export type Place = readonly [table: number, block: number];

/** What doesn't fit into one reply comes in several blocks, which are joined. */
export const sectionBlocks = {
  recipe: [
    [4, 23],
    [4, 24],
    [4, 39],
  ],
  installerSettings: [[4, 40]],
  faultIds: [
    [4, 70],
    [4, 71],
    [4, 72],
  ],
} as const;

export const places = {
  clearFaults: [3, 11],
  recipeChunk: [4, 9],
  recipeStatus: [4, 10],
  settings: [4, 50],
  settingsReply: [4, 51],
} as const;

export const clearFaultsRequest = [0, 0xaa, 0, 0];

/** Cuts or pads to that length. */
export const fillZeros = (bytes: Bytes, length: number) => Array.from({ length }, (_, index) => bytes[index] ?? 0);

/** The settings section without its CRC. */
export const settingsLength = 30;

export function settingsPacket(image: Bytes) {
  const settings = image.slice(0, settingsLength);
  return fillZeros([...settings, ...crcBytes(settings)], 50);
}

export const recipeChunkSize = 200;

export const recipeChunk = record({
  count: { at: 0, as: uint8 },
  offset: { at: 1, as: uint16 },
  /** The first word of the recipe. */
  recipeLength: { at: 3, as: uint16 },
  bytes: { at: 5, as: list(uint8, recipeChunkSize) },
});
