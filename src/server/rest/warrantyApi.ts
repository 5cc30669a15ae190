import { createApi } from '@reduxjs/toolkit/query/react';
import { config } from '@/core/configuration/config';
import { baseQueryWithReauth, quietly, unanswered } from './baseQueries';
import { encodePathSegment } from './encodeForUrl';
import { warrantyEntitlementHeader, warrantyLookupHeader } from './warrantyRequests';

/** The answers are made from XML, where a list of one can't be told from a single record. */
export type OneOrMany<Item> = Item | Item[];

export type EntitlementDetail = {
  dataKey: string;
  dataDescription?: string;
  detailExt?: OneOrMany<{ extDataKey: string; extDataDescription?: string }>;
};

export type EntitlementAnswer = {
  EntitlementResponse?: { entitlementData?: OneOrMany<{ header: string; detail?: OneOrMany<EntitlementDetail> }> };
} | null;

type ServiceClaim = {
  claimNumber?: string;
  serviceExplanation?: string;
  serviceDate?: string;
  service?: { serviceDetail?: OneOrMany<EntitlementDetail> };
};

export type ServiceHistoryAnswer = {
  ServiceHistoryResponse?: { serviceData?: { claim?: OneOrMany<ServiceClaim> } };
} | null;

export type SerialAnswer = {
  suggestedResults?: { serial?: string; model?: string; discreetNo?: string; productFamily?: string }[];
} | null;

const soapRequest = (body: string) => ({
  url: config.API_ENDPOINTS.WARRANTY_LOOKUP,
  method: 'POST',
  headers: { 'Content-Type': 'application/xml', responseType: 'json' },
  body,
});

const serialSearch = {
  query: (serial: string) => config.API_ENDPOINTS.SERIAL_SEARCH + encodePathSegment(serial),
  forceRefetch: unanswered,
};

export const warrantyAPI = createApi({
  reducerPath: 'warrantyAPI',
  baseQuery: baseQueryWithReauth({ baseUrl: config.API_HOST }),
  endpoints: (build) => ({
    warrantyEntitlementLookup: build.query<EntitlementAnswer, { serialNumber: string }>({
      query: ({ serialNumber }) => soapRequest(warrantyEntitlementHeader(serialNumber)),
      forceRefetch: unanswered,
    }),
    warrantyLookup: build.query<ServiceHistoryAnswer, string>({
      query: (serialNumber) => soapRequest(warrantyLookupHeader(serialNumber)),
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
