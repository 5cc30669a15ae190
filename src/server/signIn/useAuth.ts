import { config } from '@/core/configuration/config';
import { constants } from '@/core/constants';
import { routeConfig } from '@/core/navigation/homeRoute';
import { AccountRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { dispatch, getState, saveState } from '@/core/store/storeAccess';
import { setAnalyticsUser } from '@/platform/analytics';
import { askAgain, clearServerData } from '../clearServerData';
import { closeLiveConnections } from '../connectedSystems/liveConnection';
import { stopAllTests } from '../connectedSystems/runningTests';
import { createAccountApi } from '../rest/accountApi';
import { oneAtATime } from '../tokens/oneAtATime';
import { hasAnsweredFavoriteStore } from '../user/favoriteStore';
import { userSliceApi } from '../user/profileApi';
import {
  setBluetoothSetupStatus,
  setBrands,
  setEcobeeId,
  setIDToken,
  setIdTokenExpiration,
  setRefreshTokenExpire,
  setTdhId,
  setUserBiometrics,
  setUserDetails,
  type UserDetails,
  type UserState,
} from '../user/userSlice';
import { type NewSession, oktaAuthApi } from './identityProvider';
import { signInSuccess } from './oktaAuthSlice';
import { keepRefreshToken } from './refreshToken';
import { validateTokenClaims } from './tokenClaims';

/**
 * Why a sign-in failed. A refused password is an "UnknownError" whose `cause` holds the provider's refusal; without one
 * a server was out of reach.
 */
type SignInFailure = 'NoTokenClaims' | 'NoAllowedBrands' | 'UnknownError';

/** The values of the build's brands that the user may work with. */
const allowedBrands = (profile: UserDetails) => {
  const codes = profile.brands?.map(({ brandCode }) => brandCode) ?? [];
  return config.BRANDS.filter(({ code }) => code.some((each) => codes.includes(each))).map(({ value }) => value);
};

/** What a sign-in waits for. Its user may have left it for another one, whose place it must not take. */
let underWay: { abort: () => void } | undefined;

async function openSession(username: string, { refreshToken, ...tokens }: NewSession, biometrics: boolean) {
  const refuse = (kind: SignInFailure) => new Error(kind);
  dispatch(signInSuccess(tokens));
  if (!validateTokenClaims(tokens.oktaIdToken)) throw refuse('NoTokenClaims');

  await clearServerData();
  const request = dispatch(
    userSliceApi.endpoints.fetchUserDetails.initiate(tokens.oktaIdToken, { subscribe: false, forceRefetch: true }),
  );
  underWay = request;
  const { data: profile } = await request;
  if (!profile) throw refuse('UnknownError');
  const brands = allowedBrands(profile);
  // Before anything is stored: an open Home starts its work as soon as it sees a user.
  if (brands.length === 0) throw refuse('NoAllowedBrands');

  await keepRefreshToken(refreshToken, profile.userId);
  dispatch(setUserDetails(profile));
  dispatch(setIDToken(tokens.oktaIdToken));
  dispatch(setRefreshTokenExpire(tokens.refreshTokenExpiration));
  dispatch(setIdTokenExpiration(tokens.idTokenExpiration));
  dispatch(setBrands(brands));
  if (biometrics) dispatch(setUserBiometrics({ username, status: true }));
  dispatch(setBluetoothSetupStatus(false));
  setAnalyticsUser(username.toLowerCase());

  return {
    route: hasAnsweredFavoriteStore(getState()) ? routeConfig : AccountRoutes.FavoriteStoreOnboarding,
    userDetails: profile,
  };
}

const isKnownFailure = (error: unknown) =>
  error instanceof Error && ['NoTokenClaims', 'NoAllowedBrands'].includes(error.message);

/** Gives the profile and the name of the screen to open next. Rejects with a `SignInFailure` as the message. */
async function login(username: string, password: string, biometrics = false) {
  // Whoever signs in anew keeps the fingerprint and the open screens, also when a step after the password fails.
  const lastUser = presentUser()?.toLowerCase() ?? username;
  const endLast = lastUser === username ? endSession : logout;
  underWay?.abort();
  // A refused password leaves the present session as it is, an accepted one ends it.
  const request = dispatch(
    oktaAuthApi.endpoints.signin.initiate({ username, password, onAccepted: endLast }, { track: false }),
  );
  underWay = request;
  const { data: session, error } = await request;
  if (!session) throw new Error('UnknownError' satisfies SignInFailure, { cause: error });
  try {
    return await openSession(username, session, biometrics);
  } catch (reason) {
    await endLast();
    throw isKnownFailure(reason) ? reason : new Error('UnknownError' satisfies SignInFailure);
  } finally {
    askAgain();
  }
}

/** Whose session has ended, while the screens are still open. */
let formerUser: string | undefined;

/** The user whose screens are open. */
const presentUser = () => getState().user.userDetails?.userId ?? formerUser;

/** The one way in which a session ends on this phone, whatever fails on the way. Preferences stay. */
const endSession = oneAtATime(async () => {
  formerUser = presentUser();
  await stopAllTests();
  await closeLiveConnections();
  await dispatch(oktaAuthApi.endpoints.clearTokens.initiate(undefined, { track: false }));
  dispatch(setIDToken(null));
  dispatch(setRefreshTokenExpire(null));
  dispatch(setIdTokenExpiration(null));
  dispatch(setUserDetails(null));
  dispatch(setBluetoothSetupStatus(false));
  dispatch(setEcobeeId(null));
  dispatch(setTdhId(null));
  setAnalyticsUser(null);
  // Should the app end now, its next start must not find this user beside the tokens of the next.
  await saveState();
});

async function logout() {
  const { userDetails, username } = getState().user;
  await endSession();
  formerUser = undefined;
  for (const name of [userDetails?.userId, username]) {
    if (name) dispatch(setUserBiometrics({ username: name.toLowerCase(), status: null }));
  }
  await saveState();
}

/** Whoever is no longer signed in is forgotten as after a sign-out, but goes on with his work, and keeps the fingerprint. */
async function endExpiredSession() {
  const { user } = getState();
  if (user.userDetails && !isSignedIn(user)) await endSession();
}

/** An answer without `error` means that the name or address is free. */
const isUsernameAvailable = (username: string) =>
  dispatch(createAccountApi.endpoints.usernameAvailable.initiate(username, { subscribe: false, forceRefetch: true }));

const isEmailAvailable = (email: string) =>
  dispatch(createAccountApi.endpoints.emailAvailable.initiate(email, { subscribe: false, forceRefetch: true }));

export const isSignedIn = ({ refreshTokenExpire, userDetails }: UserState) =>
  (refreshTokenExpire ?? 0) * 1000 > Date.now() && userDetails !== null;

/** Signed in, with an account that no longer awaits approval: who may see what is for dealers only. */
export const useIsApproved = () =>
  useAppSelector(({ user }) => isSignedIn(user) && user.userDetails?.userStatus !== constants.AUTH.PENDING);

/** The same for code outside screens. */
export const auth = {
  login,
  logout,
  endExpiredSession,
  presentUser,
  isUsernameAvailable,
  isEmailAvailable,
  isloggedIn: () => isSignedIn(getState().user),
};

/** Who is signed in, and the ways to change that. The screen is drawn again when somebody signs in or out. */
export function useAuth() {
  useAppSelector(({ user }) => isSignedIn(user));
  return auth;
}
