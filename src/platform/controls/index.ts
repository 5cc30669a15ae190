/*
 * Offers nothing and makes no screen fail, since both calls are empty.
 */
import type { Controls } from './types';

export const offerControl: Controls['offerControl'] = () => {};

export const failIfAsked: Controls['failIfAsked'] = () => {};
