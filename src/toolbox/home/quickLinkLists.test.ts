/*
 * Calls `quickLinks` for several brands, with features on or off and for guests or users, and
 * compares the routes in their order, not the labels. The mocks read the brand and the features
 * from two variables, which each case sets before the call.
 */
import { quickLinks } from './quickLinkLists';

/**
 * Jest lifts `jest.mock` above the other code and lets its factories refer to outer variables if
 * their names begin with `mock`. The values are read when the mocked functions are called, so a
 * later assignment counts.
 */
let mockBrand = '';
let mockFeatures: string[] = [];
jest.mock('@/core/configuration/config', () => ({ getAppName: () => mockBrand }));
// The real module stays for its constants; only the question whether a feature is included gets a
// answer from the test.
jest.mock('@/core/configuration/features', () => ({
  ...jest.requireActual('@/core/configuration/features'),
  isFeatureIncluded: (name: string) => mockFeatures.includes(name),
}));

const all = ['productCatalog', 'orbis'];
const catalog = 'Product Category';
const troubleshooting = 'Interactive Troubleshooting';
const ends = ['Parts Cross Reference', 'Product Registration'];

test.each([
  [
    'velmora',
    all,
    true,
    ['Literature Lookup', catalog, 'Store Locator', 'Tech Tips', 'My jobs', troubleshooting, ...ends],
  ],
  ['ostrel', [], true, ['Literature Lookup', 'Store Locator', 'Tech Tips', 'My jobs', troubleshooting, ...ends]],
  [
    'daxo',
    all,
    false,
    [
      ...['Literature Lookup', catalog, 'Store Locator', 'Tech Tips', 'My jobs'],
      ...[`${troubleshooting}: velmora`, `${troubleshooting}: ostrel`, 'Parts Cross Reference'],
    ],
  ],
  [
    'zul',
    all,
    true,
    [
      'Literature Lookup',
      catalog,
      'Store Locator',
      'My jobs',
      'Brand Preferences Edit',
      ends[0],
      'Legal Info',
      ends[1],
    ],
  ],
  ['zul', [], false, [catalog, 'Store Locator', 'My jobs', ends[0], 'Legal Info', ends[1]]],
  ['unheardOf', [], false, [catalog, 'Store Locator', 'My jobs', ends[0], 'Legal Info', ends[1]]],
])('the links of %s with the features %j, for a guest: %s', (brand, features, isGuest, expected) => {
  mockBrand = brand;
  mockFeatures = features;
  // Joins a route with its parameter values, which tells the two Daxo links apart, as in
  // 'Interactive Troubleshooting: velmora'. For the other brands `screenData` is undefined, and
  // the filter leaves the bare route.
  const shown = quickLinks(isGuest).map(({ to: [route, params = {}] }) =>
    [route, ...Object.values(params)].filter(Boolean).join(': '),
  );
  expect(shown).toEqual(expected);
});
