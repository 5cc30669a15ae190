import { gql } from '@apollo/client';
import { makeStore } from '@/app/store/makeStore';
import { setIDToken } from '../user/userSlice';
import { graphqlClient } from './client';

const query = gql`query Customers { customers { id } }`;
const ask = () => graphqlClient.query({ query, fetchPolicy: 'no-cache' });
const fetched = jest.spyOn(globalThis, 'fetch');

const answer = () =>
  new Response(JSON.stringify({ data: { customers: [{ id: '1' }] } }), {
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

test('a request without an answer fails after a minute and a half', async () => {
  jest.useFakeTimers();
  makeStore();
  fetched.mockImplementation(() => new Promise(() => undefined));
  const outcome = jest.fn();
  ask().catch(outcome);
  await jest.advanceTimersByTimeAsync(89_000);
  expect(outcome).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(2_000);
  expect(outcome).toHaveBeenCalled();
});
