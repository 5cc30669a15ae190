/** The product catalog: categories, the families in them, and the record and technical data of each. */
import { type Family, families, familyOf, modelsOf } from './families.ts';

/** Who browses, and for which brands in small letters; for all when there are none. */
export type Reader = { isDealer: boolean; brands: string[] };

/**
 * Values of `category` in `families`. They are hidden while browsing from a reader who isn't a
 * dealer.
 */
const dealersOnly = ['chillers', 'wexmoor-compressors'];

/**
 * 'split-systems' becomes 'Split Systems'. The abbreviation needs its own case, as the rule would
 * make it 'Iaq'.
 */
const nameOf = (urn: string) =>
  urn === 'iaq' ? 'IAQ' : urn.replaceAll('-', ' ').replace(/\b\w/g, (letter) => letter.toUpperCase());

/**
 * One shared brand is enough. Just the family's brands are lowered here, so a reader's brand with
 * a capital would match nothing. A family without a category can't be among `dealersOnly`, hence
 * the fallback.
 */
const familiesFor = ({ isDealer, brands }: Reader) =>
  families.filter(
    (family) =>
      (isDealer || !dealersOnly.includes(family.category ?? '')) &&
      (brands.length === 0 || family.brands.some((brand) => brands.includes(brand.toLowerCase()))),
  );

/**
 * Duplicates go while these are still strings; a Set would keep two equal objects apart.
 * Undefined, from families without a category or subcategory, is dropped.
 */
const entries = (urns: (string | undefined)[]) =>
  [...new Set(urns)].filter((urn) => urn !== undefined).map((urn) => ({ urn, name: nameOf(urn) }));

export function categories(reader: Reader) {
  // Both levels are built from this one filtered list, so a category appears only if the reader
  // can see a family in it, and the same holds for its subcategories.
  const shown = familiesFor(reader);
  return entries(shown.map(({ category }) => category)).map((entry) => ({
    ...entry,
    subcategories: entries(shown.filter(({ category }) => category === entry.urn).map((each) => each.subcategory)),
  }));
}

/**
 * A family without pictures gets an empty `media` object, not an empty list under '500x500'. Where
 * there are several, each is credited to the family's first brand.
 */
const recordOf = ({ urn, name, brands, pictures }: Family, origin: string) => ({
  urn,
  name,
  brandNames: brands,
  media: pictures.length
    ? { '500x500': pictures.map((picture) => ({ url: `${origin}/pictures/${picture}.svg`, brand: brands[0] })) }
    : {},
});

/**
 * Applies the same filter as `categories`, so a reader who asks for a hidden category by its key
 * gets an empty list.
 */
export const familiesIn = (category: string, reader: Reader, origin: string) =>
  familiesFor(reader)
    .filter((family) => family.category === category || family.subcategory === category)
    .map((family) => recordOf(family, origin));

/** The catalog's record of a model, of a family, or of the first characters of either. */
export function catalogRecord(model: string, origin: string) {
  // No reader is involved: unlike browsing, a lookup by number also finds what is for dealers only
  // and what has no category.
  const family = familyOf(model);
  if (!family) return undefined;
  // Used twice. It is spread before `urn` is set, so the outer record carries the text asked for
  // while `familyProductOf` keeps the family's own `urn`.
  const record = recordOf(family, origin);
  return {
    ...record,
    urn: model,
    names: { Velmora: record.name, Ostrel: record.name.replace('Solvane', 'Meridane') },
    familyProductOf: family.lacks?.includes('family') ? undefined : record,
  };
}

/**
 * Keeps the order in which the values are written, and keeps blank values too.
 */
const rows = (values: Record<string, string>) =>
  Object.entries(values).map(([name, value]) => ({ type: { name }, value }));

/** No two models of a family are alike. */
const attributes = ({ category }: Family, position: number) => ({
  Electrical: rows({
    Voltage: category === 'furnaces' ? '115 V' : '208/230 V',
    Phase: '1',
    Frequency: '60 Hz',
    'Minimum Circuit Ampacity': `${(7.5 + position / 10).toFixed(1)} A`,
  }),
  Performance: rows({ Stages: '2', 'Sound Level': `${58 + (position % 9)} dBA` }),
  Physical: rows({ Height: '35 in', Width: `${14 + (position % 4) * 3.5} in`, Depth: '29.5 in' }),
  Shipping: rows({ Weight: `${118 + position} lb`, 'Freight Class': '' }),
});

export function attributesOf(urn: string) {
  const family = familyOf(urn);
  if (!family) return undefined;
  // Callers have three results to tell apart: undefined for an unknown family, an object with
  // `error` for one whose attributes are lacking, and the data itself.
  if (family.lacks?.includes('attributes')) return { error: 'The attribute service did not answer' };
  // The family shows the values of its first model, at position 0: 118 lb, 58 dBA and 14 in wide.
  // The model at position 5 has 123 lb, 63 dBA, 8.0 A and 17.5 in, since the width starts over
  // after four models and the sound level after nine. Weight and ampacity keep rising, so they are
  // what tells any two models apart.
  return {
    attributes: attributes(family, 0),
    familyProducts: modelsOf(family).map((model, position) => ({
      urn: model,
      attributes: attributes(family, position),
    })),
  };
}
