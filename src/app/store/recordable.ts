/** The one list of what may be recorded. What it doesn't name stays on the phone. */
import type { ActionCleaner, Exchange } from '@/platform/sessionRecorder/types';

const recordableSlices = [
  'bluetooth',
  'featureFlags',
  'jobs',
  'literatureHistory',
  'network',
  'nfc',
  'nfcSuccessModalDeferment',
  'partsAvailability',
  'searchHistory',
  'shopMarlo',
  'thermostat',
  'user',
];

/**
 * Actions of those slices that carry a secret: an ID token, the dealer's PIN for a thermostat portal, a command's
 * payload, a homeowner's address.
 */
const secretActions = [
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
const secretBody = /token|password|secret|credential|account|sessionKey|sendCustomerNotif/i;
/** The answer that holds the key for the Bluetooth module. */
const moduleKey = /"Code"/;
const secretAddress = /oauth|authn|bluetooth-auth|token|account|login/i;
const secretParameter = /([?&][^=&#]*(?:(?:token|key|secret|password)[^=&#]*=|=(?=Bearer\b)))[^&#]*/gi;

/** A request or an answer without its keys, and without its body when that is about a token, a sign-in or an account. */
export function recordableExchange<E extends Exchange>(exchange: E): E {
  const { url, headers, body } = exchange;
  const isSecret =
    secretAddress.test(url ?? '') || secretBody.test(JSON.stringify(body ?? '')) || moduleKey.test(`${body}`);
  return {
    ...exchange,
    url: url?.replace(secretParameter, '$1'),
    headers: Object.fromEntries(
      Object.entries(headers ?? {}).filter(([name]) => recordableHeaders.includes(name.toLowerCase())),
    ),
    body: isSecret ? undefined : body,
  };
}
