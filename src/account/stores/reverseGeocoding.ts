import { config } from '@/core/configuration/config';
import { send } from '@/server/rest/sendRequest';

/** What the address service knows of a position, the best match first. Nothing at sea. */
export type Geocoding = {
  results?: {
    formatted_address?: string;
    address_components?: { types?: string[]; long_name?: string }[];
  }[];
};

/** Looks up the address at a position, given in degrees. Rejects when the service refuses or gives no answer. */
export function geolocationToAdress(latitude: string, longitude: string): Promise<Geocoding> {
  const query = new URLSearchParams({ latlng: `${latitude},${longitude}`, key: config.GOOGLE_MAPS_API_KEY ?? '' });
  return send(`${config.API_ENDPOINTS.GOOGLE_MAPS}?${query}`, {}, (answer) => answer.json());
}
