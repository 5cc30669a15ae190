/** What several documents select in the same words. */

const specifications = 'metafield(key: "product_specifications", namespace: "product")';
/**
 * For lists: the same metafield without its `key` and `id`.
 */
export const shortSpecifications = `${specifications} { namespace description value type }`;
export const fullSpecifications = `${specifications} { namespace description value type key id }`;

/**
 * Only the braces, to be put after a field such as `node` or `nodes`.
 */
export const picture = '{ originalSrc width height altText }';

export const listingVariables =
  '$query: String, $sortKey: ProductSortKeys, $first: Int = 50, $last: Int, $after: String, $before: String';
/**
 * Must name the same variables as `listingVariables`: GraphQL refuses a document that uses an
 * undeclared variable or declares an unused one.
 */
export const listingArguments =
  'query: $query, sortKey: $sortKey, first: $first, last: $last, after: $after, before: $before';
