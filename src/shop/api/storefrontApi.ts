/*
 * Binds each storefront document to an RTK Query endpoint that sends its variables on unchanged.
 * All requests pass through one shopRequest, so a missing address, a failed call or an answer with
 * errors comes back as a short error text. Screens read through the hooks exported at the end,
 * while signInToShop dispatches two endpoints itself, and in a fixed order: the multipass mutation
 * yields the token that getCustomer takes.
 */
import { createApi } from '@reduxjs/toolkit/query/react';
import { config } from '@/core/configuration/config';
import { sending, shopRequest } from './shopRequest';
import type {
  Collection,
  CustomerAccess,
  Edges,
  ListingVariables,
  MetaObjects,
  Nodes,
  SearchResult,
} from './shopTypes';
import * as documents from './storefrontDocuments';

const { STOREFRONT_ENDPOINT, STOREFRONT_ACCESS_TOKEN } = config.SHOP_MARLO;

/** Categories, the search, the customer and the cart. */
export const shopifyStorefrontApi = createApi({
  reducerPath: 'shopifyStorefrontApi',
  baseQuery: shopRequest(STOREFRONT_ENDPOINT, 'X-Shopify-Storefront-Access-Token', STOREFRONT_ACCESS_TOKEN),
  // The answer types are promises to the compiler, and nothing compares them with an answer at run
  // time. Rename a field in a document and its type in shopTypes has to follow.
  endpoints: ({ query, mutation }) => ({
    getProducts: query<{ products: Edges<{ id: string }> }, ListingVariables>(sending(documents.GetProductsDocument)),
    getCollections: query<{ collections: Nodes<Collection> }, { first?: number; query?: string }>(
      sending(documents.GetCollectionsDocument),
    ),
    SearchProducts: query<SearchResult, { query: string; available?: boolean; first?: number }>(
      sending(documents.SearchProductsDocument),
    ),
    customerAccessTokenCreateWithMultipass: mutation<CustomerAccess, { multipassToken?: string }>(
      sending(documents.CustomerAccessTokenCreateWithMultipassDocument),
    ),
    getCustomer: query<{ customer: { id: string } | null }, { customerAccessToken: string }>({
      ...sending(documents.GetCustomerDocument),
      keepUnusedDataFor: 0, // the entry's key holds the customer's token
    }),
    cartQuery: query<{ cart: { lines: Edges<{ id: string }> } | null }, { cartId: string }>(
      sending(documents.CartQueryDocument),
    ),
    GetMetaObjects: query<MetaObjects, { type: string; first?: number }>(sending(documents.GetMetaObjectsDocument)),
  }),
});

export const { useCartQueryQuery, useGetCollectionsQuery, useGetMetaObjectsQuery, useLazySearchProductsQuery } =
  shopifyStorefrontApi;
