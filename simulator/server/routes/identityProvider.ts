/** The identity provider: password sign-in, the code grant with its proof key, refresh, introspection and recovery. */
import { createHash, randomUUID } from 'node:crypto';
import { developmentValues } from '@/platform/buildConfiguration/developmentValues.ts';
import { claimsOf, emailOf, findPerson, type Person, password } from '../data/people.ts';
import { type Answer, type Route, type SimRequest, status } from '../http.ts';
import { sendMail } from '../mailbox.ts';
import { issueToken, lives, readToken } from '../tokens.ts';

const clientId = developmentValues.OKTA_CLIENT_ID;
const issuer = '/oauth2/default/v1';

/** Session tokens and codes are good for one request. */
const sessions = new Map<string, Person>();
/**
 * What `authorize` was given, kept until `grantTokens` compares it with what the token request
 * brings.
 */
const codes = new Map<string, { person: Person; challenge?: string; redirectUri?: string; nonce?: string }>();
/** When each was used first. */
const usedRefreshTokens = new Map<string, number>();

/**
 * A refresh token keeps working for a while after its first use. With a life of 30 seconds, one
 * first used at second 0 is still good at 29 and refused from 30 on. An id never used counts as
 * used at infinity, which makes the difference negative and the answer false.
 */
const isUsedUp = (id: string) =>
  Date.now() - (usedRefreshTokens.get(id) ?? Number.POSITIVE_INFINITY) >= lives.usedRefreshTokenLife * 1000;

/**
 * Reads and removes in one step, which is what makes an entry good for a single request. A missing
 * parameter finds nothing, since the keys are UUIDs.
 */
const take = <T>(map: Map<string, T>, key = '') => {
  const value = map.get(key);
  map.delete(key);
  return value;
};

/**
 * Two shapes of error: this one for the sign-in and recovery paths under `/api/v1/authn`,
 * `refused` for the OAuth endpoints, whose clients look for `error` and `error_description`.
 */
const failed = (errorCode: string, errorSummary: string, code = 401) => status(code, { errorCode, errorSummary });
const refused = (error: string, error_description: string, code = 400) => status(code, { error, error_description });

/**
 * An unknown name and a wrong password get the same answer, so the caller can't tell them apart. A
 * person's own password, if set, replaces the common one. The session token returned here is what
 * `authorize` expects next.
 */
function checkPassword({ json }: SimRequest) {
  const given = (json ?? {}) as { username?: string; password?: string };
  const person = findPerson(given.username);
  if (!person || given.password !== (person.password ?? password)) return failed('E0000004', 'Authentication failed');
  const sessionToken = randomUUID();
  sessions.set(sessionToken, person);
  return { json: { status: 'SUCCESS', sessionToken, expiresAt: new Date(Date.now() + 300_000).toISOString() } };
}

/**
 * Trades a session token for a code. Client and redirect address are checked first and refused
 * directly; only once the address is accepted do errors travel to it as query parameters.
 */
function authorize({ query, headers }: SimRequest): Answer {
  if (query.client_id !== clientId) return refused('invalid_client', 'Unknown client');
  // Accepts only an app's own scheme followed by `:/login` with a single slash, such as
  // `myapp:/login`. A web address with two slashes is refused.
  if (!/^[\w.-]+:\/login$/.test(query.redirect_uri ?? '')) return refused('invalid_request', 'Unknown redirect');
  // Taken before the rest is judged, so an incomplete request uses up the session token as well,
  // and the next try needs a new sign-in.
  const person = take(sessions, query.sessionToken);
  const isComplete =
    query.response_type === 'code' && query.code_challenge_method === 'S256' && query.scope?.includes('openid');
  // The client's `state` goes back with success and error alike, so that it can match the answer
  // to its request.
  const answer = new URLSearchParams({ state: query.state ?? '' });
  if (!isComplete) {
    answer.set('error', 'invalid_request');
  } else if (!person) {
    answer.set('error', 'login_required');
    answer.set('error_description', 'The client specified not to prompt, but the user is not logged in.');
  } else {
    // The code is tied to the challenge, the redirect address and the nonce of this request;
    // `grantTokens` checks the first two and hands the nonce on to the ID token.
    const code = randomUUID();
    const { code_challenge: challenge, redirect_uri: redirectUri, nonce } = query;
    codes.set(code, { person, challenge, redirectUri, nonce });
    answer.set('code', code);
  }
  const location = `${query.redirect_uri}?${answer}`;
  // A page can't read where a redirect leads.
  if (headers.accept === 'application/json') return { json: { location } };
  return { status: 302, headers: { location } };
}

/** Only the ID token of a sign-in repeats the `nonce`, not that of a refresh. */
const tokensFor = (person: Person, nonce?: string): Answer => ({
  json: {
    token_type: 'Bearer',
    expires_in: 3600,
    scope: 'openid profile email groups phone offline_access',
    id_token: issueToken('id', person.username, lives.idTokenLife, { aud: clientId, nonce, ...claimsOf(person) }),
    access_token: issueToken('access', person.username, 3600),
    refresh_token: issueToken('refresh', person.username, lives.refreshTokenLife),
  },
});

function grantTokens({ form }: SimRequest) {
  if (form.client_id !== clientId) return refused('invalid_client', 'Unknown client', 401);
  if (form.grant_type === 'authorization_code') {
    // The code is gone as soon as it is presented: a wrong verifier spoils it, and a repeat with
    // the right one fails too.
    const issued = take(codes, form.code);
    // The S256 method of PKCE: the SHA-256 of the verifier in unpadded base64url must equal the
    // challenge sent to `authorize`. This shows that whoever redeems the code also began the
    // sign-in.
    const proof = createHash('sha256')
      .update(form.code_verifier ?? '')
      .digest('base64url');
    // An unknown code leaves `issued` undefined, which never equals the proof, so it ends in the
    // same refusal.
    const isRight = issued?.challenge === proof && issued.redirectUri === form.redirect_uri;
    return isRight
      ? tokensFor(issued.person, issued.nonce)
      : refused('invalid_grant', 'The authorization code is invalid.');
  }
  if (form.grant_type === 'refresh_token') {
    const claims = readToken('refresh', form.refresh_token);
    const person = findPerson(claims?.sub);
    // Besides being readable, the token must belong to a person who can still be found and must
    // not be past its time after first use.
    if (!claims || !person || isUsedUp(claims.jti)) {
      return refused('invalid_grant', 'The refresh token is invalid or expired.');
    }
    // Only the first use is recorded. Writing the time again on each use would push the end
    // forward, and a token used often enough would never run out.
    if (!usedRefreshTokens.has(claims.jti)) usedRefreshTokens.set(claims.jti, Date.now());
    return tokensFor(person);
  }
  return refused('unsupported_grant_type', 'Unknown grant');
}

/**
 * Asking about a token doesn't count as using it. Without the hint `refresh_token` the token is
 * read as an ID token, and one that can't be read is reported inactive rather than refused. An
 * inactive answer carries neither expiry nor subject.
 */
function introspect({ form }: SimRequest) {
  if (form.client_id !== clientId) return refused('invalid_client', 'Unknown client', 401);
  const claims = readToken(form.token_type_hint === 'refresh_token' ? 'refresh' : 'id', form.token);
  const isActive = claims && !isUsedUp(claims.jti);
  return { json: isActive ? { active: true, exp: claims.exp, sub: claims.sub } : { active: false } };
}

/** Like the real one it doesn't tell whether the account exists. */
const recover =
  (recoveryType: string, subject: string) =>
  ({ json }: SimRequest) => {
    const { username, factorType } = (json ?? {}) as { username?: string; factorType?: string };
    // A missing name or a factor other than mail fails before anyone is looked up, so this error
    // says nothing about the account either.
    if (!username || factorType !== 'EMAIL') return failed('E0000001', 'Api validation failed', 400);
    const person = findPerson(username);
    // Only a known person gets mail, while the answer below is the same in both cases.
    if (person) sendMail(emailOf(person), subject, `Hello ${person.firstName}, follow the link to go on.`);
    return { json: { status: 'RECOVERY_CHALLENGE', factorResult: 'WAITING', factorType, recoveryType } };
  };

export const routes: Route[] = [
  { method: 'POST', path: '/api/v1/authn', answer: checkPassword },
  { method: 'GET', path: `${issuer}/authorize`, answer: authorize },
  { method: 'POST', path: `${issuer}/token`, answer: grantTokens },
  { method: 'POST', path: `${issuer}/introspect`, answer: introspect },
  {
    method: 'POST',
    path: '/api/v1/authn/recovery/password',
    answer: recover('PASSWORD', 'Reset your TradeHub password'),
  },
  { method: 'POST', path: '/api/v1/authn/recovery/unlock', answer: recover('UNLOCK', 'Unlock your TradeHub account') },
];
