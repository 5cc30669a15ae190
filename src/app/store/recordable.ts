/** The one list of what may be recorded. What it doesn't name stays on the phone. */
import { config } from '@/core/configuration/config';
import type { ActionCleaner, Exchange } from '@/platform/sessionRecorder/types';

/** Not the jobs, which are named after customers and their streets, nor the shop, whose ids open a cart. */
const recordableSlices = [
  'bluetooth',
  'featureFlags',
  'literatureHistory',
  'network',
  'nfc',
  'nfcSuccessModalDeferment',
  'partsAvailability',
  'searchHistory',
  'thermostat',
  'user',
];

/**
 * Actions of those slices that carry a secret: an ID token, the dealer's PIN for a thermostat portal, a command's
 * payload, a homeowner's address, the note on a customer's report.
 */
const secretActions = [
  'nfc/setNfcConfigurationNote',
  'thermostat/setContactEmail',
  'user/setIDToken',
  'user/setEcobeeId',
  'thermostat/enqueueCommand',
];

export const recordable: ActionCleaner = {
  cleanState: (state) => {
    const kept = Object.fromEntries(recordableSlices.map((slice) => [slice, state[slice]]));
    return {
      ...kept,
      nfc: { ...(state.nfc as object), configurationNote: undefined },
      user: { ...(state.user as object), idToken: undefined, ecobeeId: undefined },
      thermostat: { ...(state.thermostat as object), commandQueue: undefined, contactEmail: undefined },
    };
  },
  cleanAction: (action) => {
    const slice = action.type.split('/')[0] ?? '';
    if (!recordableSlices.includes(slice)) return null;
    return secretActions.includes(action.type) ? { type: action.type } : action;
  },
};

const recordableHeaders = ['accept', 'content-type'];

const paths = config.API_ENDPOINTS;
const onBackEnd = (path: string) => `${config.API_HOST}/${path.replace(/^\//, '')}`;

/** They are asked for products, and answer the same to everybody. */
const publicServices = [
  paths.CATALOG,
  paths.CATALOG_MODEL_DETAILS,
  paths.DOCUMENT_SEARCH,
  paths.MODEL_DETAILS,
  paths.MODEL_FAMILY,
  paths.MODEL_MASK,
  paths.PART_HISTORY,
  paths.SERIAL_SEARCH,
].map(onBackEnd);

/** The fixed beginnings of the back-end's addresses, the longest first. */
const knownServices = Object.values(paths)
  .map(onBackEnd)
  .sort((a, b) => b.length - a.length);

/** Which service was asked, or at least which host. Path and query may hold a typed name, an e-mail or a key. */
const serviceOf = (url: string) =>
  knownServices.find((service) => url.startsWith(service)) ??
  /^(\w+:\/\/)(?:[^/?#]*@)?([^/?#]*)/.exec(url)?.slice(1).join('') ??
  '';

/** A request or an answer without its keys. Only those of the public services keep their body and whole address. */
export function recordableExchange<E extends Exchange>(exchange: E): E {
  const { url, headers, body } = exchange;
  const isPublic = publicServices.some((service) => url?.startsWith(service));
  return {
    ...exchange,
    url: isPublic || !url ? url : serviceOf(url),
    headers: Object.fromEntries(
      Object.entries(headers ?? {}).filter(([name]) => recordableHeaders.includes(name.toLowerCase())),
    ),
    body: isPublic ? body : undefined,
  };
}
