import { ascii, type Decoded, list, section, uint8, uint16 } from '../../bytes/section';

/** A mode's airflow: positions, counted from 1, in the list of airflow steps that aren't 0. */
const parameterDescriptor = section({
  /** 0 when the board has no such mode. */
  modeType: { at: 0, as: uint8 },
  default: { at: 1, as: uint8 },
  /** The recommended part of the range. */
  ferMin: { at: 2, as: uint8 },
  ferMax: { at: 3, as: uint8 },
  minAvailable: { at: 4, as: uint8 },
  maxAvailable: { at: 5, as: uint8 },
});
export type ParameterDescriptor = Decoded<typeof parameterDescriptor>;

/** Seconds; 0 marks an option that doesn't exist. */
const blowerDelayOptions = section({
  option1: { at: 0, as: uint8 },
  option2: { at: 1, as: uint8 },
  option3: { at: 2, as: uint8 },
  option4: { at: 3, as: uint8 },
  default: { at: 4, as: uint8 },
});
export type BlowerDelayOptions = Decoded<typeof blowerDelayOptions>;

/** Airflows in CFM; 0 for a stage that the furnace doesn't have. */
const heatAirflowOption = section({
  low: { at: 0, as: uint16 },
  intermediate: { at: 2, as: uint16 },
  high: { at: 4, as: uint16 },
});
export type HeatAirflowOption = Decoded<typeof heatAirflowOption>;

const sharedFields = {
  recipeNumber: { at: 2, as: uint16 },
  recipeVersion: { at: 4, as: uint16 },
  modelNumber: { at: 6, as: ascii(32) },
  recipeStructureVersion: { at: 38, as: uint16 },
  /** In CFM, rising; zeros fill the end. */
  airflowIndexes: { at: 40, as: list(uint16, 25) },
  highHeatMode: { at: 90, as: parameterDescriptor },
  lowHeatMode: { at: 96, as: parameterDescriptor },
  highCoolMode: { at: 102, as: parameterDescriptor },
  lowCoolMode: { at: 108, as: parameterDescriptor },
  continuousFanMode: { at: 114, as: parameterDescriptor },
  /** The board type: an `id` of `BOARD_TYPES`. */
  styleOfFurnace: { at: 120, as: uint8 },
  furnaceType: { at: 121, as: uint8 },
  heatingBlowerOffDelay: { at: 124, as: blowerDelayOptions },
  coolingBlowerOffDelay: { at: 129, as: blowerDelayOptions },
  orientation: { at: 135, as: uint8 },
  /** 0 on a furnace without temperature display. */
  recipePLCVal: { at: 140, as: uint8 },
} as const;

export const recipeLayout = section({
  ...sharedFields,
  gToggleCFN2: { at: 145, as: uint8 },
  gToggleCFN3: { at: 146, as: uint8 },
});

/** Deluxe recipes keep two heating airflow options in the bytes that hold the heat modes of the others. */
export const deluxeRecipeLayout = section({
  ...sharedFields,
  efficiencyOption1: { at: 90, as: heatAirflowOption },
  efficiencyOption2: { at: 96, as: heatAirflowOption },
  gToggleCFN2: { at: 148, as: uint8 },
  gToggleCFN3: { at: 149, as: uint8 },
  comfortOption1: { at: 150, as: heatAirflowOption },
  comfortOption2: { at: 156, as: heatAirflowOption },
});

/** The heating airflow options exist on deluxe boards only. */
export type RecipeSection = Decoded<typeof recipeLayout> & Partial<Decoded<typeof deluxeRecipeLayout>>;

export const recipeMap: (image: readonly number[]) => RecipeSection = recipeLayout.decode;
export const recipeMapForDeluxe: (image: readonly number[]) => RecipeSection = deluxeRecipeLayout.decode;
