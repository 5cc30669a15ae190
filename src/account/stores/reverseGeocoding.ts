import { config } from '@/core/configuration/config';
import { send } from '@/server/rest/sendRequest';
import { listOf, record, text } from '@/server/rest/soundAnswer';

const geocoding = record({
  results: listOf(
    record({
      formatted_address: text,
      address_components: listOf(record({ types: listOf(text), long_name: text })),
    }),
  ),
});

/**
 * What the address service knows of a position, given in degrees: the best match first, and nothing at sea. Rejects when
 * the service refuses or gives no answer.
 */
export async function geolocationToAdress(latitude: string, longitude: string) {
  const query = new URLSearchParams({ latlng: `${latitude},${longitude}`, key: config.GOOGLE_MAPS_API_KEY ?? '' });
  const answer = await send(`${config.API_ENDPOINTS.GOOGLE_MAPS}?${query}`, {}, (sent) => sent.json());
  return geocoding(answer) ?? {};
}
