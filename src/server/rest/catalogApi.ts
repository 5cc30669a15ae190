import { createApi } from '@reduxjs/toolkit/query/react';
import { config } from '@/core/configuration/config';
import { baseQueryWithReauth, baseQueryWithUserAuth, unanswered } from './baseQueries';
import { encodePathSegment } from './encodeForUrl';

export type CatalogCategory = { urn: string; name: string; subcategories?: { urn: string; name: string }[] };

export type CatalogModelFamily = {
  urn: string;
  name: string;
  brandNames?: string[];
  /** Pictures by their size. */
  media?: { '500x500'?: { url: string; brand?: string }[] };
};

type AttributeRow = { type: { name: string }; value: string };
export type FamilyAttributes = {
  attributes?: Partial<Record<'Electrical' | 'Performance' | 'Physical' | 'Shipping', AttributeRow[]>>;
  familyProducts?: { urn: string; attributes?: FamilyAttributes['attributes'] }[];
  /** Stands here when the request was refused. */
  error?: unknown;
};

type Items<T> = { items?: T[] } | null;
type Family = { product_urn: string };
type BrandFamily = Family & { brand: string };

/** The catalog for guests. */
export const catalogPublicAPI = createApi({
  reducerPath: 'catalogPublicAPI',
  baseQuery: baseQueryWithReauth({ baseUrl: `${config.API_HOST}${config.API_ENDPOINTS.CATALOG}` }),
  endpoints: (build) => ({
    /** Takes one brand key, or several joined by commas. */
    getPublicCatalogCategories: build.query<Items<CatalogCategory>, string>({
      query: (brand) => `categories/?brand=${encodeURIComponent(brand)}`,
      forceRefetch: unanswered,
    }),
    getPublicCatalogModelFamilies: build.query<Items<CatalogModelFamily>, BrandFamily>({
      query: ({ product_urn, brand }) =>
        `category-products/${encodePathSegment(product_urn)}/?brand=${encodeURIComponent(brand)}`,
      forceRefetch: unanswered,
    }),
    getPublicCatalogProductFamilyAttributes: build.query<FamilyAttributes | null, BrandFamily>({
      query: ({ product_urn, brand }) =>
        `product/${encodePathSegment(product_urn)}/attributes/?brand=${encodeURIComponent(brand)}`,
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
  endpoints: (build) => ({
    getAuthCatalogCategories: build.query<Items<CatalogCategory>, string>({
      query: (brandCodes) => `categories/?brandCodes=${encodeURIComponent(brandCodes)}`,
      forceRefetch: unanswered,
    }),
    getAuthCatalogModelFamilies: build.query<Items<CatalogModelFamily>, Family>({
      query: ({ product_urn }) => `category-products/${encodePathSegment(product_urn)}/`,
      forceRefetch: unanswered,
    }),
    getAuthCatalogProductFamilyAttributes: build.query<FamilyAttributes | null, Family>({
      query: ({ product_urn }) => `product/${encodePathSegment(product_urn)}/attributes/`,
      forceRefetch: unanswered,
    }),
  }),
});

export const {
  useGetAuthCatalogCategoriesQuery,
  useGetAuthCatalogModelFamiliesQuery,
  useGetAuthCatalogProductFamilyAttributesQuery,
} = catalogAuthAPI;
