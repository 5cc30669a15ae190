/**
 * The slices that outlive the app's end, and what each of their fields has to be when it comes back from storage. One
 * that is of another kind would fail at every start.
 */

/** Gives what can be used of a stored value, or undefined. */
type Kind = (stored: unknown) => unknown;
type Fields = Record<string, unknown>;

const ofType =
  (type: string): Kind =>
  (stored) =>
    typeof stored === type ? stored : undefined;

const [text, number, flag] = [ofType('string'), ofType('number'), ofType('boolean')];
const anything: Kind = (stored) => stored;
/** Stores are told apart by these. They are compared as texts. */
const id: Kind = (stored) => (typeof stored === 'number' ? String(stored) : text(stored));

const listOf =
  (kind: Kind): Kind =>
  (stored) =>
    Array.isArray(stored) ? stored.map(kind).filter((entry) => entry !== undefined) : undefined;

function fitting(stored: unknown, kindOf: (name: string) => Kind): Fields | undefined {
  if (typeof stored !== 'object' || !stored || Array.isArray(stored)) return undefined;
  const fields = Object.entries(stored).map(([name, value]) => [name, kindOf(name)(value)]);
  return Object.fromEntries(fields.filter(([, value]) => value !== undefined));
}

const mapOf =
  (kind: Kind): Kind =>
  (stored) =>
    fitting(stored, () => kind);

/** Fields that aren't named stay as they are. A record is of no use without those that it `needs`. */
const record =
  (kinds: Record<string, Kind>, { needs = [], first }: { needs?: string[]; first?: Fields } = {}) =>
  (stored: unknown) => {
    const fields = fitting(stored, (name) => kinds[name] ?? anything);
    return fields && needs.every((name) => name in fields) ? { ...first, ...fields } : undefined;
  };

const all = (kind: Kind, ...names: string[]) => Object.fromEntries(names.map((name) => [name, kind]));

const profile = record(
  {
    ...all(text, 'userId', 'userStatus', 'firstName', 'lastname', 'email'),
    ...all(listOf(record({})), 'brands', 'companyTypes'),
    company: record({ name: text }),
  },
  { needs: ['userId'] },
);

const jobItem = record(all(text, 'name', 'partDesc', 'productName', 'title', 'assetUrl', 'assetType', 'type'));

const job = record(
  { name: text, archived: flag, items: listOf(jobItem) },
  { needs: ['name'], first: { archived: false, items: [] } },
);

const recentDocument = record(all(text, 'title', 'url', 'printDate', 'category', 'fileType'), {
  needs: ['title', 'url'],
  first: { printDate: '', category: '', fileType: '' },
});

export const keptSlices = {
  user: record({
    ...all(text, 'deviceUUID', 'username', 'companyType', 'tdhId', 'ecobeeId'),
    ...all(number, 'refreshTokenExpire', 'idTokenExpiration'),
    ...all(flag, 'onboarded', 'bluetoothSetupStatus'),
    ...all(mapOf(flag), 'activeAccountAcknowledged', 'userBiometrics'),
    brands: listOf(text),
    favoriteStore: mapOf(record({ ...all(id, 'companyId', 'storeNumber'), companyName: text, brands: listOf(text) })),
    userDetails: profile,
  }),
  jobs: record({ jobs: listOf(job), itemToBeAdded: jobItem, ...all(flag, 'newJobModalVisible', 'myJobsModalVisible') }),
  featureFlags: record({ betaEnabled: flag }),
  halfApplied: mapOf(record(all(mapOf(text), 'equipment', 'others'), { needs: ['equipment', 'others'] })),
  literatureHistory: record({ items: listOf(recentDocument) }),
  nfcSuccessModalDeferment: record({ nfcDeferment: text }),
  searchHistory: record({ items: listOf(record(all(text, 'label', 'category'), { needs: ['label', 'category'] })) }),
  shopMarlo: record({ customerId: text, cart: record({ cartId: text }, { needs: ['cartId'] }) }),
};
