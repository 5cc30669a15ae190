/** JSON Web Tokens of the simulated servers. They outlive a restart of the simulator. */
import { createHmac, randomUUID } from 'node:crypto';
import { developmentValues } from '@/platform/buildConfiguration/developmentValues.ts';
import { addSwitches } from './control.ts';
import { type Answer, type SimRequest, status } from './http.ts';

type Claims = { sub: string; exp: number; jti: string; use: 'app' | 'id' | 'access' | 'refresh' };

/** How long tokens last, in seconds. */
export const lives = addSwitches({
  appTokenLife: 1800,
  idTokenLife: 3600,
  refreshTokenLife: 90 * 24 * 3600,
  /** From the first use on: the answer with the next token may get lost. */
  usedRefreshTokenLife: 30,
});

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
const signatureOf = (text: string) => createHmac('sha256', 'simulated servers').update(text).digest('base64url');

export function issueToken(use: Claims['use'], sub: string, life: number, claims: object = {}) {
  const now = Math.floor(Date.now() / 1000);
  const content = { ...claims, sub, use, iat: now, exp: now + life, jti: randomUUID() };
  const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(content)}`;
  return `${text}.${signatureOf(text)}`;
}

/** The claims of a token of this kind that is signed and not expired. */
export function readToken(use: Claims['use'], token: string | undefined): Claims | undefined {
  const [head, body, signature] = token?.split('.') ?? [];
  if (!body || signature !== signatureOf(`${head}.${body}`)) return undefined;
  const claims = JSON.parse(Buffer.from(body, 'base64url').toString()) as Claims;
  return claims.use === use && claims.exp * 1000 > Date.now() ? claims : undefined;
}

/** The same for a header, which says "Bearer" before the token. */
export const readBearer = (use: Claims['use'], header = '') => readToken(use, /^Bearer (.+)$/.exec(header)?.[1]);

/** Name of the person whose valid ID token the request carries. */
export const userOf = (request: SimRequest) => readBearer('id', request.headers.authorization)?.sub;

type Handler = (request: SimRequest) => Answer | Promise<Answer>;

const appIds = { public: developmentValues.API_APPID, private: developmentValues.PRIVATE_APPID };

export const needsAppId =
  (kind: keyof typeof appIds, answer: Handler): Handler =>
  (request) =>
    request.headers.appid === appIds[kind] ? answer(request) : status(401, { message: 'Unknown appid' });

/** For requests that carry the app's own token. */
export const forApp = (answer: Handler): Handler =>
  needsAppId('public', (request) =>
    readBearer('app', request.headers.authorization)
      ? answer(request)
      : status(401, { message: 'Invalid access token' }),
  );

/** For requests that carry the user's ID token. */
export const forUser = (answer: (request: SimRequest, username: string) => Answer): Handler =>
  needsAppId('private', (request) => {
    const username = userOf(request);
    return username ? answer(request, username) : status(403, { message: 'The token is not valid' });
  });
