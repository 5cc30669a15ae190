/*
 * Reads the product catalog over two RTK Query APIs, one sending the app's token, the other the
 * signed-in user's. A request goes out through the base query, and its answer passes through
 * `readAs` with a reader that both APIs share, so guests and dealers get the same shapes. Each API
 * caches under its own `reducerPath`, and its reducer and middleware must be in the store before a
 * hook runs.
 */
import { createApi } from '@reduxjs/toolkit/query/react';
import { config } from '@/core/configuration/config';
import { baseQueryWithReauth, baseQueryWithUserAuth, readAs, unanswered } from './baseQueries';
import { encodePathSegment } from './encodeForUrl';
import { listOf, record, type Sound, text } from './soundAnswer';

/** Pictures by their size. */
export const pictures = record({ '500x500': listOf(record({ url: text, brand: text }, 'url')) });

const subcategory = record({ urn: text, name: text }, 'urn');
const category = record({ urn: text, name: text, subcategories: listOf(subcategory) }, 'urn');
export type CatalogCategory = Sound<typeof category>;

const modelFamily = record({ urn: text, name: text, brandNames: listOf(text), media: pictures }, 'urn');
export type CatalogModelFamily = Sound<typeof modelFamily>;

const attributeRows = listOf(record({ type: record({ name: text }, 'name'), value: text }, 'type'));
const attributes = record({
  Electrical: attributeRows,
  Performance: attributeRows,
  Physical: attributeRows,
  Shipping: attributeRows,
});
/**
 * The answer to a signed-in 403 also holds an `error`, but `readAs` hands that one on whole,
 * without this reader.
 */
const familyAttributes = record({
  attributes,
  familyProducts: listOf(record({ urn: text, attributes })),
  /** Stands here when the request was refused. */
  error: (sent): unknown => sent || undefined,
});
export type FamilyAttributes = Sound<typeof familyAttributes>;

const categories = record({ items: listOf(category) });
const modelFamilies = record({ items: listOf(modelFamily) });
/**
 * Null isn't the same as empty `items`: `handleError` turns a plain 404 into null data instead of
 * an error.
 */
type Categories = Sound<typeof categories> | null;
type ModelFamilies = Sound<typeof modelFamilies> | null;

type Family = { product_urn: string };
type BrandFamily = Family & { brand: string };

/** The catalog for guests. */
export const catalogPublicAPI = createApi({
  reducerPath: 'catalogPublicAPI',
  baseQuery: baseQueryWithReauth({ baseUrl: `${config.API_HOST}${config.API_ENDPOINTS.CATALOG}` }),
  endpoints: (build) => ({
    /** Takes one brand key, or several joined by commas. */
    getPublicCatalogCategories: build.query<Categories, string>({
      // The commas are encoded too: "A,B" goes out as `brand=A%2CB`, one value of one parameter.
      query: (brand) => `categories/?brand=${encodeURIComponent(brand)}`,
      transformResponse: readAs(categories),
      forceRefetch: unanswered,
    }),
    getPublicCatalogModelFamilies: build.query<ModelFamilies, BrandFamily>({
      // The urn is a path segment: "a:b/c" becomes "a:b%2Fc", so its slash can't add a segment. A
      // urn of ".." stays as it is, and the base query then refuses the request unsent.
      query: ({ product_urn, brand }) =>
        `category-products/${encodePathSegment(product_urn)}/?brand=${encodeURIComponent(brand)}`,
      transformResponse: readAs(modelFamilies),
      forceRefetch: unanswered,
    }),
    getPublicCatalogProductFamilyAttributes: build.query<FamilyAttributes | null, BrandFamily>({
      query: ({ product_urn, brand }) =>
        `product/${encodePathSegment(product_urn)}/attributes/?brand=${encodeURIComponent(brand)}`,
      transformResponse: readAs(familyAttributes),
      forceRefetch: unanswered,
    }),
  }),
});

export const {
  useGetPublicCatalogCategoriesQuery,
  useGetPublicCatalogModelFamiliesQuery,
  useGetPublicCatalogProductFamilyAttributesQuery,
} = catalogPublicAPI;

/** The dealer portal's catalog. */
export const catalogAuthAPI = createApi({
  reducerPath: 'catalogAuthAPI',
  baseQuery: baseQueryWithUserAuth({ baseUrl: `${config.API_HOST}${config.API_ENDPOINTS.AUTH_PRODUCT_CATALOG}` }),
  // A 403 arrives here as data, not as an error: the session-over answer, which `readAs` casts to
  // the endpoint's type. Screens have to ask `isSessionOver` before they read a field, since the
  // types don't show this case.
  endpoints: (build) => ({
    getAuthCatalogCategories: build.query<Categories, string>({
      query: (brandCodes) => `categories/?brandCodes=${encodeURIComponent(brandCodes)}`,
      transformResponse: readAs(categories),
      forceRefetch: unanswered,
    }),
    getAuthCatalogModelFamilies: build.query<ModelFamilies, Family>({
      // No brand goes along, so the cache holds one entry for each urn, where the guests' API
      // holds one for each pair of urn and brand.
      query: ({ product_urn }) => `category-products/${encodePathSegment(product_urn)}/`,
      transformResponse: readAs(modelFamilies),
      forceRefetch: unanswered,
    }),
    getAuthCatalogProductFamilyAttributes: build.query<FamilyAttributes | null, Family>({
      query: ({ product_urn }) => `product/${encodePathSegment(product_urn)}/attributes/`,
      transformResponse: readAs(familyAttributes),
      forceRefetch: unanswered,
    }),
  }),
});

export const {
  useGetAuthCatalogCategoriesQuery,
  useGetAuthCatalogModelFamiliesQuery,
  useGetAuthCatalogProductFamilyAttributesQuery,
} = catalogAuthAPI;
