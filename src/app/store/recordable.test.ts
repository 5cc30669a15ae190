import { addJob } from '@/core/store/jobsSlice';
import { setAccountDetails } from '@/server/rest/pendingSignUp';
import { setEcobeeId, setIDToken } from '@/server/user/userSlice';
import { enqueueCommand, setContactEmail } from '@/thermostat/thermostatSlice';
import { makeStore } from './makeStore';
import { recordable, recordableExchange } from './recordable';
import { restoreState } from './rootReducer';

const secret = 'S3CRET';

test('state and actions are recorded without secrets', () => {
  const store = makeStore();
  const actions = [setIDToken(secret), setEcobeeId(secret), addJob({ name: 'Miller, cellar' })];
  for (const action of actions) store.dispatch(action);
  const state = JSON.stringify(recordable.cleanState({ ...store.getState() }));

  expect(state).toContain('Miller, cellar');
  expect(state).not.toContain(secret);
  expect(actions.map(recordable.cleanAction)).toEqual([
    { type: 'user/setIDToken' },
    { type: 'user/setEcobeeId' },
    addJob({ name: 'Miller, cellar' }),
  ]);
});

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
])('%s is not recorded', (_, exchange) => {
  expect(JSON.stringify(recordableExchange(exchange))).not.toContain(secret);
});

test('other requests are recorded with their body', () => {
  const exchange = { url: '/public/velmora/search?q=73QZK', headers: { Accept: 'text/html' }, body: '{"page":2}' };
  expect(recordableExchange(exchange)).toEqual(exchange);
});

test('nothing that goes to a thermostat is recorded, nor the key for it', () => {
  const store = makeStore();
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
