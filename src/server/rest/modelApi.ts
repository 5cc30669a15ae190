/*
 * Looks up a model's catalog entry, series, sales packages and parts, and the supersessions of a
 * part, all with the app's token. Three endpoint definitions stand apart as objects, because each
 * is built twice: once with alerts and once quietly. The base URL is the host alone, so each query
 * puts its own configured path in front, by which `handleError` later finds the line for its
 * alert.
 */
import { createApi } from '@reduxjs/toolkit/query/react';
import { config } from '@/core/configuration/config';
import { brandFamily } from '@/core/configuration/endpoints';
import { baseQueryWithReauth, quietly, readAs, unanswered } from './baseQueries';
import { pictures } from './catalogApi';
import { encodePathSegment } from './encodeForUrl';
import { flag, listOf, listUnder, record, type Sound, text, texts } from './soundAnswer';

const catalogProduct = record({
  urn: text,
  name: text,
  /** The name under which each brand sells it. */
  names: record({ Velmora: text, Ostrel: text }),
  brandNames: listOf(text),
  media: pictures,
  familyProductOf: record({ name: text, brandNames: listOf(text), media: pictures }),
});
export type CatalogProduct = Sound<typeof catalogProduct>;

const familyOfModel = record(texts('ModelNumber', 'ProdFamily'));
export type ModelFamily = Sound<typeof familyOfModel>;

const salesPackage = record(
  { ...texts('salesPackageId', 'description', 'family'), sigChartLinks: listOf(text) },
  'salesPackageId',
);
export type SalesPackage = Sound<typeof salesPackage>;

const part = record({
  ...texts('partNumber', 'itemNumber', 'serviceDescription', 'sbomGeneralNotes'),
  // Only a real `true` counts: "true", 1 and false all give undefined, so a missing value and
  // false look the same to the screens.
  isCritical: (sent) => sent === true || undefined,
  /** Older or newer parts are known for it. */
  isPartHistory: flag,
  group: listOf(text),
  drawingLink: listOf(text),
});
export type PartRecord = Sound<typeof part>;
/** Some models have no list of parts. */
const partsAnswer = record({ partPackages: listOf(part) });
export type PartsAnswer = Sound<typeof partsAnswer> | null;

/** `isLatest` holds "Y" where `newPart` is the latest of the chain, else "N". */
const supersessionRow = record(texts('oldPart', 'oldPartDescription', 'newPart', 'newPartDescription', 'isLatest'));
export type SupersessionRow = Sound<typeof supersessionRow>;

const paths = config.API_ENDPOINTS;

/**
 * Gives an object instead of a string to replace `isAnswer`, which takes a null body for a failure
 * even with status 200. Here such an answer passes and ends as null, without an alert.
 */
const catalogRecord = {
  query: (model: string) => ({
    url: paths.CATALOG_MODEL_DETAILS + encodePathSegment(model),
    // An empty answer says that the catalog doesn't know the model. Its series then stands in.
    validateStatus: ({ ok }: Response) => ok,
  }),
  transformResponse: readAs(catalogProduct),
  forceRefetch: unanswered,
};

/** The first model whose number begins with the searched text. */
const modelFamily = {
  query: (words: string) => paths.MODEL_FAMILY + encodeURIComponent(words),
  // Takes the searched text from the third argument, which `readAs` doesn't pass on. For "24AB",
  // the rows "124AB" and "24ABC" give the second. Case counts, a row without a number is skipped,
  // and no match gives null.
  transformResponse: (answer: unknown, _: unknown, words: string) =>
    listOf(familyOfModel)(answer)?.find(({ ModelNumber }) => ModelNumber?.startsWith(words)) ?? null,
  forceRefetch: unanswered,
};

const modelList = {
  query: (words: string) => paths.MODEL_MASK + encodeURIComponent(words),
  transformResponse: readAs(listUnder('salespackages', salesPackage)),
  forceRefetch: unanswered,
};

export const modelAPI = createApi({
  reducerPath: 'modelAPI',
  baseQuery: baseQueryWithReauth({ baseUrl: config.API_HOST }),
  // The cache goes by endpoint name, so a quiet twin sends its own request for the same model. Its
  // 404 also stays an error, to be told by `isNotFound`, where the loud one gives null.
  endpoints: (build) => ({
    getCatalogModelDetails: build.query<CatalogProduct | null, string>(catalogRecord),
    getModelFamily: build.query<ModelFamily | null, string>(modelFamily),
    getRuxModelList: build.query<SalesPackage[] | null, string>(modelList),
    // The same three for a customer's equipment, which may be of another make.
    getCatalogEntry: build.query<CatalogProduct | null, string>({ ...catalogRecord, ...quietly }),
    getModelFamilyQuietly: build.query<ModelFamily | null, string>({ ...modelFamily, ...quietly }),
    getRuxModelListQuietly: build.query<SalesPackage[] | null, string>({ ...modelList, ...quietly }),
    getRuxPartHistory: build.query<SupersessionRow[] | null, string>({
      // `encodePathSegment` would leave a plus bare, which a query may read as a space. Here
      // "A/4+1" becomes "A%2F4%2B1".
      query: (partNumber) => paths.PART_HISTORY + encodeURIComponent(partNumber),
      transformResponse: readAs(listUnder('partSupersessionList', supersessionRow)),
      forceRefetch: unanswered,
    }),
    getRuxModelDetails: build.query<PartsAnswer, string>({
      // A question mark in the model is encoded as %3F, so the query begins only at the one
      // written here. `brandFamily` goes in unencoded and has to be fit for a URL already.
      query: (model) => `${paths.MODEL_DETAILS}${encodePathSegment(model)}?zul_kyv=${brandFamily}`,
      transformResponse: readAs(partsAnswer),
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
  useLazyGetRuxModelListQuery,
  useGetRuxPartHistoryQuery,
  useGetRuxModelDetailsQuery,
} = modelAPI;
