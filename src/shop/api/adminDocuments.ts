/*
 * Holds the admin service's GraphQL documents as plain strings, put together from shared
 * selections. TypeScript doesn't check their fields, so a change here has to be carried into the
 * answer types by hand.
 */
import { fullSpecifications, listingArguments, listingVariables, picture, shortSpecifications } from './selections';

/**
 * The count takes the same `$query` as the list, so it tells how many products match, not how many
 * this page holds.
 */
export const GetProductsDocument = `query getProducts(${listingVariables}) {
  products(${listingArguments}) {
    pageInfo { hasNextPage hasPreviousPage endCursor }
    edges {
      cursor
      node {
        id title vendor productType description descriptionHtml
        ${shortSpecifications}
        handle tags publishedAt
        priceRangeV2: priceRange {
          minVariantPrice { currencyCode amount }
          maxVariantPrice { currencyCode amount }
        }
        variants(first: 10) { edges { node { sku id title price } } }
        images(first: 3) { edges { node ${picture} } }
      }
    }
  }
  productsCount(query: $query) { count }
}`;

/**
 * Variants and pictures come as `nodes` here, but as `edges` in the list.
 */
export const GetProductByIdDocument = `query GetProductById($id: ID!) {
  product(id: $id) {
    id title vendor productType description descriptionHtml totalInventory
    ${fullSpecifications}
    handle tags publishedAt
    variants(first: 10) {
      nodes {
        modelNo: sku
        id title price inventoryQuantity availableForSale
        ${fullSpecifications}
      }
    }
    images(first: 10) { nodes ${picture} }
  }
}`;
