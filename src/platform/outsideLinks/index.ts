import { Linking } from 'react-native';
import { oncePerDoubleTap } from './oncePerDoubleTap';
import { directionsAddress, phoneAddress } from './outsideAddresses';
import type { OutsideLinks } from './types';

export const openAddress: OutsideLinks['openAddress'] = oncePerDoubleTap((address) => Linking.openURL(address));

// A tablet has no dialer, and a phone may have no maps: the tap then does nothing.
export const dial: OutsideLinks['dial'] = (phone) => openAddress(phoneAddress(phone)).catch(() => {});

export const openDirections: OutsideLinks['openDirections'] = (destination, app) =>
  openAddress(directionsAddress(destination, app)).catch(() => {});
