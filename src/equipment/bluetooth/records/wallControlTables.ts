/*
 * Lays out two blocks of one byte each: curtailment and heat pump demand.
 */
import { uint8 } from '../../bytes/section';
import { record } from './record';

export const table47Block13 = record({
  curtailment: { at: 0, as: uint8 },
});

/** In per cent. */
export const table49Block50 = record({
  heatPumpDemand: { at: 0, as: uint8 },
});
