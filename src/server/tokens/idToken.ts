/** The signed-in user's ID token, which opens the dealer portal and the connected systems. */
import { dispatch, getState } from '@/core/store/storeAccess';
import { oktaAuthApi, type ProviderFailure, refusals } from '../signIn/identityProvider';
import { lifeOf } from '../signIn/tokenClaims';
import { setIDToken, setIdTokenExpiration, setRefreshTokenExpire, type UserState } from '../user/userSlice';
import { oneAtATime } from './oneAtATime';

/** A token this close to its end is renewed before it is used. */
const renewBefore = 600_000;

/** Renews the ID token and reads how long both tokens last. A failing step ends it; what came before stays. */
export const refreshTokens = oneAtATime(async () => {
  const { endpoints } = oktaAuthApi;
  const { userDetails } = getState().user;
  const ask = async <T>(request: Promise<{ data?: T; error?: unknown }>) => {
    const { data, error } = await request;
    // Neither tokens nor a refusal are for whoever signed out or in meanwhile.
    if (getState().user.userDetails !== userDetails) throw new Error('The session has ended');
    if (error) throw error;
    return data as T;
  };
  const untracked = { track: false };
  dispatch(setIDToken(await ask(dispatch(endpoints.refreshTokens.initiate(undefined, untracked)))));
  dispatch(setRefreshTokenExpire(await ask(dispatch(endpoints.refreshTokensExpire.initiate(undefined, untracked)))));
  dispatch(setIdTokenExpiration(await ask(dispatch(endpoints.IdTokenExpire.initiate(undefined, untracked)))));
});

/** A token with more time left than it ever had tells that the phone's clock was put back: it may be over. */
function isFresh({ idToken, idTokenExpiration }: UserState) {
  const left = (idTokenExpiration ?? 0) * 1000 - Date.now();
  return idToken !== null && left > renewBefore && left <= lifeOf(idToken) * 1000 + renewBefore;
}

/** Renews the tokens when the ID token is about to expire. Gives null when that is no longer possible. */
export async function checkTokenExpiryAndRefreshTokens() {
  const { user } = getState();
  if ((user.refreshTokenExpire ?? 0) * 1000 <= Date.now()) return null;
  if (!isFresh(user)) {
    try {
      await refreshTokens();
    } catch (error) {
      if ((error as ProviderFailure).refusal !== refusals.sessionOver) throw error;
      // The provider has ended the session early: the refresh token counts as expired, whatever its date says.
      dispatch(setRefreshTokenExpire(0));
      return null;
    }
  }
  return getState().user.idToken;
}

/** The ID token to send: an expired one when it can't be renewed, null when nobody is signed in. */
export async function getIdToken() {
  await checkTokenExpiryAndRefreshTokens();
  return getState().user.idToken;
}

/** For a server that has refused the ID token, whatever its date says: the next request brings a new one. */
export const expireIdToken = () => dispatch(setIdTokenExpiration(0));
