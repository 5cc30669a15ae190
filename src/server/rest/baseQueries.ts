/** The two roads to the REST back-end: with the app's own token, and with the signed-in user's. */
import type {
  BaseQueryApi,
  BaseQueryFn,
  FetchArgs,
  FetchBaseQueryError,
  FetchBaseQueryMeta,
} from '@reduxjs/toolkit/query';
import { fetchBaseQuery } from '@reduxjs/toolkit/query/react';
import { config } from '@/core/configuration/config';
import { currentVisit } from '@/core/navigation/navigate';
import { getState } from '@/core/store/storeAccess';
import { isConnected } from '@/platform/network';
import { resendable } from '../serverData';
import { currentAppToken, expireAppToken } from '../tokens/appToken';
import { expireIdToken, getIdToken } from '../tokens/idToken';
import { handleError, offline, statusOf } from './requestFailure';
import { answerTimeout } from './sendRequest';
import type { Reader } from './soundAnswer';

/** `isQuiet`: a failure with the app's token raises no alert, since the screen does well without the answer. */
type Options = { isQuiet?: boolean };

export const quietly = { extraOptions: { isQuiet: true } satisfies Options };

type RestQuery = BaseQueryFn<string | FetchArgs, unknown, FetchBaseQueryError, Options, FetchBaseQueryMeta>;

/** The answer of a signed-in request whose user has to sign in anew. */
type SessionOver = { error: FetchBaseQueryError; type: 'TOKEN_EXPIRED' };

export const isSessionOver = (answer: unknown): answer is SessionOver =>
  (answer as Partial<SessionOver> | null | undefined)?.type === 'TOKEN_EXPIRED';

/** "." and ".." can't be encoded. As a segment of a path they would lead the request, and its token, elsewhere. */
const hasDotSegment = (request: string | FetchArgs) =>
  /^(?:[^?]*\/)?\.\.?(?:[/?]|$)/.test(typeof request === 'string' ? request : request.url);

/** An answer without a body says nothing, whatever its status. */
export const isAnswer = ({ ok }: Response, answer: unknown) => ok && answer !== null;

function queryWith(baseUrl: string, readToken: () => string | null, appId = ''): RestQuery {
  const send = fetchBaseQuery({
    baseUrl,
    timeout: answerTimeout,
    validateStatus: isAnswer,
    prepareHeaders: (headers) => {
      const token = readToken();
      if (token) headers.set('authorization', `Bearer ${token}`);
      headers.set('appid', appId);
    },
  });
  return (request, api, options) =>
    hasDotSegment(request) ? { error: { status: 500, data: 'INVALID PATH' } } : send(request, api, options);
}

/** Tells later on whether the user still sees a screen that waits for the answer. An alert is for nobody else. */
function watchAsker({ signal }: BaseQueryApi) {
  const visit = currentVisit();
  return () => (!visit || currentVisit() === visit) && !signal.aborted;
}

export function baseQueryWithReauth({ baseUrl = '' }: { baseUrl?: string }): RestQuery {
  const query = queryWith(baseUrl, () => getState().apiAuth.token, config.API_APPID);
  return resendable(async (request, api, options) => {
    const isAwaited = watchAsker(api);
    if (!(await isConnected())) return { error: offline };
    await currentAppToken(api.queryCacheKey);
    const result = await query(request, api, options);
    if (result.error && statusOf(result.error) === 401) expireAppToken();
    return result.error && !options?.isQuiet ? handleError(result.error, result.meta, isAwaited()) : result;
  });
}

export function baseQueryWithUserAuth({ baseUrl = '' }: { baseUrl?: string }): RestQuery {
  const query = queryWith(baseUrl, () => getState().user.idToken, config.OKTA_PRIVATE_APPID);
  return resendable(async (request, api, options) => {
    const isAwaited = watchAsker(api);
    if (!(await isConnected())) return { error: offline };
    try {
      await getIdToken();
    } catch (error) {
      return { error: { status: 'CUSTOM_ERROR', error: (error as Error).message } };
    }
    const result = await query(request, api, options);
    if (result.error && statusOf(result.error) === 401) expireIdToken();
    if (result.error && statusOf(result.error) === 403) {
      return { data: { error: result.error, type: 'TOKEN_EXPIRED' } satisfies SessionOver };
    }
    return result.error ? handleError(result.error, result.meta, isAwaited()) : result;
  });
}

/** The `transformResponse` of every endpoint: what its screens rely on. Null stands where there was no answer. */
export const readAs =
  <Answer>(read: Reader<Answer>) =>
  (sent: unknown): Answer | null =>
    isSessionOver(sent) ? (sent as Answer) : (read(sent) ?? null);

/**
 * The `forceRefetch` of every endpoint: a request that got no answer, or found the session over, is sent again the next
 * time somebody asks for it.
 */
export const unanswered = ({ endpointState }: { endpointState?: { data?: unknown } }) =>
  endpointState?.data == null || isSessionOver(endpointState.data);
