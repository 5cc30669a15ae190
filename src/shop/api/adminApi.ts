/*
 * Sets up the queries to the shop's admin service and exports their hooks. `shopRequest` fixes the
 * address and the token's header for both, and `sending` pairs a document with the variables of
 * the call.
 */
import { createApi } from '@reduxjs/toolkit/query/react';
import { config } from '@/core/configuration/config';
import { GetProductByIdDocument, GetProductsDocument } from './adminDocuments';
import { sending, shopRequest } from './shopRequest';
import type { ListingVariables, Product, ProductPage } from './shopTypes';

const { ADMIN_ENDPOINT, ADMIN_ACCESS_TOKEN } = config.SHOP_MARLO;

/** The list of all products, and the details of one. */
export const shopifyAdminApi = createApi({
  reducerPath: 'shopifyAdminApi',
  baseQuery: shopRequest(ADMIN_ENDPOINT, 'X-Shopify-Access-Token', ADMIN_ACCESS_TOKEN),
  endpoints: ({ query }) => ({
    getProducts: query<ProductPage, ListingVariables>(sending(GetProductsDocument)),
    GetProductById: query<{ product: Product | null }, { id: string }>(sending(GetProductByIdDocument)),
  }),
});

/**
 * The list's hook is lazy, so its caller decides when a page is fetched; the details load as soon
 * as their component mounts.
 */
export const { useGetProductByIdQuery, useLazyGetProductsQuery } = shopifyAdminApi;
