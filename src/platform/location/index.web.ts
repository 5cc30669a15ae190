import { benchSwitch } from '../bench.web';
import type { Location, Position } from './types';

const columbus = { latitude: 39.9612, longitude: -82.9988 };
const places: Record<string, Position> = {
  columbus,
  toronto: { latitude: 43.6532, longitude: -79.3832 },
  /** An address without a postal code. */
  countryRoad: { latitude: 39.42, longitude: -82.53 },
  /** No address at all. */
  lake: { latitude: 42.2, longitude: -81.2 },
};

/** One of the places, "refused", "slow", or "off" when the phone's location services are. */
const position = benchSwitch('position', 'columbus');

export const isLocationOn: Location['isLocationOn'] = async () => position.get() !== 'off';

export const hasLocationPermission: Location['hasLocationPermission'] = async () => position.get() !== 'refused';

export const requestLocation: Location['requestLocation'] = hasLocationPermission;

export const currentPosition: Location['currentPosition'] = async () => {
  const chosen = position.get();
  if (chosen === 'refused') throw new Error('The user has refused the position');
  if (chosen === 'off') throw new Error('Location services are off');
  if (chosen === 'slow') await new Promise((found) => setTimeout(found, 5000));
  return places[chosen] ?? columbus;
};
