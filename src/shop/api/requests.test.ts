/*
 * Sends the shop's requests to the simulator and checks both what arrives there and what the app
 * makes of the answers. Some tests compare headers and bodies, others switch on faults and look at
 * the query's result or the stored customer. They share the simulator, so its switches and its
 * record of requests are reset before each test.
 */
import { simulator } from '../../../test/simulator';
import { makeStore } from '@/app/store/makeStore';
import { recordable, recordableExchange } from '@/app/store/recordable';
import { dispatch, getState } from '@/core/store/storeAccess';
import { signInToShop } from '../customer/useShopCustomer';
import { selectShopMarloCustomerId, setCustomerId } from '../shopMarloSlice';
import { shopifyAdminApi } from './adminApi';
import { shopifyStorefrontApi } from './storefrontApi';

const admin = shopifyAdminApi.endpoints;
const storefront = shopifyStorefrontApi.endpoints;
const dana = 'dwhitfield7@example.com';

beforeAll(simulator.start);
afterAll(simulator.stop);
// A new store keeps one test's cached answers out of the next. Taking the requests empties the
// record, so that later counts start at zero.
beforeEach(async () => {
  makeStore();
  await simulator.set();
  await simulator.takeRequests();
});

test('each of the three services gets its own header and the variables as given', async () => {
  await dispatch(admin.getProducts.initiate({ first: 12, after: undefined }));
  await dispatch(storefront.SearchProducts.initiate({ query: '1184', available: true, first: 200 }));
  await signInToShop(dana);

  // Each call above is awaited, so the requests arrive in this order. The sign-in sends more than
  // one; only its first, to the token service, is looked at.
  const [listing, search, multipass] = (await simulator.takeRequests()).map(({ method, path, headers, body }) => ({
    line: `${method} ${path} ${headers['content-type']}`,
    keys: Object.entries(headers).filter(([name]) => /^x-|authorization/.test(name)),
    body: JSON.parse(body),
  }));
  // `after: undefined` is lost when the body becomes JSON, which leaves `first` as the only
  // variable. The 50 is merely the document's default, and the 12 sent overrides it.
  expect(listing).toEqual({
    line: 'POST /shop/admin/graphql application/json',
    keys: [['x-shopify-access-token', 'development-admin-token']],
    body: { query: expect.stringMatching(/^query getProducts\(.*\$first: Int = 50/), variables: { first: 12 } },
  });
  expect(search).toEqual({
    line: 'POST /shop/storefront/graphql application/json',
    keys: [['x-shopify-storefront-access-token', 'development-storefront-token']],
    body: {
      query: expect.stringContaining(
        'search(query: $query, first: $first, productFilters: [{ available: $available }])',
      ),
      variables: { query: '1184', available: true, first: 200 },
    },
  });
  // An empty `keys` means that this request carries neither an `x-` header nor an authorization.
  expect(multipass).toEqual({ line: 'POST /shop/multipass application/json', keys: [], body: { email: dana } });
});

test('no token of the shop, and nothing about its customer, passes to the recorder', async () => {
  await dispatch(admin.getProducts.initiate({ first: 12 }));
  await signInToShop(dana);
  const sent = (await simulator.takeRequests()).map(({ path, headers, body }) => ({
    url: location.origin + path,
    headers,
    body,
  }));

  const recorded = JSON.stringify([sent.map(recordableExchange), recordable.cleanState({ ...getState() })]);
  // Each secret must first be found in what was sent. Otherwise a secret that never went out would
  // pass as one that was removed.
  for (const secret of ['admin-token', 'storefront-token', 'multipass-', 'customer-access-', dana]) {
    expect(JSON.stringify(sent)).toContain(secret);
    expect(recorded).not.toContain(secret);
  }
});

test("the documents that no run sends fit the shop's schema", async () => {
  // `unwrap` throws when the request fails, so a document that the schema refuses ends the test
  // here.
  const { products } = await dispatch(storefront.getProducts.initiate({})).unwrap();
  expect(products.edges).toHaveLength(30);
  const { cart } = await dispatch(storefront.cartQuery.initiate({ cartId: 'gid://shopify/Cart/filled' })).unwrap();
  expect(cart?.lines.edges).toHaveLength(1);
});

// Status 200 isn't enough for success: a web page, a bare null and errors beside data must all
// fail, and leave no data behind.
test.each([
  ['errors beside data', { operation: 'product' }],
  ['a refusal', { status: 401 }],
  ['a web page', { status: 200, html: true }],
  ['null', { status: 200, text: 'null' }],
])('%s fails the request', async (_, fault) => {
  await simulator.set({ faults: [fault] });
  const { isError, data } = await dispatch(admin.GetProductById.initiate({ id: 'gid://shopify/Product/7001' }));
  expect([isError, data]).toEqual([true, undefined]);
});

// The last two columns are the customer id expected in the store and the number of requests. When
// the token service fails or answers null, the sign-in stops after one request; the other rows
// send three.
test.each([
  ['all goes well', {}, 'gid://shopify/Customer/501', 3],
  ['the token service fails', { faults: [{ path: '/multipass' }] }, undefined, 1],
  ['it answers null', { faults: [{ path: '/multipass', status: 200, text: 'null' }] }, undefined, 1],
  ['it gives no token', { multipass: 'noToken' }, undefined, 3],
  ['the shop refuses its token', { multipass: 'staleToken' }, undefined, 3],
  ["the customer can't be read", { faults: [{ operation: 'customer' }] }, undefined, 3],
])('the stored customer when %s', async (_, switches, customerId, requests) => {
  // An id stored beforehand shows that a failed sign-in clears the old customer, and doesn't just
  // refrain from storing a new one.
  dispatch(setCustomerId('earlier'));
  await simulator.set(switches);
  // A rejected sign-in is expected in some rows; what counts is the state it leaves.
  await signInToShop(dana).catch(() => {});
  expect(selectShopMarloCustomerId(getState())).toBe(customerId);
  expect(await simulator.takeRequests()).toHaveLength(requests);
});

test("a late answer doesn't make the next user the customer of the one before", async () => {
  // Both sign-ins start before either has an answer. `allSettled` waits for the two even if one is
  // rejected, so the first one's late answer has had its chance to be stored.
  await Promise.allSettled([signInToShop(dana), signInToShop('nobody@example.com')]);
  expect(selectShopMarloCustomerId(getState())).toBeUndefined();
});
