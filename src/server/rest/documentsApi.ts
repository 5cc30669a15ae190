import { createApi } from '@reduxjs/toolkit/query/react';
import { config } from '@/core/configuration/config';
import { baseQueryWithReauth, baseQueryWithUserAuth, readAs, unanswered } from './baseQueries';
import { listOf, number, record, type Sound, text, texts } from './soundAnswer';

/** Search fields; a list repeats its field. */
export type LiteratureSearchParams = Record<
  string,
  string | number | boolean | readonly (string | number)[] | undefined
>;

const literatureDocument = record(
  { ...texts('id', 'title', 'url', 'printDate', 'fileExtension', 'fileType'), subtype: listOf(text) },
  'title',
  'url',
);
export type LiteratureDocument = Sound<typeof literatureDocument>;

/** What the found documents can be narrowed by: each value with the number of documents behind it. */
const category = record(
  { name: text, filters: listOf(record({ name: text, count: number }, 'name', 'count')) },
  'name',
  'filters',
);

const documentAnswer = record({
  documents: record({
    count: number,
    results: listOf(literatureDocument),
    metadata: record({ categories: listOf(category) }),
  }),
});
export type DocumentAnswer = Sound<typeof documentAnswer> | null;

/** A field without a value leaves an empty segment, as the back-end has always been asked. */
export function arrayToQueryString(parameters: LiteratureSearchParams) {
  const pair = (key: string, value: unknown) => `${key}=${encodeURIComponent(String(value))}`;
  const segments = Object.entries(parameters).map(([key, value]) => {
    if (Array.isArray(value)) return value.map((each) => pair(key, each)).join('&');
    return value ? pair(key, value) : '';
  });
  return `?${segments.join('&')}`;
}

export const documentsPublicAPI = createApi({
  reducerPath: 'documentsPublicAPI',
  baseQuery: baseQueryWithReauth({ baseUrl: `${config.API_HOST}${config.API_ENDPOINTS.DOCUMENT_SEARCH}` }),
  endpoints: (build) => ({
    documentPublicSearch: build.query<DocumentAnswer, LiteratureSearchParams>({
      query: arrayToQueryString,
      transformResponse: readAs(documentAnswer),
      forceRefetch: unanswered,
    }),
  }),
});

export const { useDocumentPublicSearchQuery } = documentsPublicAPI;

/** The same search with what only the dealer portal's users may see. */
export const documentsAuthAPI = createApi({
  reducerPath: 'documentsAuthAPI',
  baseQuery: baseQueryWithUserAuth({ baseUrl: `${config.API_HOST}${config.API_ENDPOINTS.AUTH_DOCUMENT_SEARCH}` }),
  endpoints: (build) => ({
    documentAuthSearch: build.query<DocumentAnswer, LiteratureSearchParams>({
      query: arrayToQueryString,
      transformResponse: readAs(documentAnswer),
      forceRefetch: unanswered,
    }),
  }),
});

export const { useDocumentAuthSearchQuery } = documentsAuthAPI;
