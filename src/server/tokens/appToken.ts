/** The app's own token. It opens the public requests to guests and signed-in users alike. */
import { createAsyncThunk, createSlice } from '@reduxjs/toolkit';
import { config } from '@/core/configuration/config';
import { currentVisit } from '@/core/navigation/navigate';
import type { RootState } from '@/core/store/rootState';
import { dispatch, getState } from '@/core/store/storeAccess';
import { askTwice, formOf, post, RequestError } from '../rest/sendRequest';

export type ApiAuthState = {
  token: string | null;
  /** When the token stops being valid, in milliseconds since 1970. */
  expires: number | null;
  /** For how long it was given, in milliseconds. */
  life?: number;
  isFetching: boolean;
  isSuccess: boolean;
  isError: boolean;
  error_message: string;
};

export const initialAuthState: ApiAuthState = {
  token: null,
  expires: null,
  isFetching: false,
  isSuccess: false,
  isError: false,
  error_message: '',
};

type Grant = { access_token: string; expires_in: number };

export const getToken = createAsyncThunk('apiAuth/getToken', async (_: undefined, { signal }) => {
  const ask = (over: AbortSignal) =>
    post<Grant>(
      config.API_HOST + config.API_ENDPOINTS.AUTHORIZATION,
      {
        'Content-Type': 'application/x-www-form-urlencoded',
        Authorization: `Basic ${config.BASIC_AUTH_TOKEN}`,
      },
      formOf({
        grant_type: 'password',
        username: config.AUTH_USER ?? '',
        password: config.AUTH_PASSWORD ?? '',
      }),
      AbortSignal.any([signal, over]),
    );
  // A time-out would count as given up, and be repeated for ever.
  const grant = await askTwice(ask, () => !signal.aborted).catch(() => null);
  if (!grant?.access_token) throw new Error('The grant holds no token');
  return { ...grant, expires: Date.now() + grant.expires_in * 1000 };
});

export const { pending: getTokenPending, fulfilled: getTokenFulfilled, rejected: getTokenRejected } = getToken;

export const apiAuthSlice = createSlice({
  name: 'apiAuth',
  initialState: initialAuthState,
  reducers: {
    tokenRefused: (state) => {
      state.expires = 0;
    },
  },
  extraReducers: (build) => {
    build
      .addCase(getTokenPending, (state) => {
        state.isFetching = true;
      })
      .addCase(getTokenFulfilled, (state, { payload }) => {
        state.token = payload.access_token;
        state.expires = payload.expires;
        state.life = payload.expires_in * 1000;
        state.isFetching = false;
        state.isSuccess = true;
      })
      .addCase(getTokenRejected, (state) => {
        state.isFetching = false;
        state.isError = true;
        state.error_message = 'UNKNOWN_ERROR_MESSAGE';
      });
  },
});

/** For a server that has refused the token, whatever its date says: the next request brings a new one. */
export const expireAppToken = () => dispatch(apiAuthSlice.actions.tokenRefused());

/** Catches the failure of a request with the app token that is no part of an API definition, and passes it on. */
export function noticeRefusal(error: unknown): never {
  if (error instanceof RequestError && error.status === 401) expireAppToken();
  throw error;
}

export const selectAuth = (state: RootState) => state.apiAuth;

/** The app token while it is valid, else null. More time left than it ever had tells that the phone's clock was put back. */
export function tokenSelector({ apiAuth: { token, expires, life = Number.POSITIVE_INFINITY } }: RootState) {
  const left = expires === null ? 0 : expires - Date.now();
  return left < 0 || left > life ? null : token;
}

const askForGrant = () => ({ request: dispatch(getToken()), visit: currentVisit(), questions: new Set<string>() });
let underWay: ReturnType<typeof askForGrant> | undefined;

/**
 * The app token, fetched first when there is no valid one. Empty when none can be had. All who need it share a grant,
 * which may hang: another screen, or a question that comes for the second time, ends it, and whoever still waits goes on
 * with the next one.
 */
export async function currentAppToken(question?: string): Promise<string> {
  if (tokenSelector(getState())) return getState().apiAuth.token ?? '';
  const isLeft = underWay?.visit !== currentVisit();
  if (isLeft || (question && underWay?.questions.has(question))) {
    underWay?.request.abort();
    underWay = undefined;
  }
  for (;;) {
    underWay ??= askForGrant();
    const grant = underWay;
    if (question) grant.questions.add(question);
    const { meta } = await grant.request;
    if (underWay === grant) underWay = undefined;
    if (!('aborted' in meta && meta.aborted)) return getState().apiAuth.token ?? '';
  }
}
