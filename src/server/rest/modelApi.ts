import { createApi } from '@reduxjs/toolkit/query/react';
import { config } from '@/core/configuration/config';
import { brandFamily } from '@/core/configuration/endpoints';
import { baseQueryWithReauth, quietly, unanswered } from './baseQueries';
import { encodePathSegment } from './encodeForUrl';

type Pictures = { '500x500'?: { url: string; brand?: string }[] };

export type CatalogProduct = {
  urn: string;
  name: string;
  /** The name under which each brand sells it. */
  names?: Record<string, string>;
  brandNames?: string[];
  media?: Pictures;
  familyProductOf?: { name: string; brandNames?: string[]; media?: Pictures };
};

export type ModelFamily = { ModelNumber?: string; ProdFamily?: string };

export type SalesPackage = {
  salesPackageId: string;
  description: string;
  family?: string;
  sigChartLinks?: string[];
};

export type PartRecord = {
  partNumber: string;
  itemNumber?: string;
  serviceDescription?: string;
  isCritical?: boolean;
  group?: string[];
  /** Older or newer parts are known for it. */
  isPartHistory?: boolean;
  sbomGeneralNotes?: string;
  drawingLink?: string[];
};

export type SupersessionRow = {
  oldPart: string;
  oldPartDescription: string;
  newPart: string;
  newPartDescription: string;
  /** Holds "Y" where `newPart` is the latest of the chain, else "N". */
  isLatest?: string;
};

/** What isn't a list counts as none: a failed request may answer anything. */
const listOf = <T>(value: unknown) => (Array.isArray(value) ? (value as T[]) : null);

const paths = config.API_ENDPOINTS;

const catalogRecord = {
  query: (model: string) => paths.CATALOG_MODEL_DETAILS + encodePathSegment(model),
  forceRefetch: unanswered,
};

/** The first model whose number begins with the searched text. */
const modelFamily = {
  query: (text: string) => paths.MODEL_FAMILY + encodeURIComponent(text),
  transformResponse: (answer: unknown, _: unknown, text: string) =>
    listOf<ModelFamily>(answer)?.find(({ ModelNumber }) => ModelNumber?.startsWith(text)) ?? null,
  forceRefetch: unanswered,
};

const modelList = {
  query: (text: string) => paths.MODEL_MASK + encodeURIComponent(text),
  transformResponse: (answer: { salespackages?: unknown } | null) => listOf<SalesPackage>(answer?.salespackages),
  forceRefetch: unanswered,
};

export const modelAPI = createApi({
  reducerPath: 'modelAPI',
  baseQuery: baseQueryWithReauth({ baseUrl: config.API_HOST }),
  endpoints: (build) => ({
    getCatalogModelDetails: build.query<CatalogProduct | null, string>(catalogRecord),
    getModelFamily: build.query<ModelFamily | null, string>(modelFamily),
    getRuxModelList: build.query<SalesPackage[] | null, string>(modelList),
    // The same three for a customer's equipment, which may be of another make.
    getCatalogEntry: build.query<CatalogProduct | null, string>({ ...catalogRecord, ...quietly }),
    getModelFamilyQuietly: build.query<ModelFamily | null, string>({ ...modelFamily, ...quietly }),
    getRuxModelListQuietly: build.query<SalesPackage[] | null, string>({ ...modelList, ...quietly }),
    getRuxPartHistory: build.query<SupersessionRow[] | null, string>({
      query: (part) => paths.PART_HISTORY + encodeURIComponent(part),
      transformResponse: (answer: { partSupersessionList?: unknown } | null) =>
        listOf<SupersessionRow>(answer?.partSupersessionList),
      forceRefetch: unanswered,
    }),
    getRuxModelDetails: build.query<PartRecord[] | null, string>({
      query: (model) => `${paths.MODEL_DETAILS}${encodePathSegment(model)}?zul_kyv=${brandFamily}`,
      transformResponse: (answer: { partPackages?: unknown } | null) => listOf<PartRecord>(answer?.partPackages),
      forceRefetch: unanswered,
    }),
  }),
});

export const {
  useGetCatalogEntryQuery,
  useGetCatalogModelDetailsQuery,
  useGetModelFamilyQuery,
  useGetModelFamilyQuietlyQuery,
  useGetRuxModelListQuery,
  useGetRuxModelListQuietlyQuery,
  useGetRuxPartHistoryQuery,
  useGetRuxModelDetailsQuery,
} = modelAPI;
