import { ascii, uint8, uint16 } from '../../bytes/section';
import { record } from './record';

/** How far the indoor control is with a recipe that is being written. */
export const table4Block10 = record({
  startingByte: { at: 0, as: uint16 },
  numberOfBytes: { at: 2, as: uint8 },
  recipeSavedNTAG: { at: 3, as: uint8 },
  recipeValidNTAG: { at: 4, as: uint8 },
  recipeVersion: { at: 5, as: uint16 },
  furnaceStyle: { at: 7, as: uint8 },
  furnaceStyle2: { at: 8, as: uint8 },
  furnaceStyle3: { at: 9, as: uint8 },
  furnaceStyle4: { at: 10, as: uint8 },
  furnaceStyle5: { at: 11, as: uint8 },
  furnaceStyle6: { at: 12, as: uint8 },
  furnaceStyle7: { at: 13, as: uint8 },
  furnaceStyle8: { at: 14, as: uint8 },
  furnaceStyle9: { at: 15, as: uint8 },
  furnaceStyle10: { at: 16, as: uint8 },
});

/** The furnace's secondary control. */
export const table4Block30 = record({
  /** Part number, hyphen and software version. */
  softwarePartNumber: { at: 0, as: ascii(16) },
  demandState: { at: 16, as: uint8 },
  heatFSMState: { at: 17, as: uint8 },
  secondaryInputs: { at: 18, as: uint16 },
  secondaryOutputs: { at: 20, as: uint16 },
  heatFSMTimer1: { at: 22, as: uint16 },
  heatFSMTimer2: { at: 24, as: uint16 },
});
