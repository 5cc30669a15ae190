/**
 * What a phone has stored when the app starts: `GET /sim/start/<state>` gives every entry of the browser's storage. The
 * signed-in ones hold real tokens of the simulated identity provider.
 */
import { brandConfigOf } from '@/core/configuration/brandData.ts';
import { searchDocuments } from '../data/documents.ts';
import { claimsOf, findPerson, profileOf } from '../data/people.ts';
import { zulStores } from '../data/stores.ts';
import { type Route, type SimRequest, status } from '../http.ts';
import { issueToken, lives } from '../tokens.ts';

/**
 * Builds what the app finds in storage for a named state, anew at each request. The route picks a
 * function from `states`; those for signed-in people call `signedIn`, which joins the person's
 * profile, the jobs and histories of `work`, and fresh tokens. `record` writes all slices as text
 * under the one key `root`, while the tokens get entries of their own.
 */
type Slices = Record<string, object>;

/** The stored record: one line for each slice. */
const record = (slices: Slices) =>
  Object.entries(slices)
    .map(([name, slice]) => `${name} ${JSON.stringify(slice)}`)
    .join('\n');

/** A document from the library as a job keeps it. */
function documentAbout(words: string, origin: string) {
  // Takes the first hit. If there is none, the fields read from it are undefined and drop out of
  // the JSON, which leaves an item with only its type.
  const [found] = searchDocuments({ q: [words] }, origin, true).documents.results;
  return { title: found?.title, assetUrl: found?.url, assetType: found?.fileExtension, type: 'literature' };
}

/**
 * A function because the document searches need the origin of the current request.
 */
const work = (origin: string): Slices => ({
  jobs: {
    jobs: [
      {
        name: '18 Orchard Lane, no heat',
        archived: false,
        items: [{ partNumber: '1184-310', partDesc: 'Flame sensor' }, documentAbout('73QZK service manual', origin)],
      },
      {
        name: 'Maple Court 4, board replacement',
        archived: false,
        items: [
          {
            name: 'CONTROL BOARD',
            itemNumber: '1',
            partNumber: '1184-201',
            modelNumber: '78WJK-A040-10N1A',
            productName: 'Solvane 98 Modulating Furnace',
          },
          documentAbout('78WJK installation', origin),
        ],
      },
      { name: 'Rivera, spring check', archived: true, items: [] },
    ],
  },
  searchHistory: {
    items: [
      { label: '83V236A003', category: 'model' },
      { label: '73QZK-A040-10L1A', category: 'model' },
      { label: '2319A40817', category: 'serial' },
      { label: '92KVV436A003', category: 'model' },
      { label: '4521V10093', category: 'serial' },
    ],
  },
  literatureHistory: {
    items: searchDocuments({ q: ['73QZK'] }, origin).documents.results.map(
      ({ title, printDate, subtype, fileExtension, url }) => ({
        title,
        printDate,
        category: subtype[0],
        fileType: fileExtension ?? '',
        url,
      }),
    ),
  },
});

/**
 * `more` is spread last into the user slice, so it replaces whole fields and does not merge them.
 * An unknown username throws, which the server answers with a 500.
 */
function signedIn(username: string, { query, headers }: SimRequest, more: object = {}) {
  const person = findPerson(username);
  if (!person) throw new Error(`Nobody is called ${username}`);
  // Seconds, as in the tokens' `exp`, while `Date.now()` gives milliseconds.
  const now = Math.floor(Date.now() / 1000);
  const profile = profileOf(person);
  // A configured brand can have several codes; one that the person also has is enough to keep it.
  const codes = profile.brands.map(({ brandCode }): string => brandCode);
  const user = {
    onboarded: true,
    username,
    userDetails: profile,
    brands: brandConfigOf(query.brand)
      .brands.filter(({ code }) => code.some((each) => codes.includes(each)))
      .map(({ value }) => value),
    refreshTokenExpire: now + lives.refreshTokenLife,
    idTokenExpiration: now + lives.idTokenLife,
    activeAccountAcknowledged: { [profile.userId]: true },
    ...more,
  };
  // The lifetimes are the ones used for the user slice above, so the record and the tokens expire
  // together, give or take a second. The refresh entry holds two lines: the token, then the user
  // id.
  return {
    root: record({ user, ...work(`http://${headers.host}`) }),
    'secure:idToken': issueToken('id', username, lives.idTokenLife, { aud: 'development-client', ...claimsOf(person) }),
    'secure:refreshToken': `${issueToken('refresh', username, lives.refreshTokenLife)}\n${profile.userId}`,
  };
}

/**
 * The keys are the names used in the address. `satisfies` checks the functions but keeps the exact
 * keys, from which `StartingState` is made.
 */
const states = {
  freshInstall: () => ({}),
  onboardedGuest: () => ({ root: record({ user: { onboarded: true } }) }),
  // The favourite store is keyed by the username in capitals, unlike `userBiometrics` below.
  activeDealer: (request) =>
    signedIn('dwhitfield7', request, {
      favoriteStore: { DWHITFIELD7: zulStores('43215', 10).distributorLocations[0] },
    }),
  // The empty object replaces the acknowledgement that `signedIn` sets.
  pendingDealer: (request) => signedIn('nortega2', request, { activeAccountAcknowledged: {} }),
  administrator: (request) => signedIn('gwhitfield1', request),
  distributor: (request) => signedIn('mbauer1', request),
  dealerWithBiometrics: (request) => signedIn('dwhitfield7', request, { userBiometrics: { dwhitfield7: true } }),
  // The app ended in the middle of a write.
  brokenRecord: (request) => {
    const stored = signedIn('dwhitfield7', request);
    // Cuts 80 characters off the end, which breaks the last slice, `literatureHistory`, if its
    // line is longer than that. The tokens stay whole.
    return { ...stored, root: stored.root.slice(0, -80) };
  },
} satisfies Record<string, (request: SimRequest) => Record<string, string>>;

export type StartingState = keyof typeof states;

export const routes: Route[] = [
  {
    method: 'GET',
    path: '/sim/start/:state',
    answer: (request) => {
      // The cast checks nothing at run time, hence the test on the next line.
      const state = states[request.params.state as StartingState];
      return state ? { json: state(request) } : status(404);
    },
  },
];
