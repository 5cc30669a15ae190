/** Approved dealers browse the dealer portal's catalog, everybody else the public one of their brands. */
import { skipToken } from '@reduxjs/toolkit/query/react';
import { getAppName } from '@/core/configuration/config';
import { constants } from '@/core/constants';
import { useAppSelector } from '@/core/store/hooks';
import {
  useGetAuthCatalogCategoriesQuery,
  useGetAuthCatalogModelFamiliesQuery,
  useGetPublicCatalogCategoriesQuery,
  useGetPublicCatalogModelFamiliesQuery,
} from '@/server/rest/catalogApi';
import { useIsApproved } from '@/server/signIn/useAuth';
import { getUserBrandsSelector } from '@/server/user/userSlice';

/**
 * Maps the app's name to the code that the dealers' category query takes. An app that isn't listed
 * sends an empty code.
 */
const brandCodes: Record<string, string> = {
  [constants.BRANDS.OSTREL]: constants.BRANDS_CATEGORY_QUERY_PARAM.OSJ,
  [constants.BRANDS.VELMORA]: constants.BRANDS_CATEGORY_QUERY_PARAM.VMJ,
};

/**
 * Both queries are called on every render, as hooks must be, and skipToken keeps the one that
 * doesn't apply from sending a request. The result handed back is chosen by the same flag, so a
 * caller sees a single query result whichever catalog is in use.
 */
export function useCategories() {
  const isApproved = useIsApproved();
  const brand = useAppSelector(getUserBrandsSelector).join(',');
  const forDealers = useGetAuthCatalogCategoriesQuery(isApproved ? (brandCodes[getAppName() ?? ''] ?? '') : skipToken);
  const forEverybody = useGetPublicCatalogCategoriesQuery(isApproved ? skipToken : brand);
  return isApproved ? forDealers : forEverybody;
}

/**
 * Works like useCategories, but for the families of one product. The dealers' query takes the urn
 * alone, while the public one also needs the user's brands, joined by commas.
 */
export function useModelFamilies(product_urn: string) {
  const isApproved = useIsApproved();
  const brand = useAppSelector(getUserBrandsSelector).join(',');
  const forDealers = useGetAuthCatalogModelFamiliesQuery(isApproved ? { product_urn } : skipToken);
  const forEverybody = useGetPublicCatalogModelFamiliesQuery(isApproved ? skipToken : { product_urn, brand });
  return isApproved ? forDealers : forEverybody;
}
