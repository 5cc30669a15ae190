/** The app as it starts in a frame with this address. */
function build(address: Record<string, string>) {
  // Set before the modules are required, since features.ts splits its list once, while it loads. A
  // later address would change nothing.
  jest.replaceProperty(globalThis, 'location', {
    origin: 'http://here',
    search: `?${new URLSearchParams(address)}`,
  } as Location);
  // Drops the modules cached by an earlier call, so that brand and features are worked out anew
  // for each address.
  jest.resetModules();
  return { ...require('./config'), ...require('./features') } as typeof import('./config') &
    typeof import('./features');
}

// Jest's replaceProperty refuses a property that does not exist, so one is defined first.
beforeAll(() => {
  Object.defineProperty(globalThis, 'location', { value: undefined, configurable: true, writable: true });
});
afterEach(() => jest.restoreAllMocks());

// Columns: brand, catalog path, search path, family, brand list. The daxo row mixes two sources,
// and "constructor" is a name that plain objects inherit, which must not count as a brand.
test.each([
  ['velmora', '/public/velmora/catalog/', '/public/velmora/search', 'KYV', ['velmora']],
  ['ostrel', '/public/ostrel/catalog/', '/public/ostrel/search', 'KYV', ['ostrel']],
  ['daxo', '/public/velmora/catalog/', '/public/parvex/search', 'KYV', ['velmora', 'ostrel']],
  ['zul', '/public/zul/catalog/', '/public/zul/search', 'ZUL', expect.arrayContaining(['brisol', 'ebb & flow'])],
  // Not a brand key: the data of the Zul family, but not its name for the back-end.
  ['Velmora', '/public/zul/catalog/', '/public/zul/search', 'KYV', expect.arrayContaining(['brisol'])],
  ['constructor', '/public/zul/catalog/', '/public/zul/search', 'KYV', expect.arrayContaining(['brisol'])],
])('brand "%s"', (brand, catalog, search, family, brands) => {
  const { config, getAppName } = build({ brand });
  const { CATALOG, DOCUMENT_SEARCH, MODEL_MASK } = config.API_ENDPOINTS;
  expect(getAppName()).toBe(brand);
  expect([CATALOG, DOCUMENT_SEARCH]).toEqual([catalog, search]);
  expect(MODEL_MASK).toContain(`zul_kyv=${family}&`);
  expect(config.BRANDS.map(({ value }) => value)).toEqual(brands);
});

test('features are told apart exactly; only blanks beside commas are dropped', () => {
  // Splits into "nfc", "bte" and "orbis ", so "orbis" without its blank is not found.
  const { isFeatureIncluded } = build({ features: 'nfc ,\n bte,orbis ' });
  expect(['nfc', 'bte', 'NFC', 'orbis', 'orbis ', 'core'].map(isFeatureIncluded)).toEqual([
    true,
    true,
    false,
    false,
    true,
    false,
  ]);
});

test('the large tables wait until somebody asks for them', () => {
  const read = jest.fn();
  // Unlike jest.mock, doMock is not hoisted, so the factory can use `read`. It runs at the first
  // require of the file.
  jest.doMock('../data/recipes.json', () => {
    read();
    return { recipe_xref: {} };
  });
  const { config } = build({});
  expect(read).not.toHaveBeenCalled();
  expect(config.RECIPES).toEqual({ recipe_xref: {} });
  expect(read).toHaveBeenCalled();
  // resetModules keeps mock factories, so this one is removed by hand.
  jest.dontMock('../data/recipes.json');
});
