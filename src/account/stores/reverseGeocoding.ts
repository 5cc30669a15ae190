import { config } from '@/core/configuration/config';

/** What the address service knows of a position, the best match first. Nothing at sea. */
export type Geocoding = {
  results?: {
    formatted_address?: string;
    address_components?: { types?: string[]; long_name?: string }[];
  }[];
};

/** Looks up the address at a position, given in degrees. Rejects when the service can't be reached or refuses. */
export async function geolocationToAdress(latitude: string, longitude: string): Promise<Geocoding> {
  const query = new URLSearchParams({ latlng: `${latitude},${longitude}`, key: config.GOOGLE_MAPS_API_KEY ?? '' });
  const response = await fetch(`${config.API_ENDPOINTS.GOOGLE_MAPS}?${query}`);
  if (!response.ok) throw new Error(`The address service answered ${response.status}`);
  return response.json();
}
