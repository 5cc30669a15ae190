/*
 * Checks which screen the app starts on, one row for each mix of onboarding, session and
 * fingerprint. Each row's fields are laid over the initial user state.
 */
import { initialState, type UserDetails } from '@/server/user/userSlice';
import { initialRoute } from './initialRoute';

/**
 * The expiry counts in seconds, not milliseconds. An expiry of 1 therefore lies long past.
 */
const soon = Date.now() / 1000 + 60;
const signedIn = { userDetails: { userId: 'DANA' } as UserDetails, refreshTokenExpire: soon };
/**
 * The name has a capital and the key has none, so the lookup must lower the case to match.
 */
const fingerprint = { username: 'Dana', userBiometrics: { dana: true } };

test.each([
  ['a fresh install', {}, 'Privacy Policy'],
  ['a guest', { onboarded: true }, 'Welcome'],
  ['a user', { onboarded: true, ...signedIn }, 'Home'],
  ['a user whose session has ended', { onboarded: true, ...signedIn, refreshTokenExpire: 1 }, 'Welcome'],
  ['a user with a fingerprint', { onboarded: true, ...signedIn, ...fingerprint }, 'Sign In'],
  ['a fingerprint without a session', { onboarded: true, ...fingerprint }, 'Sign In'],
  ['a fingerprint before the onboarding', fingerprint, 'Privacy Policy'],
])('%s starts at the right screen', (_, user, route) => {
  expect(initialRoute({ ...initialState, ...user })).toBe(route);
});
