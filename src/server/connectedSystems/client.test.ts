import { gql } from '@apollo/client';
import { makeStore } from '@/app/store/makeStore';
import { setIDToken } from '../user/userSlice';
import { graphqlClient } from './client';

const query = gql`query Customers { customers { id } }`;
const ask = () => graphqlClient.query({ query, fetchPolicy: 'no-cache' });
const fetched = jest.spyOn(globalThis, 'fetch');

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
  await jest.advanceTimersByTimeAsync(0);
  fetched.mockImplementation(async () => answer());
  expect((await ask()).data).toBeDefined();
  await jest.advanceTimersByTimeAsync(89_000);
  expect(outcome).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(2_000);
  expect(outcome).toHaveBeenCalled();
});
