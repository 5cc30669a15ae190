/*
 * Both calls do nothing here: nothing is offered and no screen fails.
 */
import type { Controls } from './controls.types';

export const offerControl: Controls['offerControl'] = () => {};

export const failIfAsked: Controls['failIfAsked'] = () => {};
