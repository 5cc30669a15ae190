import { uint8 } from '../../bytes/section';
import { record } from './record';

/** The module's link to the bus. Addresses are those of `BUS_ADDRESSES`. */
export const table8Block11 = record({
  btmAPIVersion: { at: 0, as: uint8 },
  btmQLNAddress: { at: 1, as: uint8 },
  controlBoardQLNAddress: { at: 2, as: uint8 },
  wallControlQLNAddress: { at: 3, as: uint8 },
  controlBoardDiscoveryStatus: { at: 4, as: uint8 },
  wallControlDiscoveryStatus: { at: 5, as: uint8 },
});
