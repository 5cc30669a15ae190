/*
 * Runs the REST endpoints through a store against a simulated server. A test dispatches an
 * endpoint, then compares the request that the simulator recorded, the data that came back, or
 * both. The simulator lives as long as the whole suite, while the store, the alert mock and the
 * recorded requests start afresh before each test, so that no cached answer stands in for a
 * request. Two tables hold the bulk of the cases: addresses that must be asked, and answers in
 * unusual forms with the data they must become.
 */
import { simulator } from '../../../test/simulator';
import { makeStore } from '@/app/store/makeStore';
import { dispatch } from '@/core/store/storeAccess';
import { showAlert } from '@/ui/dialogs/alert';
import { createAccountApi } from './accountApi';
import { catalogPublicAPI } from './catalogApi';
import { documentsPublicAPI } from './documentsApi';
import { modelAPI } from './modelApi';
import { getAvailableParts } from './partsStock';
import { storeLocatorAPI } from './storeLocatorApi';
import { warrantyAPI } from './warrantyApi';

// Jest lifts this call above the imports, so the modules under test get the mock too. Its calls
// are cleared before each test, or an alert from an earlier test would count in a later one.
jest.mock('@/ui/dialogs/alert', () => ({ showAlert: jest.fn() }));

beforeAll(simulator.start);
afterAll(simulator.stop);
beforeEach(async () => {
  makeStore();
  jest.mocked(showAlert).mockClear();
  // Without an argument this brings back the ordinary behaviour, so faults and token settings of
  // an earlier test end here. The stock test uses the same call halfway through.
  await simulator.set();
  // Taken and dropped, so that `lastRequest` can't give a request that was sent before the test.
  await simulator.takeRequests();
});

/**
 * Throws when nothing was sent, so a look-up that was refused or answered from the cache fails
 * with a clear message.
 */
const lastRequest = async () => {
  const request = (await simulator.takeRequests()).at(-1);
  if (!request) throw new Error('Nothing was sent');
  return request;
};

const models = modelAPI.endpoints;
const accounts = createAccountApi.endpoints;

// In a path, "/", "?" and "#" must become %2F, %3F and %23, or the serial number would end early
// or add a segment, while "&" means nothing there and stays. In a query "&" would end the value,
// so "73&Q" is sent as 73%26Q.
test.each([
  [
    'brands in a query',
    () => dispatch(catalogPublicAPI.endpoints.getPublicCatalogCategories.initiate('velmora,ostrel')),
    '/public/velmora/catalog/categories/?brand=velmora%2Costrel',
  ],
  [
    'a search with a list and an empty field',
    () =>
      dispatch(
        documentsPublicAPI.endpoints.documentPublicSearch.initiate({
          q: 'furnace',
          brand: ['velmora', 'ostrel'],
          page: 0,
        }),
      ),
    '/public/velmora/search?q=furnace&brand=velmora&brand=ostrel&',
  ],
  [
    'a serial number that looks like an address',
    () => dispatch(warrantyAPI.endpoints.serialSearch.initiate('12/34?a&b#c')),
    '/apps/serial/12%2F34%3Fa&b%23c',
  ],
  [
    'a model list',
    () => dispatch(models.getRuxModelList.initiate('73&Q')),
    '/apps/hvac/pim/service/sbom/model-mask?zul_kyv=KYV&q=73%26Q',
  ],
  [
    'an e-mail address in a path',
    () => dispatch(accounts.emailAvailable.initiate('new+dealer@example.com')),
    '/public/hvac/account/user/mail/new+dealer@example.com',
  ],
  [
    'a verification code',
    () => dispatch(accounts.sendVerfication.initiate({ userId: 'a', email: 'a@example.com' })),
    '/public/hvac/account/user//mail/verification',
  ],
])('%s', async (_, ask, expected) => {
  await ask();
  const { path, search } = await lastRequest();
  // Compared in encoded form, so a change in the escaping shows even where a server would decode
  // both forms to the same text.
  expect(path + search).toBe(expected);
});

// URL parsers resolve a segment of one or two dots, even when the dots are written as %2E.
// Escaping can't help, so such a look-up must not be sent at all.
test.each(['.', '..'])('nothing is sent for "%s", which would change the path', async (dots) => {
  await dispatch(warrantyAPI.endpoints.serialSearch.initiate(dots));
  await dispatch(models.getRuxModelDetails.initiate(dots));
  await dispatch(catalogPublicAPI.endpoints.getPublicCatalogModelFamilies.initiate({ product_urn: dots, brand: '' }));
  await dispatch(models.getRuxModelList.initiate(`/${dots}`));
  const sent = (await simulator.takeRequests()).filter(({ method }) => method === 'GET');
  // The single entry shows two things: the three look-ups with bare dots in a path sent nothing,
  // and the fourth, whose text goes into the query, was sent unchanged.
  expect(sent.map(({ query }) => query.q)).toEqual([`/${dots}`]);
});

test('a warranty request stays well-formed whatever the serial number holds', async () => {
  const ask = (serialNumber: string) =>
    dispatch(warrantyAPI.endpoints.warrantyEntitlementLookup.initiate({ serialNumber }));
  // A known serial number comes first, to show that the message as such is understood.
  expect((await ask('1234A56789')).data?.EntitlementResponse?.entitlementData).toHaveLength(3);
  await ask('<1&2>');
  // The simulated service answers 400 to a message that it can't parse.
  expect((await lastRequest()).status).toBe(404);
});

test('a model family is the first whose number begins with the searched text', async () => {
  // "XAB12" holds the searched "AB12" but doesn't begin with it, and the second entry has no
  // number, so the third is the first match.
  const answer = [{ ModelNumber: 'XAB12' }, {}, { ModelNumber: 'AB12C', ProdFamily: 'Furnaces' }];
  await simulator.set({ faults: [{ path: '/global-search', status: 200, text: JSON.stringify(answer) }] });
  expect((await dispatch(models.getModelFamily.initiate('AB12'))).data).toEqual(answer[2]);
  // An answered search without a match gives null, which differs from the undefined data of a
  // failed one.
  expect((await dispatch(models.getModelFamily.initiate('ZZ'))).data).toBeNull();
});

const catalog = catalogPublicAPI.endpoints;
/**
 * An element marked as nil in XML, after its conversion to JSON: a record that holds only an
 * attribute. Read as a text or as a list entry it says nothing, so it must vanish from the data.
 */
const nothing = { '@xsi:nil': 'true' };

test.each([
  [
    'one family, and one text in place of a list',
    () => dispatch(catalog.getPublicCatalogModelFamilies.initiate({ product_urn: 'A', brand: '' })),
    { items: { urn: 73, brandNames: 'Ostrel', media: { '500x500': { url: '/a' } } } },
    { items: [{ urn: '73', brandNames: ['Ostrel'], media: { '500x500': [{ url: '/a' }] } }] },
  ],
  [
    'one sister model without data',
    () => dispatch(catalog.getPublicCatalogProductFamilyAttributes.initiate({ product_urn: 'A', brand: '' })),
    {
      attributes: { Electrical: { type: { name: 'Volts' }, value: 24 } },
      familyProducts: { urn: 'A', attributes: {} },
    },
    { attributes: { Electrical: [{ type: { name: 'Volts' }, value: '24' }] }, familyProducts: [{ urn: 'A' }] },
  ],
  [
    'parts with gaps',
    () => dispatch(models.getRuxModelDetails.initiate('73QZK')),
    { partPackages: [null, nothing, { partNumber: 1184, group: 'Burner', isPartHistory: 'N', drawingLink: nothing }] },
    {
      partPackages: [{ partNumber: '1184', group: ['Burner'], isPartHistory: false }],
    },
  ],
  [
    'a text in place of a list',
    () => dispatch(models.getRuxModelList.initiate('73QZK')),
    { salespackages: 'none' },
    [],
  ],
  [
    'a part without a successor',
    () => dispatch(models.getRuxPartHistory.initiate('1184-122')),
    { partSupersessionList: [{ oldPart: 'A', newPart: null, isLatest: 'N' }] },
    [{ oldPart: 'A', isLatest: 'N' }],
  ],
  [
    'a found unit with numbers',
    () => dispatch(warrantyAPI.endpoints.serialSearch.initiate('1234A56789')),
    { suggestedResults: [null, { serial: 'A', productFamily: 73, model: nothing }] },
    { suggestedResults: [{ serial: 'A', productFamily: '73' }] },
  ],
  [
    'a store alone',
    () => dispatch(storeLocatorAPI.endpoints.getStoresByZipcode.initiate({ zipcode: '43215', brand: [] })),
    { 'Locator Name': 'East', zip: 43213, Brands: 'Velmora' },
    { distributorLocations: [{ companyName: 'East', postalCode: '43213', brands: ['Velmora'] }] },
  ],
])('an answer in another form: %s', async (_, ask, sent, expected) => {
  // The simulator's faults can also carry a successful status. The path "/" covers whichever
  // address a row asks for.
  await simulator.set({ faults: [{ path: '/', status: 200, text: JSON.stringify(sent) }] });
  const { data } = await ask();
  // Fields beyond the expected ones are allowed, but lists must have the same length. So an empty
  // entry that wasn't left out makes the row fail.
  expect(data).toMatchObject(expected);
});

test('the store locator keeps stores of the build’s brand, and none near is no failure', async () => {
  const search = (zipcode: string) =>
    dispatch(storeLocatorAPI.endpoints.getStoresByZipcode.initiate({ zipcode, brand: ['velmora'], distance: 20 }));
  const { data } = await search('43215');
  // The whole list is compared, so a store without the build's brand would fail the test, as would
  // brands that aren't sorted.
  expect(data?.distributorLocations?.map(({ companyName, brands }) => [companyName, brands])).toEqual([
    ['Northline Supply Downtown', ['Ostrel', 'Velmora']],
    ['Northline Supply East', ['Drumlane', 'Ostrel', 'Velmora']],
  ]);
  expect((await search('00501')).data?.distributorLocations).toBeUndefined();
  // The check before this one would also hold after an error, which has no data. This one adds
  // that the user was told of no failure.
  expect(showAlert).not.toHaveBeenCalled();
});

test('stock is looked up with a valid token, and a failure gives its message', async () => {
  const ask = async () =>
    (
      await dispatch(
        getAvailableParts({ userName: 'DWHITFIELD7', partNumber: '1184-201', processing_code: '', tradehub_id: '1' }),
      )
    ).payload;
  // A token that lives for no time is refused with 401, and the payload then holds the message in
  // place of the stock.
  await simulator.set({ appTokenLife: 0 });
  expect(await ask()).toEqual({ error: 'Request failed with status code 401' });
  await simulator.set();
  // The store is still the same, so this also shows that the earlier refusal doesn't stand in the
  // way of the next look-up.
  expect(await ask()).toMatchObject({ distributor: 'Northline Supply' });
});

test('a password reset goes to the identity provider, without the app’s id', async () => {
  expect(await dispatch(accounts.forgotPassword.initiate('DWhitfield7 '))).not.toHaveProperty('error');
  const { path, headers, body } = await lastRequest();
  expect(path).toBe('/api/v1/authn/recovery/password');
  expect(headers).not.toHaveProperty('appid');
  // Parsed first, so the order of the fields doesn't matter. The space after the user name is
  // passed on as it was typed.
  expect(JSON.parse(body)).toEqual({ factorType: 'EMAIL', username: 'DWhitfield7 ' });
});
