/**
 * What a document search can be narrowed by. The search's parameters alone say what is chosen: a list stands under the
 * facet's name. Everything here is worked out from them and from the last answer.
 */
import { t } from '@/core/texts/i18n';
import type { LiteratureSearchParams } from '@/server/rest/documentsApi';

/** As the back-end lists them: each value with the number of documents behind it. */
export type Category = { name: string; filters: readonly { name: string; count: number }[] };

export type FacetValue = { label: string; count: number; isChosen: boolean };
export type LiteratureFilterCategory = { name: string; title: string; values: FacetValue[] };

const printYear = 'PrintYear';
/** The parameter that names the facets which aren't offered. */
const hiddenFacets = 'LimitFacetCountOn';

const listAt = (search: LiteratureSearchParams, name: string) => [search[name] ?? []].flat().map(String);

export function buildFilteredCategories(
  categories: readonly Category[],
  search: LiteratureSearchParams,
): LiteratureFilterCategory[] {
  const hidden = [hiddenFacets, ...listAt(search, hiddenFacets)];
  // An answer may leave out what has been chosen. It stays in sight, or nobody could undo it.
  const unlisted = Object.keys(search)
    .filter((name) => Array.isArray(search[name]) && !categories.some((category) => category.name === name))
    .map((name) => ({ name, filters: [] }));

  return [...categories, ...unlisted]
    .filter(({ name }) => !hidden.includes(name))
    .map(({ name, filters }) => {
      const chosen = listAt(search, name);
      const isFirst = (label: string, index: number) =>
        filters.findIndex((each) => each.name.toLowerCase() === label.toLowerCase()) === index;
      const listed = filters.filter((filter, index) => isFirst(filter.name, index));
      const values = [
        ...listed.map(({ name: label, count }) => ({ label, count, isChosen: chosen.includes(label) })),
        ...chosen
          .filter((label) => !listed.some((filter) => filter.name === label))
          .map((label) => ({ label, count: 0, isChosen: true })),
      ];
      return { name, title: t(`literature.filters.${name}`, { defaultValue: name }), values };
    });
}

const chosenIn = ({ values }: LiteratureFilterCategory) =>
  values.filter(({ isChosen }) => isChosen).map(({ label }) => label);

/** The same choice always makes the same search, which the cache then knows. */
const change = (facet: LiteratureFilterCategory, chosen: string[]): LiteratureSearchParams => ({
  [facet.name]: chosen.length ? chosen.sort() : undefined,
});

/** The changed parameter after a tap on one value. */
export function toggleValue(facet: LiteratureFilterCategory, label: string) {
  const chosen = chosenIn(facet);
  return change(facet, chosen.includes(label) ? chosen.filter((each) => each !== label) : [...chosen, label]);
}

/** Years are chosen by their first and last one; a single year is ticked like any other value. */
export const isYearRange = ({ name, values }: LiteratureFilterCategory) => name === printYear && values.length > 1;

const yearsOf = ({ values }: LiteratureFilterCategory) =>
  values.map(({ label }) => Number(label)).sort((a, b) => a - b);

export type YearRange = { first: number; last: number };

const endsOf = (years: readonly number[]): YearRange => ({ first: Math.min(...years), last: Math.max(...years) });

/** The listed years from the oldest on, and which of them are chosen: all, as long as nobody chose any. */
export function yearRange(facet: LiteratureFilterCategory) {
  const years = yearsOf(facet);
  const chosen = chosenIn(facet).map(Number);
  return { years, chosen: endsOf(chosen.length ? chosen : years) };
}

/** The changed parameter for a range. An end that lies between two listed years moves outwards to the next one. */
export function chooseYears(facet: LiteratureFilterCategory, first: number, last: number) {
  const years = yearsOf(facet);
  const from = years.findLast((year) => year <= first) ?? first;
  const to = years.find((year) => year >= last) ?? last;
  return change(facet, years.filter((year) => year >= from && year <= to).map(String));
}

const longestTag = 18;

/** What is chosen, in short, or an empty text. */
export function tagOf(facet: LiteratureFilterCategory) {
  const chosen = chosenIn(facet);
  if (facet.name === printYear) {
    const { first, last } = endsOf(chosen.map(Number));
    return chosen.length > 1 ? `${first}-${last}` : '';
  }
  const tag = chosen.join(', ');
  return tag.length > longestTag ? `${tag.slice(0, longestTag)}...` : tag;
}

const inOrder = (search: LiteratureSearchParams) =>
  JSON.stringify(
    Object.entries(search)
      .filter(([, value]) => value !== undefined)
      .map(([name, value]) => [name, Array.isArray(value) ? [...value].sort() : value])
      .sort(([a], [b]) => (String(a) < String(b) ? -1 : 1)),
  );

export const isSameSearch = (a: LiteratureSearchParams, b: LiteratureSearchParams) => inOrder(a) === inOrder(b);

/** The changed parameters that lead from one search back to another. */
export const wayBack = (from: LiteratureSearchParams, to: LiteratureSearchParams): LiteratureSearchParams => ({
  ...Object.fromEntries(Object.keys(from).map((name) => [name, undefined])),
  ...to,
});
