/** The service that knows the address at a position. */
import { type Route, status } from '../http.ts';

/**
 * The last place has no street number or postal code, so callers also meet an address with parts
 * left out.
 */
const known = [
  {
    latitude: 39.9612,
    longitude: -82.9988,
    parts: { street_number: '90', route: 'W Broad St', locality: 'Columbus', postal_code: '43215' },
    text: '90 W Broad St, Columbus, OH 43215, USA',
  },
  {
    latitude: 43.6532,
    longitude: -79.3832,
    parts: { street_number: '100', route: 'Queen St W', locality: 'Toronto', postal_code: 'M5H 2N2' },
    text: '100 Queen St W, Toronto, ON M5H 2N2, Canada',
  },
  {
    latitude: 39.42,
    longitude: -82.53,
    parts: { route: 'Township Hwy 127', locality: 'Logan' },
    text: 'Township Hwy 127, Logan, OH, USA',
  },
];

/** In degrees: about ten kilometres. */
const near = 0.1;

export const routes: Route[] = [
  {
    method: 'GET',
    path: '/maps/api/geocode/json',
    answer: ({ query }) => {
      if (query.key !== 'development-maps-key') return { json: { results: [], status: 'REQUEST_DENIED' } };
      // A text without a comma leaves the longitude undefined, and letters give NaN; the next line
      // refuses both.
      const [latitude, longitude] = (query.latlng ?? '').split(',').map(Number);
      if (!Number.isFinite(latitude) || !Number.isFinite(longitude)) return status(400, { status: 'INVALID_REQUEST' });
      // Degrees are treated as a flat plane. For 39.97,-82.95 the differences from Columbus are
      // 0.0088 and 0.0488, a distance of about 0.05, so it matches.
      const found = known.filter(
        (place) => Math.hypot(place.latitude - Number(latitude), place.longitude - Number(longitude)) < near,
      );
      // Each part becomes a component whose only type is its key, with the same long and short
      // name.
      const results = found.map(({ parts, text }) => ({
        address_components: Object.entries(parts).map(([type, name]) => ({
          long_name: name,
          short_name: name,
          types: [type],
        })),
        formatted_address: text,
      }));
      return { json: { results, status: results.length ? 'OK' : 'ZERO_RESULTS' } };
    },
  },
];
