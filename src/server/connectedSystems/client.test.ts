/*
 * Drives the real `graphqlClient` and `sendChange` through their whole chain of links, with only
 * `fetch` replaced, so what is checked is what would go out and what callers get back. The spy is
 * shared by all tests, so each one sets the behaviour of `fetch` before it asks. A store is made
 * first as well, because the token behind the `authorization` header is set by dispatching to it.
 */
import { gql } from '@apollo/client';
import { makeStore } from '@/app/store/makeStore';
import { secureStore } from '@/platform/secureStore';
import { setIDToken, setIdTokenExpiration, setRefreshTokenExpire } from '../user/userSlice';
import { graphqlClient } from './client';
import { sendChange } from './sendChange';

const query = gql`query Customers { customers { id } }`;
/**
 * With `no-cache` each call reaches `fetch`; a cached answer from an earlier test would hide what
 * this one sends.
 */
const ask = () => graphqlClient.query({ query, fetchPolicy: 'no-cache' });
const fetched = jest.spyOn(globalThis, 'fetch');

/**
 * The body of a `Response` can be read only once, so the mocks build a new one for each request.
 */
const answer = (customers: unknown[] = [{ id: '1' }]) =>
  new Response(JSON.stringify({ data: { customers } }), {
    headers: { 'content-type': 'application/json' },
  });

test.each([
  ['signed in', 'a.b.c', 'Bearer a.b.c'],
  ['signed out', null, ''],
])('%s: requests name the user, the app and the audience, and go out as written', async (_, idToken, authorization) => {
  makeStore().dispatch(setIDToken(idToken));
  fetched.mockImplementation(async () => answer());
  expect((await ask()).data).toEqual({ customers: [{ id: '1' }] });
  const sent = fetched.mock.lastCall?.[1];
  expect(sent?.headers).toMatchObject({ authorization, 'x-api-key': 'development-key', audience: 'development' });
  expect(sent?.body).not.toContain('__typename');
});

test('lists come without their empty entries', async () => {
  makeStore();
  // One null stands in the outer list and one in a nested list. `products: null` is a field and no
  // entry, so it has to survive.
  const customers = [null, { id: '1', systems: [{ products: null }, null] }];
  fetched.mockImplementation(async () => answer(customers));
  expect((await ask()).data).toEqual({ customers: [{ id: '1', systems: [{ products: null }] }] });
});

test('a request without an answer fails after a minute and a half, and the next one never waits for it', async () => {
  jest.useFakeTimers();
  makeStore();
  fetched.mockImplementation(() => new Promise(() => undefined));
  const outcome = jest.fn();
  ask().catch(outcome);
  // Lets the first request get through the asynchronous `identify` link to the `fetch` that never
  // answers. Without this step it would meet the mock set next and succeed.
  await jest.advanceTimersByTimeAsync(0);
  fetched.mockImplementation(async () => answer());
  expect((await ask()).data).toBeDefined();
  await jest.advanceTimersByTimeAsync(89_000);
  expect(outcome).not.toHaveBeenCalled();
  // 89 and 2 seconds make 91, just past the limit of 90.
  await jest.advanceTimersByTimeAsync(2_000);
  expect(outcome).toHaveBeenCalled();
});

const json = (status: number, body: object) => async () =>
  new Response(JSON.stringify(body), { status, headers: { 'content-type': 'application/json' } });
const lost = () => Promise.reject(new TypeError('Network request failed'));

const accept = json(200, { data: { update: { code: 200 } } });
const signedIn = setIDToken(`.${btoa(JSON.stringify({ iat: 0, exp: Date.now() }))}.`);

test.each([
  ['is accepted', 'saved', signedIn, accept],
  ['is refused at the gateway', 'failed', signedIn, json(401, {})],
  ['a failing gateway may have passed on', 'unconfirmed', signedIn, json(504, {})],
  ['gets no answer', 'unconfirmed', signedIn, lost],
  ['waits for a new token in vain', 'failed', setIdTokenExpiration(0), lost],
  ['outlives its session', 'failed', setIDToken(null), accept],
])('a change that %s counts as %s', async (_, outcome, session, request) => {
  const { dispatch } = makeStore();
  await secureStore.set('refreshToken', 'r');
  dispatch(setRefreshTokenExpire(Date.now()));
  dispatch(setIdTokenExpiration(Date.now()));
  // Comes last, so that a case can override the expiry set just before, as
  // `setIdTokenExpiration(0)` does.
  dispatch(session);
  fetched.mockImplementation(request);
  expect(await sendChange(gql`mutation { update { code } }`, {})).toBe(outcome);
});
