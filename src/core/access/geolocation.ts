import { currentPosition, requestLocation } from '@/platform/location';
import { inTime } from '../inTime';

const patience = 10_000;

/** Where the phone is now. Asks for permission first. Rejects when that is refused, or the position isn't found in time. */
export async function geolocation() {
  await requestLocation();
  return inTime(patience, currentPosition());
}
