/*
 * Plants one marker string wherever a secret could sit, passes state, actions and exchanges
 * through the cleaners, and searches the serialised result for the marker. Real stores and action
 * creators supply the data, so a renamed slice or action shows up here. A few checks go the other
 * way and demand that harmless data survives, since a cleaner that dropped everything would pass
 * the rest.
 */
import { config } from '@/core/configuration/config';
import { addJob } from '@/core/store/jobsSlice';
import { setNfcConfigurationNote } from '@/equipment/board/nfcSlice';
import { setAccountDetails } from '@/server/rest/pendingSignUp';
import { setEcobeeId, setIDToken } from '@/server/user/userSlice';
import { setCart, setCustomerId } from '@/shop/shopMarloSlice';
import { enqueueCommand, setContactEmail } from '@/thermostat/thermostatSlice';
import { addSearchHistoryItem } from '@/toolbox/home/searchHistorySlice';
import { makeStore } from './makeStore';
import { recordable, recordableExchange } from './recordable';
import { restoreState } from './rootReducer';

/**
 * Plain letters and a digit, so that neither JSON nor an address would escape it and hide it from
 * the search.
 */
const secret = 'S3CRET';
const host = config.API_HOST;

test('state and actions are recorded without secrets', () => {
  const store = makeStore();
  const search = addSearchHistoryItem({ label: '73QZK', category: 'model' });
  // Their slices aren't on the list, so cleanAction returns null for them, and cleanState leaves
  // the slices out.
  const unrecorded = [addJob({ name: secret }), setCustomerId(secret), setCart({ cartId: secret })];
  const actions = [setIDToken(secret), setEcobeeId(secret), setNfcConfigurationNote(secret), search, ...unrecorded];
  for (const action of actions) store.dispatch(action);
  const state = JSON.stringify(recordable.cleanState({ ...store.getState() }));

  // Shows that the state isn't simply empty, which would satisfy the next check as well.
  expect(state).toContain('73QZK');
  expect(state).not.toContain(secret);
  // Three outcomes: a secret action keeps its type and loses its payload, the search passes
  // unchanged, and actions of unlisted slices vanish.
  expect(actions.map(recordable.cleanAction)).toEqual([
    { type: 'user/setIDToken' },
    { type: 'user/setEcobeeId' },
    { type: 'nfc/setNfcConfigurationNote' },
    search,
    ...unrecorded.map(() => null),
  ]);
});

// The part before the slash must equal a listed name, so "user" doesn't let in a longer name that
// starts with it. restoreState matters most: its payload carries whole slices, the user's token
// included.
test.each([
  'oktaAuthApi/executeMutation/pending',
  'apiAuth/getToken/fulfilled',
  'oktaAuth/signInSuccess',
  setAccountDetails.type,
  restoreState.type,
])('%s is not recorded', (type) => {
  expect(recordable.cleanAction({ type })).toBeNull();
});

test.each([
  ['a key in a header', { url: '/graphql', headers: { 'X-API-Key': secret, authorization: `Bearer ${secret}` } }],
  ['a key in the address', { url: `/geocode?address=Elm&key=${secret}`, headers: {} }],
  ['a token in the address of a document', { url: `/docs/stream/a.pdf?rev=2&id=Bearer%20${secret}`, headers: {} }],
  ['a token grant', { url: '/oauth2/default/v1/token', headers: {}, body: `refresh=${secret}` }],
  ['an answer with a token', { headers: {}, body: `{"id_token":"${secret}"}` }],
  ["a request for a module's key", { url: '/bluetooth-auth/dev', headers: { deviceid: secret }, body: secret }],
  ['its answer', { headers: {}, body: `{"Code":"${secret}"}` }],
  ['a sign-in', { url: '/api/v1/authn', headers: {}, body: `{"username":"${secret}"}` }],
  ['a sign-up', { url: '/public/hvac/account/user', headers: {}, body: `{"email":"${secret}"}` }],
  ['a typed name', { url: `${host}/public/hvac/account/user/dev/${secret}`, headers: {} }],
  ['a typed e-mail', { url: `${host}/public/hvac/account/user/dev/mail/${secret}%40example.com`, headers: {} }],
  ["a dealer's PIN", { url: `${host}/graphql`, headers: {}, body: `{"ecobeePin":"${secret}"}` }],
  ['a customer', { url: `${host}/graphql`, headers: {}, body: `{"lastName":"${secret}"}` }],
  ["a warranty's owner", { url: `${host}/apps/warranty/lookup`, headers: {}, body: `{"owner":"${secret}"}` }],
  ["the shop's token", { url: 'https://shop.example/api', headers: { 'X-Token': secret }, body: secret }],
  ["a socket's address", { url: `wss://live.example/graphql?header=${secret}&payload=e30=`, headers: {} }],
  [
    'an address that only mentions a public one',
    { url: `https://a.example/?to=${host}/apps/serial/`, headers: {}, body: secret },
  ],
])('%s is not recorded', (_, exchange) => {
  expect(JSON.stringify(recordableExchange(exchange))).not.toContain(secret);
});

test('public requests are recorded whole, others by their service', () => {
  const exchange = {
    url: `${host}/public/velmora/search?q=73QZK`,
    headers: { Accept: 'text/html' },
    body: '{"page":2}',
  };
  // Equal as a whole: the address keeps its query, the body stays, and Accept passes because
  // header names are compared in lower case.
  expect(recordableExchange(exchange)).toEqual(exchange);
  const company = `${host}/public/hvac/account/company`;
  // A known service that isn't public keeps its fixed beginning, so the zip code in the query is
  // cut off.
  expect(recordableExchange({ url: `${company}?zipcode=43215`, headers: {} }).url).toBe(company);
});

test('nothing that goes to a thermostat is recorded, nor the key for it', () => {
  const store = makeStore();
  // dispatch returns the action, so the same command is checked twice: in the state's queue and as
  // an action.
  const queued = store.dispatch(enqueueCommand({ method: 'write', params: { 'zones/0/htsp': secret } }));
  const keyQuery = { operationName: 'querySessionKeybyWallControl', variables: { nonce: secret } };
  const keyAnswer = { data: { querySessionKeybyWallControl: { data: { sessionKey: secret, signature: secret } } } };
  const recorded = [
    recordable.cleanState({ ...store.getState() }),
    recordable.cleanAction(queued),
    ...[keyQuery, keyAnswer].map((body) =>
      recordableExchange({ url: '/graphql', headers: {}, body: JSON.stringify(body) }),
    ),
  ];
  expect(JSON.stringify(recorded)).not.toContain(secret);
});

test("a homeowner's address is not recorded", () => {
  const store = makeStore();
  const saved = store.dispatch(setContactEmail(secret));
  // The same address leaves the phone in a request too, where dropping the body has to cover it.
  const body = JSON.stringify({
    operationName: 'sendCustomerNotificiationBySerialID',
    variables: { recipient: secret },
  });
  const recorded = [
    recordable.cleanState({ ...store.getState() }),
    recordable.cleanAction(saved),
    recordableExchange({ url: '/graphql', headers: {}, body }),
  ];
  expect(JSON.stringify(recorded)).not.toContain(secret);
});
