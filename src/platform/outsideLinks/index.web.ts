/*
 * Lists addresses on the bench instead of opening them. Dialling and directions build their
 * address first, then share one guard, which drops the same address when it comes again within 500
 * ms.
 */
import { noteLeaving } from '../bench.web';
import { oncePerDoubleTap } from './oncePerDoubleTap';
import { directionsAddress, phoneAddress } from './outsideAddresses';
import type { OutsideLinks } from './types';

/** The bench lists what the phone would open. */
export const openAddress: OutsideLinks['openAddress'] = oncePerDoubleTap(async (address) =>
  noteLeaving('Opened addresses', address, { link: address }),
);

export const dial: OutsideLinks['dial'] = (phone) => openAddress(phoneAddress(phone));

export const openDirections: OutsideLinks['openDirections'] = (destination, app) =>
  openAddress(directionsAddress(destination, app));
