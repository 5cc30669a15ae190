/*
 * These tests treat the facets as a pure function of the last answer and the search's parameters.
 * Most go round the same loop as a screen would: build a facet, make a change from it, spread that
 * change over the search and build the facet again. The fixed search and answer below are shared,
 * so a test spreads them into new objects and leaves them as they are.
 */
import type { LiteratureSearchParams } from '@/server/rest/documentsApi';
import {
  buildFilteredCategories,
  type Category,
  chooseYears,
  isSameSearch,
  isYearRange,
  tagOf,
  toggleValue,
  wayBack,
  yearRange,
} from './facets';

/**
 * Only lists can become facets of their own, so q and max never show up as one. Language is
 * missing from the answer below on purpose: its facet comes from this search alone.
 */
const first: LiteratureSearchParams = { q: 'pump', max: 500, Language: ['EN'], DocStatus: ['Current'] };

/**
 * Counts fall from 9 by one for each value, so the values used here all have documents behind
 * them.
 */
const category = (name: string, ...values: string[]): Category => ({
  name,
  filters: values.map((value, index) => ({ name: value, count: 9 - index })),
});
/**
 * "Service" stands here in two spellings for the test of duplicates. The years run downwards and
 * lack 2021 and 2023, which the range tests need.
 */
const answered = [
  category('DocSpecType_f', 'Installation', 'Service', 'service', 'Operation'),
  category('DocStatus', 'Current', 'Previous'),
  category('PrintYear', '2025', '2024', '2022', '2020'),
  category('Voltage', '115 V'),
];

/**
 * Throws when the facet is missing, so that a test fails with its name and not on a property of
 * undefined.
 */
const facet = (name: string, search = first, categories: readonly Category[] = answered) => {
  const found = buildFilteredCategories(categories, search).find((each) => each.name === name);
  if (!found) throw new Error(`No facet ${name}`);
  return found;
};
const ticked = (name: string, search?: LiteratureSearchParams, categories?: readonly Category[]) =>
  facet(name, search, categories).values.flatMap(({ label, isChosen }) => (isChosen ? [label] : []));

// LimitFacetCountOn is itself a list in the search and would otherwise appear as a facet. Language
// comes last because facets known only from the search follow those of the answer.
test('the search says what is ticked, and which facets are left out', () => {
  const search = { ...first, DocSpecType_f: ['Installation'], LimitFacetCountOn: ['DocSpecType_f', 'Voltage'] };
  expect(buildFilteredCategories(answered, search).map(({ title }) => title)).toEqual([
    'Status',
    'Print year',
    'Language',
  ]);
  expect(buildFilteredCategories(answered, first).map(({ title }) => title)).toEqual([
    'Type',
    'Status',
    'Print year',
    'Voltage',
    'Language',
  ]);
  expect(ticked('DocStatus')).toEqual(['Current']);
});

test('values that differ only in case stand there once', () => {
  expect(facet('DocSpecType_f').values.map(({ label }) => label)).toEqual(['Installation', 'Service', 'Operation']);
});

// A chosen value that the answer lacks is added again with a count of 0 and stays ticked, even
// when there are no categories at all.
test.each([
  ['leaves out the chosen value', [category('DocStatus', 'Previous')]],
  ['leaves out the facet', [category('PrintYear', '2025')]],
  ['has no facets', []],
])('an answer that %s takes nothing from the choice', (_, categories) => {
  expect(ticked('DocStatus', first, categories)).toEqual(['Current']);
  expect(ticked('Language', first, categories)).toEqual(['EN']);
});

test('taps change the search, the last one removes the filter, and any order of taps makes the same search', () => {
  const tap = (...labels: string[]) => {
    let search = first;
    // The facet is built anew before each tap, because toggleValue starts from what the facet says
    // is chosen. A facet from before the first tap would lose that tap.
    for (const label of labels) search = { ...search, ...toggleValue(facet('DocStatus', search), label) };
    return search;
  };
  expect(tap('Current')).toEqual({ ...first, DocStatus: undefined });
  // Previous joins Current, Current goes and comes back. Sorting makes the list Current, Previous
  // again, the same as after the single tap.
  expect(tap('Previous', 'Current', 'Current')).toEqual(tap('Previous'));
  expect(isSameSearch(tap('Previous'), first)).toBe(false);
  expect(isSameSearch(tap('Previous', 'Previous'), first)).toBe(true);
});

// For 2021 to 2023, the last listed year up to 2021 is 2020 and the first from 2023 on is 2024. So
// the choice becomes 2020, 2022 and 2024, shown as 2020-2024.
test.each([
  ['on listed years', 2022, 2024, '2022-2024'],
  ['between listed years', 2021, 2023, '2020-2024'],
  ['between two neighbours', 2023, 2023, '2022-2024'],
  ['everywhere', 2020, 2025, '2020-2025'],
])('a range %s moves outwards to listed ones', (_, from, to, tag) => {
  // The second list is out of order, so the result must not depend on how the answer sorts its
  // years.
  for (const categories of [answered, [category('PrintYear', '2020', '2025', '2022', '2024')]]) {
    const search = { ...first, ...chooseYears(facet('PrintYear', first, categories), from, to) };
    const chosen = facet('PrintYear', search, categories);
    const { chosen: thumbs, years } = yearRange(chosen);
    expect([tagOf(chosen), `${thumbs.first}-${thumbs.last}`]).toEqual([tag, tag]);
    expect(years).toEqual([2020, 2022, 2024, 2025]);
  }
});

test('a single year is no range', () => {
  expect(isYearRange(facet('PrintYear', first, [category('PrintYear', '2025')]))).toBe(false);
  expect(isYearRange(facet('PrintYear'))).toBe(true);
});

// "Installation, Operation" has 23 characters. The first 18 end after "Oper", and the dots come on
// top of them.
test('a long tag is cut', () => {
  const search = { ...first, DocSpecType_f: ['Installation', 'Operation'] };
  expect(tagOf(facet('DocSpecType_f', search))).toBe('Installation, Oper...');
  expect(tagOf(facet('DocSpecType_f'))).toBe('');
});

test('the way back leads to the first search, whatever was chosen meanwhile', () => {
  // PrintYear is not in the first search. The way back must name it as undefined, or it would
  // survive when the change is spread over the current search.
  const now = { ...first, DocStatus: undefined, PrintYear: ['2025'], Language: ['FR', 'EN'] };
  expect(isSameSearch(now, first)).toBe(false);
  expect(isSameSearch({ ...now, ...wayBack(now, first) }, first)).toBe(true);
  expect(
    isSameSearch(
      { ...first, Language: ['EN', 'FR'] },
      { ...now, ...first, PrintYear: undefined, Language: ['FR', 'EN'] },
    ),
  ).toBe(true);
});
