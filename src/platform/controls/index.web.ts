import { benchAction, benchSwitch } from '../bench.web';
import type { Controls } from './types';

export const offerControl: Controls['offerControl'] = benchAction;

const nextScreenFails = benchSwitch('nextScreenFails', false);

export const failIfAsked: Controls['failIfAsked'] = () => {
  if (!nextScreenFails.get()) return;
  // React draws a failed screen a second time at once, which has to fail as well.
  setTimeout(() => nextScreenFails.set(false));
  throw new Error('The bench made this screen fail');
};
