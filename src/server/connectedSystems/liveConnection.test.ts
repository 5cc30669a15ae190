/*
 * Runs opening, holding, delayed closing and sign-out of live connections against a mocked GraphQL
 * client under a fake clock. The mock lists every disconnect with the token that the store has at
 * that moment, so the expected lists show both what was closed and in whose session. Requests stay
 * pending until a test moves the clock, which lets a sign-out or another user come in between.
 */
import { makeStore } from '@/app/store/makeStore';
import { dispatch, getState } from '@/core/store/storeAccess';
import { auth } from '../signIn/useAuth';
import { setIDToken, setUserDetails, type UserDetails } from '../user/userSlice';
import { graphqlClient } from './client';
import { holdLiveConnection, openLiveConnection, overLiveConnection, sendCommand } from './liveConnection';

/** Each with the token that it would carry. */
let disconnects: string[];
let disconnect: 'is answered' | 'fails' | 'is never answered';

/**
 * Each request takes 100 ms of fake time. The token is read only after that, so a sign-out that
 * cleared it without waiting would show up as 'A by null'.
 */
async function answer({ id, data }: { id: string; data?: { command: string } }) {
  await new Promise((done) => setTimeout(done, 100));
  if (data?.command === 'DisconnectCommand') {
    disconnects.push(`${id} by ${getState().user.idToken}`);
    if (disconnect === 'fails') throw new Error('No answer');
    // This promise stays pending, so only the 3000 ms limit in `closeLiveConnections` can end the
    // wait.
    if (disconnect === 'is never answered') await new Promise(() => {});
  }
  return { data: { publishCommand: { code: 200 }, activateEcobeeControlBySerialNo: { code: 200 } } };
}

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);
/** Lets the time pass while work that has begun goes on. */
const passWith = (_: Promise<unknown>, seconds = 1) => pass(seconds);

/**
 * The user's name doubles as the token, so that a listed disconnect names its session.
 */
function signIn(userId: string) {
  dispatch(setUserDetails({ userId } as UserDetails));
  dispatch(setIDToken(userId));
}

beforeEach(() => {
  jest.useFakeTimers();
  [disconnects, disconnect] = [[], 'is answered'];
  jest.spyOn(graphqlClient, 'mutate').mockImplementation(({ variables }) => answer(variables as never) as never);
  makeStore();
  signIn('Dana');
});

test.each(['is answered', 'fails', 'is never answered'] as const)(
  'a sign-out soon after a refresh disconnects while it has the token, and ends when that %s',
  async (outcome) => {
    disconnect = outcome;
    await passWith(overLiveConnection('A', async () => {}));
    // Four seconds outlast the three that a sign-out waits at most.
    await passWith(auth.logout(), 4);
    expect(getState().user.idToken).toBeNull();
    await pass(120);
    expect(disconnects).toEqual(['A by Dana']);
  },
);

test('a sign-out closes a connection that a screen holds', async () => {
  await passWith(openLiveConnection('A'));
  const letGo = holdLiveConnection('A');
  await passWith(auth.logout());
  // The sign-out has cleared the holds already, so letting go now must start no new timer.
  letGo();
  await pass(120);
  expect(disconnects).toEqual(['A by Dana']);
});

const twoHours = 7200;

// Passing the time also runs the interval that renews `usedAt` every minute. Setting the system
// time moves the clock alone, so the last use is then two hours old, beyond the limit of one hour.
test.each([
  ['is closed a minute after it', () => pass(twoHours), ['A by Dana']],
  // By now it may be another user's.
  ['is left alone if the phone slept', () => jest.setSystemTime(Date.now() + twoHours * 1000), []],
])('a connection that a screen held for two hours %s', async (_, letTimePass, expected) => {
  await passWith(openLiveConnection('A'));
  const letGo = holdLiveConnection('A');
  await letTimePass();
  await pass(60);
  letGo();
  await pass(59);
  expect(disconnects).toEqual([]);
  // That makes 61 seconds since letting go: the timer fires at 60, and the mock lists the
  // disconnect 100 ms later.
  await pass(2);
  expect(disconnects).toEqual(expected);
});

test('a sign-out leaves alone what is closed already', async () => {
  await passWith(
    overLiveConnection('A', async () => {}),
    61,
  );
  await passWith(openLiveConnection('B'));
  holdLiveConnection('B');
  // The code 200 takes B off the opened connections, so the sign-out finds nothing left to close,
  // although B is still held.
  await passWith(sendCommand('B', 'DisconnectCommand'));
  await passWith(auth.logout(), 120);
  expect(disconnects).toEqual(['A by Dana', 'B by Dana']);
});

test('a connection that opens after the sign-out is neither used nor closed by the next user', async () => {
  const task = jest.fn();
  const opening = overLiveConnection('A', task).catch(() => {});
  // Zero seconds leave the opening request, which needs 100 ms, unanswered until Lee has signed
  // in.
  await passWith(auth.logout(), 0);
  signIn('Lee');
  await passWith(opening);
  await passWith(auth.logout(), 120);
  expect(task).not.toHaveBeenCalled();
  expect(disconnects).toEqual([]);
});
