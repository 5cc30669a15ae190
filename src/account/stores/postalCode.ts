import { geolocation } from '@/core/access/geolocation';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { geolocationToAdress } from './reverseGeocoding';

const american = /^\d{5}(-\d{4})?$/;
/** Canadian codes leave out letters that are easily mistaken for others, W and Z also in the first place. */
const canadian = /^[ABCEGHJ-NPRSTVXY]\d[ABCEGHJ-NPRSTV-Z][ -]?\d[ABCEGHJ-NPRSTV-Z]\d$/i;

export const isPostalCode = (text: string) => american.test(text) || canadian.test(text);

/** The postal code at the phone's position. Nothing when the position, the address or its code can't be found out. */
export async function findPostalCode() {
  try {
    const { latitude, longitude } = await geolocation();
    const position = { latitude: String(latitude), longitude: String(longitude) };
    logAnalyticsEvent(eventNames.locationCaptured, position);
    const { results } = await geolocationToAdress(position.latitude, position.longitude);
    return results?.[0]?.address_components?.find(({ types }) => types?.[0] === 'postal_code')?.long_name;
  } catch {
    return undefined;
  }
}
