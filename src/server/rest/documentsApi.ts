import { createApi } from '@reduxjs/toolkit/query/react';
import { config } from '@/core/configuration/config';
import { baseQueryWithReauth, baseQueryWithUserAuth, unanswered } from './baseQueries';

/** Search fields; a list repeats its field. */
export type LiteratureSearchParams = Record<
  string,
  string | number | boolean | readonly (string | number)[] | undefined
>;

export type LiteratureDocument = {
  id: string;
  title: string;
  url: string;
  printDate?: string | number;
  subtype?: string[];
  fileExtension?: string;
  fileType?: string;
};

export type DocumentAnswer = {
  documents?: {
    count?: number;
    results?: LiteratureDocument[];
    metadata?: { categories?: { name: string; filters: { name: string; count: number }[] }[] };
  };
  /** Stands here when the session is over. */
  type?: 'TOKEN_EXPIRED';
} | null;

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
      forceRefetch: unanswered,
    }),
  }),
});

export const { useDocumentAuthSearchQuery } = documentsAuthAPI;
