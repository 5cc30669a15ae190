/*
 * Checks how requests get their token, and what becomes of them when a token, an answer or the
 * connection fails. The simulator's log shows what was sent, and the mocked `showAlert` what the
 * user would be told. The first group needs only the app token, which is granted on demand. The
 * second works with the user's ID token, which `openSession` puts into the store and which is
 * renewed by one token request and two introspections. `openSession` resets the simulator and
 * empties its log, so faults have to be set after it.
 */
import { simulator } from '../../../test/simulator';
import { gql } from '@apollo/client';
import { sendMail } from '@/account/deletion/sendMail';
import { makeStore } from '@/app/store/makeStore';
import * as navigation from '@/core/navigation/navigate';
import { dispatch, getState } from '@/core/store/storeAccess';
import { BluetoothAuthService } from '@/equipment/bluetooth/BluetoothAuthService';
import { bench } from '@/platform/bench.web';
import { showAlert } from '@/ui/dialogs/alert';
import { graphqlClient } from '../connectedSystems/client';
import { oktaAuthApi } from '../signIn/identityProvider';
import { keepRefreshToken } from '../signIn/refreshToken';
import { currentAppToken, getToken } from '../tokens/appToken';
import { getIdToken } from '../tokens/idToken';
import { setIDToken, setIdTokenExpiration, setRefreshTokenExpire, setUserDetails } from '../user/userSlice';
import { catalogAuthAPI } from './catalogApi';
import { documentsAuthAPI, documentsPublicAPI } from './documentsApi';
import { modelAPI } from './modelApi';
import { getAvailableParts } from './partsStock';
import { warrantyAPI } from './warrantyApi';

jest.mock('@/ui/dialogs/alert', () => ({ showAlert: jest.fn() }));
/**
 * This is the mock's own array, so later calls appear in it. It is emptied in place before each
 * test, because clearing the mock would give it a new array and leave this one behind.
 */
const alerts = jest.mocked(showAlert).mock.calls;

let store: ReturnType<typeof makeStore>;

beforeAll(simulator.start);
afterAll(simulator.stop);
beforeEach(async () => {
  // The switch outlives a test, so one that fails while offline would otherwise take the network
  // from the next.
  bench.set('network', true);
  alerts.length = 0;
  await simulator.set();
  await simulator.takeRequests();
  store = makeStore();
});

/**
 * The expiry times in the store are in seconds, while `Date.now` counts milliseconds.
 */
const seconds = () => Math.floor(Date.now() / 1000);

/**
 * Keeps the refresh token but leaves the ID token in the store alone. Called for a second user, it
 * therefore makes the two belong to different people, which a test below uses.
 */
async function askForTokens(username: string) {
  const request = oktaAuthApi.endpoints.signin.initiate({ username, password: 'Warm-House-7' });
  const tokens = await dispatch(request).unwrap();
  await keepRefreshToken(tokens.refreshToken);
  return tokens;
}

/** Signs in past the sign-in's own rules; the ID token is good for the given time. */
async function openSession(life = 3600) {
  // Has to come before the sign-in, since the life is fixed when the token is issued.
  await simulator.set({ idTokenLife: life });
  const tokens = await askForTokens('dwhitfield7');
  dispatch(setIDToken(tokens.oktaIdToken));
  dispatch(setRefreshTokenExpire(tokens.refreshTokenExpiration));
  dispatch(setIdTokenExpiration(tokens.idTokenExpiration));
  // From here on new tokens get the simulator's usual life again, and the log holds nothing of the
  // sign-in.
  await simulator.set();
  await simulator.takeRequests();
}

/** As after a night without the app: the servers no longer take the ID token. */
function expireIdToken() {
  // The changed text makes the servers refuse the token, and the expiry a minute ago makes the app
  // see that it is over.
  dispatch(setIDToken(`${getState().user.idToken}-of-yesterday`));
  dispatch(setIdTokenExpiration(seconds() - 60));
}

const paths = async () => (await simulator.takeRequests()).map(({ path }) => path);
/**
 * All ten are started before any is awaited, so they really overlap.
 */
const tenTimes = <T>(ask: (index: number) => T) => Promise.all(Array.from({ length: 10 }, (_, index) => ask(index)));
const searchSerial = (serial: string) => dispatch(warrantyAPI.endpoints.serialSearch.initiate(serial));
type Search = ReturnType<typeof searchSerial>;
const searchDocuments = (q: string) => dispatch(documentsAuthAPI.endpoints.documentAuthSearch.initiate({ q }));

describe('with the app token', () => {
  test('ten requests at once wait for one grant, later ones need none', async () => {
    // Each serial number differs in its last digit; equal ones could share a single request.
    const answers = await tenTimes((index) => searchSerial(`1234A5678${index}`));
    expect(answers.every(({ data }) => data?.suggestedResults?.length === 1)).toBe(true);
    const requests = await paths();
    expect(requests.filter((path) => path.endsWith('/grants/access'))).toHaveLength(1);
    // One grant and ten searches.
    expect(requests).toHaveLength(11);

    await searchSerial('1234B56789');
    expect(await paths()).toEqual(['/apps/serial/1234B56789']);
  });

  // Half an hour and a second forward, or a minute back. With a clock that is behind the time of
  // the grant, the token's age can't be told.
  test.each([
    ['has expired', 1_801_000],
    ['may have expired, since the clock was put back', -60_000],
  ])('a token that %s is replaced', async (_, passed) => {
    await dispatch(getToken());
    await paths();
    // The spy still calls through while its value is worked out, so time stands still at the real
    // time plus `passed`.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + passed);
    await searchSerial('1234C56789');
    expect(await paths()).toEqual(['/auth/realms/hvac/tokens/grants/access', '/apps/serial/1234C56789']);
    jest.restoreAllMocks();
  });

  const part = { userName: 'DWHITFIELD7', partNumber: '1184-201', processing_code: '', tradehub_id: '1' };
  const mail = { toEmail: 'a@example.com', fromEmail: '', fromName: '', subject: '', body: '' };
  test.each([
    ['the catalog', '/apps/serial/', () => searchSerial('1234A56789')],
    ['the stock service', '/inventory', () => dispatch(getAvailableParts(part))],
    ['the mail service', '/SendMail', () => sendMail(mail)],
    ['the key service', '/bluetooth-auth/', async () => BluetoothAuthService.getKey('dana', await currentAppToken())],
    ['the list of units', '/create-device', () => BluetoothAuthService.createDevice('4526E30218', '', 39.9, -83)],
  ])('a token that %s refuses is replaced before the next request', async (_, path, ask) => {
    await dispatch(getToken());
    // Only the first request is refused, so the second shows whether the app has drawn its
    // conclusion.
    await simulator.set({ faults: [{ path, status: 401, times: 1 }] });
    await paths();
    // Some of these callers reject and others resolve with an error; here only the refusal itself
    // matters.
    await Promise.allSettled([ask()]);
    await ask();
    const [refused, ...next] = await paths();
    // The refused request isn't repeated by itself. The next one fetches a new token first and
    // then goes to the same path.
    expect(next).toEqual(['/auth/realms/hvac/tokens/grants/access', refused]);
  });

  test('typing on while the grant is under way asks for no other', async () => {
    let next: Search | undefined;
    const first = searchSerial('1234A5678');
    // Runs while the grant is still unanswered: the first search is left and the second one
    // begins.
    simulator.beforeNextAnswer(() => {
      first.unsubscribe();
      next = searchSerial('1234A56789');
    });
    await first;
    expect((await next)?.data?.suggestedResults).toHaveLength(1);
    // The first serial number is missing: a search that was left during the grant is no longer
    // sent.
    expect(await paths()).toEqual(['/auth/realms/hvac/tokens/grants/access', '/apps/serial/1234A56789']);
  });

  const loseRequests = (count: number) => {
    const sent = jest.spyOn(globalThis, 'fetch');
    // These calls fail before they reach the simulator, so they don't show in its log. After
    // `count` of them the spy calls through again.
    for (let lost = 0; lost < count; lost++) sent.mockRejectedValueOnce(new DOMException('', 'AbortError'));
  };

  test('a grant that gets lost is asked for once more', async () => {
    loseRequests(1);
    expect((await searchSerial('1234A56789')).data?.suggestedResults).toHaveLength(1);
  });

  // It takes two timeouts, since a single lost grant is made up for by the second try, as the test
  // above shows.
  test.each([
    ['is refused', () => simulator.set({ refuseGrant: true })],
    ['times out twice', () => loseRequests(2)],
  ])('a grant that %s lets the request go out; its refusal is told and asked again next time', async (_, spoil) => {
    await spoil();
    expect(await searchSerial('1234A56789')).toHaveProperty('error');
    // A single alert, which names the user's request and not the grant behind it.
    expect(alerts).toEqual([
      [
        'Something went wrong\n',
        'We could not complete the following request. Please try again.\n\n- Serial number search',
      ],
    ]);
    await simulator.set();
    // The failed grant isn't remembered: the next search asks for a token again and succeeds.
    expect((await searchSerial('1234A56789')).data?.suggestedResults).toHaveLength(1);
  });

  test('without a network nothing is sent and nothing is said', async () => {
    bench.set('network', false);
    const { error } = await searchSerial('1234A56789');
    // The status is 500 although no server has answered. As with a server's own 500 in the table
    // below, no alert is shown.
    expect(error).toEqual({ status: 500, data: 'NO INTERNET CONNECTION' });
    bench.set('network', true);
    expect(await paths()).toEqual([]);
    expect(alerts).toEqual([]);
  });

  test('a request that is cut on its way is told, and is no empty answer', async () => {
    // With the token at hand, the cut hits the search itself. Without it, the grant would be cut
    // and then repeated.
    await dispatch(getToken());
    jest.spyOn(globalThis, 'fetch').mockRejectedValueOnce(new TypeError('Network request failed'));
    expect(await searchSerial('1234A56789')).toMatchObject({ isError: true, error: { status: 'FETCH_ERROR' } });
    expect(alerts).toHaveLength(1);
    jest.restoreAllMocks();
  });

  const model = () => dispatch(modelAPI.endpoints.getCatalogModelDetails.initiate('73QZK'));
  const documents = () => dispatch(documentsPublicAPI.endpoints.documentPublicSearch.initiate({ q: 'furnace' }));
  const serial = () => searchSerial('1234A56789');
  // The last column is the number of alerts. A plain 404 for a model is `null` and told, but as a
  // web page it is a silent parsing error; a document search takes either kind of 404 as an empty
  // result.
  test.each([
    ['502', model, { status: 502 }, { error: { status: 502 } }, 1],
    ['500', model, { status: 500 }, { error: { status: 500 } }, 0],
    ['404', model, { status: 404 }, { data: null }, 1],
    ['404 as a web page', model, { status: 404, html: true }, { error: { status: 'PARSING_ERROR' } }, 0],
    ['200 without a body', serial, { status: 200, text: '' }, { error: { status: 200 } }, 1],
    ['null for a model', model, { status: 200, text: 'null' }, { data: null }, 0],
    ['404 of a document search', documents, { status: 404 }, { data: {} }, 0],
    ['404 of a document search as a web page', documents, { status: 404, html: true }, { data: {} }, 0],
    ['502 of a document search as a web page', documents, { status: 502, html: true }, { error: {} }, 0],
  ])('what a %s gives', async (_, ask, fault, expected, told) => {
    // The faults name no path and would hit the grant if the token weren't fetched beforehand.
    await dispatch(getToken());
    await simulator.set({ faults: [fault] });
    expect(await ask()).toMatchObject(expected);
    expect(alerts).toHaveLength(told);
  });
});

test('a "not found" is asked again', async () => {
  await dispatch(getToken());
  await simulator.set({ faults: [{ status: 404, times: 1 }] });
  const ask = () => dispatch(modelAPI.endpoints.getCatalogModelDetails.initiate('73QZK'));
  // This `null` must not stay in the cache as the answer, or the second call would return it
  // without asking.
  expect((await ask()).data).toBeNull();
  expect((await ask()).data).toHaveProperty('urn');
});

test('a failure is told only on the screen that asked, and while it still waits', async () => {
  await dispatch(getToken());
  await simulator.set({ faults: [{ status: 502 }] });
  const screen = jest.spyOn(navigation, 'currentVisit').mockReturnValue('Product-1');
  const closed = searchSerial('1234A56789');
  closed.unsubscribe();
  const covered = searchSerial('1234B56789');
  // Changed between the searches: the second was asked on a screen that is now covered, the third
  // on the one in front.
  screen.mockReturnValue('Product-2');
  const open = searchSerial('1234C56789');
  for (const search of [closed, covered, open]) expect(await search).toHaveProperty('error');
  // All three fail, but only the third is told: the first was left, and the second belongs to
  // another screen.
  expect(alerts).toHaveLength(1);
  jest.restoreAllMocks();
});

// The last column says how the hanging search ends: with an error if it was left, otherwise with
// the data that the next search finds.
test.each([
  ['a look-up that was left', '/apps/serial/', (hanging: Search) => hanging.unsubscribe(), 'error'],
  ['a look-up that is still open', '/apps/serial/', (hanging: Search) => void hanging.refetch(), 'data'],
  [
    'a look-up of the screen below',
    '/apps/serial/',
    () => jest.spyOn(navigation, 'currentVisit').mockReturnValue('Product-1'),
    'data',
  ],
  [
    'a look-up that was left right after a second tap',
    '/apps/serial/',
    (hanging: Search) => {
      void hanging.refetch();
      hanging.unsubscribe();
    },
    'error',
  ],
  ['the grant', '/grants/access', (hanging: Search) => hanging.unsubscribe(), 'error'],
])('%s hangs: all who wait get what the next one finds, and nobody an alert', async (_, path, goOn, outcome) => {
  // The first request to this path never gets an answer; the one after it does.
  await simulator.set({ faults: [{ path, silent: true, times: 1 }] });
  const hanging = searchSerial('1234A56789');
  // Waits until the hanging request has arrived. Each pass empties the log, so the count below
  // covers only what is sent afterwards.
  while (!(await paths()).some((sent) => sent.includes(path)));
  goOn(hanging);
  expect((await searchSerial('1234A56789')).data?.suggestedResults).toHaveLength(1);
  expect(await hanging).toHaveProperty(outcome);
  // Exactly one new request, which serves both the new search and the one that hung.
  expect((await paths()).filter((sent) => sent.includes(path))).toHaveLength(1);
  expect(alerts).toEqual([]);
  jest.restoreAllMocks();
});

describe('with the user’s token', () => {
  test('ten requests with a token near its end wait for one refresh', async () => {
    // Five minutes are less than the ten at which a token is renewed, so each of the ten searches
    // needs the refresh.
    await openSession(300);
    const answers = await tenTimes((index) => searchDocuments(`${index}`));
    expect(answers.every(({ error }) => !error)).toBe(true);
    const requests = await paths();
    // Three requests for the refresh and ten searches. The next check shows that the refresh was
    // complete before any search went out.
    expect(requests).toHaveLength(13);
    expect(requests.slice(0, 3).map((path) => path.split('/').at(-1))).toEqual(['token', 'introspect', 'introspect']);
    expect(store.getState().user.idTokenExpiration).toBeGreaterThan(seconds() + 3000);
  });

  /** The server acts, but the phone never learns of it. */
  const loseAnswer = (count: number): void =>
    simulator.beforeNextAnswer(() => {
      // A hook serves one answer, so it sets up the next until `count` is 1. With 3, the first two
      // answers pass and the third is lost.
      if (count > 1) return loseAnswer(count - 1);
      throw new TypeError('Network request failed');
    });

  test.each([
    ['the new tokens', 1],
    ['how long the refresh token lasts', 2],
    ['how long the ID token lasts', 3],
  ])('a refresh whose answer about %s gets lost asks for it once more', async (_, count) => {
    await openSession(60);
    // Set after the session is open, because the sign-in asks for tokens as well and would use up
    // the loss.
    loseAnswer(count);
    expect((await searchDocuments('furnace')).data?.documents?.count).toBeGreaterThan(0);
    // The three requests of a refresh, the repeated one and the search. Only the lost step is
    // repeated, not the whole refresh.
    expect(await paths()).toHaveLength(5);
  });

  test('over a signal that makes every answer slow, the second try for new tokens is waited for', async () => {
    await openSession(60);
    // Timers can be moved on by hand, while `Date` stays real, so the tokens don't age by the
    // skipped seconds.
    jest.useFakeTimers({ doNotFake: ['Date', 'nextTick', 'queueMicrotask', 'setImmediate', 'performance'] });
    // The first answer takes 25 seconds, and so does the one after it, whose delay is set up only
    // once the first is due.
    simulator.beforeNextAnswer(() => {
      jest.advanceTimersByTime(25_000);
      simulator.beforeNextAnswer(() => jest.advanceTimersByTime(25_000));
    });
    expect((await searchDocuments('furnace')).data?.documents?.count).toBeGreaterThan(0);
    expect(await paths()).toHaveLength(5);
    jest.useRealTimers();
  });

  test.each([
    ['the second answer, since the provider may have ended those of the first', () => {}, 'second'],
    ['the late first answer when the second gets lost', () => loseAnswer(1), 'first'],
  ])('over a slow signal a refresh keeps the tokens of %s', async (_, spoil, kept) => {
    await openSession(60);
    // Both answers carry the same valid ID token and differ only in the refresh token, which shows
    // whose tokens were kept.
    const { idToken: id_token } = store.getState().user;
    const answers = ['first', 'second'].map((refresh_token) => JSON.stringify({ id_token, refresh_token }));
    await simulator.set({ faults: answers.map((text) => ({ path: '/token', status: 200, text, times: 1 })) });
    jest.useFakeTimers({ doNotFake: ['Date', 'nextTick', 'queueMicrotask', 'setImmediate', 'performance'] });
    simulator.beforeNextAnswer(() => {
      // The loss is set up before the time moves on, so it hits the second try and not the answer
      // in hand.
      spoil();
      // Ten seconds without an answer start the second try while the first is still open.
      jest.advanceTimersByTime(10_000);
    });
    await dispatch(oktaAuthApi.endpoints.refreshTokens.initiate());
    expect(localStorage.getItem('secure:refreshToken')).toMatch(kept);
    jest.useRealTimers();
  });

  // The limit itself still renews: 600,000 ms left do, 600,001 don't. Two hours left can't be true
  // for a token that was issued for one hour.
  test.each([
    ['in exactly ten minutes', 600_000, true],
    ['a moment later', 600_001, false],
    ['much later than it can, since the clock was put back', 7200_000, true],
  ])('a token that expires %s', async (_, left, isRenewed) => {
    await openSession();
    const { idTokenExpiration } = store.getState().user;
    // The expiry is in seconds and `left` in milliseconds, hence the factor.
    jest.spyOn(Date, 'now').mockReturnValue((idTokenExpiration ?? 0) * 1000 - left);
    await getIdToken();
    jest.restoreAllMocks();
    expect(await paths()).toHaveLength(isRenewed ? 3 : 0);
  });

  test.each([-3600, 3600])(
    'a token is good for as long as it lasts on a phone whose clock is %i s off',
    async (off) => {
      // The real function is taken out first; calling `Date.now` inside its own replacement would
      // never end.
      const { now } = Date;
      const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + off * 1000);
      await openSession(700);
      await getIdToken();
      // The token has 700 seconds left, more than the 600 at which it is renewed, although the
      // phone's clock is an hour off.
      expect(await paths()).toEqual([]);
      // After 101 more seconds 599 are left, just below the limit, so now the refresh takes place.
      clock.mockImplementation(() => now() + (off + 101) * 1000);
      await getIdToken();
      expect(await paths()).toHaveLength(3);
      jest.restoreAllMocks();
    },
  );

  test.each([
    ['the dealer portal', '/secure/search', () => searchDocuments('furnace')],
    ['the connected systems', '/graphql', () => graphqlClient.query({ query: gql`{ serverTime }` }).catch(() => {})],
  ])('a token that %s refuse is replaced before the next request', async (_, path, ask) => {
    await openSession();
    await simulator.set({ faults: [{ path, status: 401, times: 1 }] });
    await ask();
    await ask();
    const last = (sent: string) => sent.split('/').at(-1);
    // The refusal isn't followed by a repeat. The token is renewed when the next request needs it,
    // although by its expiry it would still be good.
    expect((await paths()).map(last)).toEqual([last(path), 'token', 'introspect', 'introspect', last(path)]);
  });

  test('a session that is over is told by the answer, and the next sign-in finds the same search again', async () => {
    await openSession();
    expireIdToken();
    // With the refresh token over as well, there is nothing left to renew the session with.
    dispatch(setRefreshTokenExpire(seconds() - 1));
    // The end of the session comes as data with a `type`, not as an error, so callers have to look
    // at it before they use the result.
    expect((await searchDocuments('furnace')).data).toMatchObject({ type: 'TOKEN_EXPIRED' });
    expect(await paths()).toHaveLength(1);
    expect(alerts).toEqual([]);

    await openSession();
    // The same search text as before: the answer about the ended session must not be served from
    // the cache.
    expect((await searchDocuments('furnace')).data?.documents?.count).toBeGreaterThan(0);
  });

  test('a refusal that comes as a web page says that the session is over, too', async () => {
    await openSession();
    await simulator.set({ faults: [{ path: '/secure/search', status: 403, html: true }] });
    expect((await searchDocuments('furnace')).data).toMatchObject({ type: 'TOKEN_EXPIRED' });
  });

  test('a refresh asks for no scopes', async () => {
    await openSession(60);
    await getIdToken();
    // The first logged request is the one for new tokens; the introspections follow it.
    const [refresh] = await simulator.takeRequests();
    expect(JSON.stringify(refresh)).toContain('grant_type');
    expect(JSON.stringify(refresh)).not.toContain('openid');
  });

  // The last case ends the session only because the old ID token has expired. While that one is
  // still good, the same lack keeps the session, as the next table shows.
  test.each([
    [
      'the provider refuses',
      () => simulator.set({ faults: [{ path: '/token', status: 400, text: '{"error":"invalid_grant"}' }] }),
    ],
    ['the phone has lost', () => localStorage.removeItem('secure:refreshToken')],
    ['brings another user’s ID token', () => askForTokens('mbauer1')],
    [
      'brings no new ID token once the last one has expired',
      () => simulator.set({ faults: [{ path: '/token', status: 200, text: '{"access_token":"A"}' }] }),
    ],
  ])('a refresh token that %s ends the session', async (_, spoil) => {
    await openSession();
    expireIdToken();
    // Read after the expiry was set, so this is the outdated token, which stays in the store.
    const { idToken } = store.getState().user;
    await spoil();
    expect((await searchDocuments('furnace')).data).toMatchObject({ type: 'TOKEN_EXPIRED' });
    // The end of the session is marked by the zero alone; the user isn't signed out here.
    expect(store.getState().user).toMatchObject({ idToken, refreshTokenExpire: 0 });
  });

  test.each([
    ['fails', { status: 503 }],
    ['brings no ID token', { status: 200, text: '{"access_token":"A","refresh_token":"B"}' }],
    ['ends at a web page', { status: 200, html: true }],
  ])('a refresh that %s sends nothing and keeps the session', async (_, answer) => {
    await openSession(60);
    const { user } = store.getState();
    const refreshToken = localStorage.getItem('secure:refreshToken');
    await simulator.set({ faults: [{ path: '/token', ...answer }] });
    expect(await searchDocuments('furnace')).toHaveProperty('error');
    // Only the token request went out. The search isn't sent with the old token, although that has
    // a minute left.
    expect(await paths()).toEqual(['/oauth2/default/v1/token']);
    // The very same object, so nothing about the user was written, not even an equal value.
    expect(store.getState().user).toBe(user);
    // In the second case the answer did bring a refresh token, but without an ID token it isn't
    // stored.
    expect(localStorage.getItem('secure:refreshToken')).toBe(refreshToken);
  });

  test.each([
    ['comes', () => {}],
    ['gets lost', () => Promise.reject(new TypeError('Network request failed'))],
  ])('a refresh whose answer %s after a sign-out leaves nothing behind, and is not repeated', async (_, goOn) => {
    await openSession(60);
    dispatch(setUserDetails({ userId: 'A' } as never));
    // The sign-out takes place after the provider has been asked and before its answer arrives.
    simulator.beforeNextAnswer(async () => {
      await dispatch(oktaAuthApi.endpoints.clearTokens.initiate());
      dispatch(setUserDetails(null));
      dispatch(setIDToken(null));
      await goOn();
    });
    await expect(getIdToken()).rejects.toBeTruthy();
    // A lost answer is otherwise asked for again; after the sign-out it isn't.
    expect(await paths()).toHaveLength(1);
    expect(store.getState().user.idToken).toBeNull();
    expect(localStorage.getItem('secure:refreshToken')).toBeNull();
  });

  test('a refusal that comes after its session leaves the next one alone', async () => {
    await openSession(60);
    dispatch(setUserDetails({ userId: 'A' } as never));
    await simulator.set({ faults: [{ path: '/token', status: 400, text: '{"error":"invalid_grant"}' }] });
    // Another user takes over while the refusal is under way, so it concerns a session that no
    // longer exists.
    simulator.beforeNextAnswer(() => dispatch(setUserDetails({ userId: 'B' } as never)));
    const { refreshTokenExpire } = store.getState().user;
    await expect(getIdToken()).rejects.toBeTruthy();
    // A refusal within its own session would have set this to zero.
    expect(store.getState().user.refreshTokenExpire).toBe(refreshTokenExpire);
  });

  test('a guest’s request goes out without a token', async () => {
    // No session was opened in this test, so the store holds no ID token, and the request goes out
    // without trying for one.
    await dispatch(catalogAuthAPI.endpoints.getAuthCatalogCategories.initiate('VMJ'));
    const [request] = await simulator.takeRequests();
    expect(request?.headers).toMatchObject({ appid: 'development-private' });
    expect(request?.headers).not.toHaveProperty('authorization');
  });
});
