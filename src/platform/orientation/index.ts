import type { Orientation } from './types';

/** A phone is turned by the option `orientation` with which the screen is registered. */
export const useLandscape: Orientation['useLandscape'] = () => {};
