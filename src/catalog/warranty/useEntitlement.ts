import { skipToken } from '@reduxjs/toolkit/query/react';
import { useWarrantyEntitlementLookupQuery } from '@/server/rest/warrantyApi';

/** The one answer that overview, details and contract of a unit share. */
export const useEntitlement = (serialNumber: string) =>
  useWarrantyEntitlementLookupQuery(serialNumber ? { serialNumber } : skipToken);
