/*
 * Asks about a serial number: what its warranty covers, what has been repaired, and which units
 * are found for it. The first two questions post a SOAP message to one shared address, the last
 * puts the number into a path. Answers pass through readers that are built up from the small
 * records below, so only the fields named there reach the cache.
 */
import { createApi } from '@reduxjs/toolkit/query/react';
import { config } from '@/core/configuration/config';
import { baseQueryWithReauth, quietly, readAs, unanswered } from './baseQueries';
import { encodePathSegment } from './encodeForUrl';
import { listOf, record, type Sound, text, texts } from './soundAnswer';
import { warrantyEntitlementHeader, warrantyLookupHeader } from './warrantyRequests';

/**
 * The key is needed: an entry without one reads as undefined and is left out of its list, while
 * its neighbours stay.
 */
const extension = record({ extDataKey: text, extDataDescription: text }, 'extDataKey');
const detail = record({ dataKey: text, dataDescription: text, detailExt: listOf(extension) }, 'dataKey');
export type EntitlementDetail = Sound<typeof detail>;

const section = record({ header: text, detail: listOf(detail) }, 'header');
export const entitlementAnswer = record({ EntitlementResponse: record({ entitlementData: listOf(section) }) });
export type EntitlementAnswer = Sound<typeof entitlementAnswer> | null;

/**
 * Nothing is needed here, so a claim stays in the list as long as one of its fields says
 * something.
 */
const claim = record({
  ...texts('claimNumber', 'serviceExplanation', 'serviceDate'),
  service: record({ serviceDetail: listOf(detail) }),
});
export const serviceHistoryAnswer = record({
  ServiceHistoryResponse: record({ serviceData: record({ claim: listOf(claim) }) }),
});
export type ServiceHistoryAnswer = Sound<typeof serviceHistoryAnswer> | null;

const unit = record(texts('serial', 'model', 'discreetNo', 'productFamily'));
const serialAnswer = record({ suggestedResults: listOf(unit) });
export type SerialAnswer = Sound<typeof serialAnswer> | null;

const soapRequest = (body: string) => ({
  url: config.API_ENDPOINTS.WARRANTY_LOOKUP,
  method: 'POST',
  headers: { 'Content-Type': 'application/xml', responseType: 'json' },
  body,
});

const serialSearch = {
  // Joined without a separator, so the configured address must itself end with the slash.
  query: (serial: string) => config.API_ENDPOINTS.SERIAL_SEARCH + encodePathSegment(serial),
  transformResponse: readAs(serialAnswer),
  forceRefetch: unanswered,
};

export const warrantyAPI = createApi({
  reducerPath: 'warrantyAPI',
  baseQuery: baseQueryWithReauth({ baseUrl: config.API_HOST }),
  // The SOAP calls are queries although they use POST: they only read, and so their answers are
  // cached by serial number.
  endpoints: (build) => ({
    warrantyEntitlementLookup: build.query<EntitlementAnswer, { serialNumber: string }>({
      query: ({ serialNumber }) => soapRequest(warrantyEntitlementHeader(serialNumber)),
      transformResponse: readAs(entitlementAnswer),
      forceRefetch: unanswered,
    }),
    warrantyLookup: build.query<ServiceHistoryAnswer, string>({
      query: (serialNumber) => soapRequest(warrantyLookupHeader(serialNumber)),
      transformResponse: readAs(serviceHistoryAnswer),
      forceRefetch: unanswered,
    }),
    serialSearch: build.query<SerialAnswer, string>(serialSearch),
    serialSearchQuietly: build.query<SerialAnswer, string>({ ...serialSearch, ...quietly }),
  }),
});

export const {
  useWarrantyEntitlementLookupQuery,
  useWarrantyLookupQuery,
  useSerialSearchQuery,
  useSerialSearchQuietlyQuery,
} = warrantyAPI;
