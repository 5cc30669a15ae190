/**
 * The identity provider's published HTTP interface: the sign-in with a password, the refresh of the tokens, and how long
 * they last.
 */
import { createApi, fakeBaseQuery } from '@reduxjs/toolkit/query/react';
import { config } from '@/core/configuration/config';
import type { RootState } from '@/core/store/rootState';
import { authorize, randomBytes, sha256 } from '@/platform/identityProvider';
import { askTwice, formOf, post, RequestError } from '../rest/sendRequest';
import type { UserState } from '../user/userSlice';
import { forgetRefreshToken, getRefreshToken, keepRefreshToken } from './refreshToken';
import { signInSettings } from './signInSettings';
import { readTokenClaims } from './tokenClaims';

const { issuer, clientId, redirectUri, scopes } = signInSettings;

/** The provider's words for the two refusals that the app tells from all others. */
export const refusals = { wrongPassword: 'E0000004', sessionOver: 'invalid_grant' };

type Tokens = { access_token: string; id_token: string; refresh_token?: string };

const postForm = <T>(path: string, fields: Record<string, string>, signal?: AbortSignal) =>
  post<T>(
    `${issuer}/v1/${path}`,
    { Accept: 'application/json', 'Content-Type': 'application/x-www-form-urlencoded' },
    formOf({ client_id: clientId, ...fields }),
    signal,
  );

/** The provider's word on a password: a token that is good for one authorize request. */
async function checkPassword(username: string, password: string) {
  const { status, sessionToken } = await post<{ status: string; sessionToken?: string }>(
    `${config.OKTA_DOMAIN}/api/v1/authn`,
    { Accept: 'application/json', 'Content-Type': 'application/json' },
    JSON.stringify({ username, password }),
  );
  // An account that is locked, or whose password has expired, also answers without an error.
  if (!sessionToken) throw new RequestError(status, undefined, { errorCode: status });
  return sessionToken;
}

const base64url = (bytes: Uint8Array) =>
  btoa(String.fromCharCode(...bytes))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '');

async function fetchTokens(sessionToken: string) {
  const verifier = base64url(randomBytes(32));
  const state = base64url(randomBytes(16));
  const nonce = base64url(randomBytes(16));
  const query = formOf({
    client_id: clientId,
    sessionToken,
    response_type: 'code',
    scope: scopes.join(' '),
    redirect_uri: redirectUri,
    prompt: 'none',
    state,
    nonce,
    code_challenge_method: 'S256',
    code_challenge: base64url(await sha256(Uint8Array.from(verifier, (letter) => letter.charCodeAt(0)))),
  });
  const redirect = await authorize(`${issuer}/v1/authorize?${query}`);
  const answer = new URLSearchParams(redirect.split('?')[1]);
  const code = answer.get('code');
  if (!code || answer.get('state') !== state) throw new Error(answer.get('error_description') ?? 'Not authorized');
  const tokens = await postForm<Tokens>('token', {
    grant_type: 'authorization_code',
    code,
    code_verifier: verifier,
    redirect_uri: redirectUri,
  });
  if (readTokenClaims(tokens.id_token).nonce !== nonce) throw new Error('The ID token is from another sign-in');
  return tokens;
}

/** When a token stops being valid, in whole seconds since 1970 by the provider's clock. */
async function readExpiry(kind: 'refresh_token' | 'id_token', token: string | undefined) {
  if (!token) throw new Error('Nobody is signed in');
  const fields = { token, token_type_hint: kind };
  const { active, exp } = await askTwice((signal) =>
    postForm<{ active: boolean; exp?: number }>('introspect', fields, signal),
  );
  if (!active || !exp) throw new Error(`The ${kind} is not valid`);
  return exp;
}

/** When an ID token that has just arrived ends by the phone's clock, which may be hours away from the provider's. */
async function readExpiryOfNew(idToken: string) {
  const arrival = Math.floor(Date.now() / 1000);
  return arrival + (await readExpiry('id_token', idToken)) - readTokenClaims(idToken).iat;
}

const sessionOver = (message: string) => new RequestError(message, undefined, { error: refusals.sessionOver });

/** Gives the user's new ID token. Where the held one is lost, there is nothing to compare it with. */
async function refresh({ idToken, idTokenExpiration, userDetails }: UserState) {
  const used = await getRefreshToken();
  // A backup brings the user to a new phone, but not the protected storage.
  if (!used) throw sessionOver('There is no refresh token');
  /** Once somebody has signed out or in, the answer belongs to nobody any more. */
  const isHeld = async () => (await getRefreshToken()) === used;
  // Without `scope` the provider renews what it has granted, which may be less than was asked for.
  const fields = { grant_type: 'refresh_token', refresh_token: used };
  const {
    access_token,
    id_token,
    refresh_token = used,
  } = await askTwice((signal) => postForm<Tokens>('token', fields, signal), isHeld);
  // A provider that renews no ID tokens won't do so at the next try: the session lasts as long as the held one.
  const isExpired = (idTokenExpiration ?? 0) * 1000 <= Date.now();
  if (access_token && !id_token && isExpired) throw sessionOver('There is no new ID token');
  // Throws when there is no ID token, as in a page that some network sends in place of the answer.
  const { sub } = readTokenClaims(id_token);
  if (idToken && sub !== readTokenClaims(idToken).sub) throw sessionOver("The ID token is another user's");
  if (!(await isHeld())) throw new Error('The session has ended');
  await keepRefreshToken(refresh_token, userDetails?.userId);
  return id_token;
}

export type SignIn = { oktaIdToken: string; refreshTokenExpiration: number; idTokenExpiration: number };

/** The refresh token is kept once it is known whose it is. */
export type NewSession = SignIn & { refreshToken: string };

export type ProviderFailure = {
  message: string;
  /** The provider had accepted the password before something else failed, so the old session is gone. */
  isPasswordAccepted?: boolean;
  /** The provider's short word for a refusal, such as "invalid_grant". */
  refusal?: string;
};

type Credentials = {
  username: string;
  password: string;
  /** Runs to its end between the provider's yes and the first new token. */
  onAccepted?: () => Promise<void>;
};

async function signIn(
  { username, password, onAccepted }: Credentials,
  { signal }: { signal: AbortSignal },
): Promise<{ data: NewSession } | { error: ProviderFailure }> {
  const ifWanted = <Answer>(answer: Answer) => {
    if (signal.aborted) throw new Error('The sign-in was given up');
    return answer;
  };
  let isPasswordAccepted = false;
  try {
    const sessionToken = ifWanted(await checkPassword(username, password));
    isPasswordAccepted = true;
    await onAccepted?.();
    const { id_token: oktaIdToken, refresh_token: refreshToken = '' } = ifWanted(await fetchTokens(sessionToken));
    const [refreshTokenExpiration, idTokenExpiration] = await Promise.all([
      readExpiry('refresh_token', refreshToken),
      readExpiryOfNew(oktaIdToken),
    ]);
    return { data: { oktaIdToken, refreshToken, refreshTokenExpiration, idTokenExpiration } };
  } catch (error) {
    return { error: { ...describe(error), isPasswordAccepted } };
  }
}

function describe(error: unknown): ProviderFailure {
  const { message, status = 400, answer } = error as RequestError;
  const { error: refusal, errorCode } = (answer ?? {}) as Record<string, string | undefined>;
  // A provider that is out of order or too busy gives a code as well, but has refused nothing.
  return { message, refusal: status < 500 && status !== 429 ? (refusal ?? errorCode) : undefined };
}

async function outcome<T>(work: Promise<T>) {
  try {
    return { data: await work };
  } catch (error) {
    return { error: describe(error) };
  }
}

export const oktaAuthApi = createApi({
  reducerPath: 'oktaAuthApi',
  baseQuery: fakeBaseQuery<ProviderFailure>(),
  endpoints: (build) => ({
    signin: build.mutation<NewSession, Credentials>({ queryFn: signIn }),
    refreshTokens: build.mutation<string, void>({
      queryFn: (_, { getState }) => outcome(refresh((getState() as RootState).user)),
    }),
    refreshTokensExpire: build.mutation<number, void>({
      queryFn: () => outcome<number>(getRefreshToken().then((token) => readExpiry('refresh_token', token))),
    }),
    IdTokenExpire: build.mutation<number, void>({
      queryFn: (_, { getState }) => outcome<number>(readExpiryOfNew((getState() as RootState).user.idToken ?? '')),
    }),
    clearTokens: build.mutation<null, void>({
      queryFn: () => outcome<null>(forgetRefreshToken().then(() => null)),
    }),
  }),
});
