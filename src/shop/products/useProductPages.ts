import { useEffect, useState } from 'react';
import { useLazyGetProductsQuery } from '../api/adminApi';
import type { ProductPage } from '../api/shopTypes';

const pageSize = 12;

const endOf = (pages: ProductPage[]) => pages.at(-1)?.products.pageInfo.endCursor ?? undefined;

/** The shop's products, a page at a time. `loadMore` also asks again for a page that failed. */
export function useProductPages() {
  const [getProducts, { currentData, isFetching, isUninitialized, isError, originalArgs }] = useLazyGetProductsQuery();
  const [pages, setPages] = useState<ProductPage[]>([]);
  useEffect(() => void getProducts({ first: pageSize }), [getProducts]);

  // A sign-in gives the look-up up and asks anew, so the page may come after the promise of `getProducts` has ended.
  const isLoading = isFetching || isUninitialized;
  const arrived = isLoading || isError ? undefined : currentData;
  const after = originalArgs?.after;
  useEffect(() => {
    // A page only ever follows the one that it was asked after, so it can't stand there twice.
    if (arrived) setPages((held) => (endOf(held) === after ? [...held, arrived] : held));
  }, [arrived, after]);

  const last = pages.at(-1);
  const products = pages.flatMap((page) => page.products.edges.map(({ node }) => node));
  return {
    products,
    total: last?.productsCount?.count ?? products.length,
    isEmpty: last !== undefined && products.length === 0,
    hasMore: Boolean(last?.products.pageInfo.hasNextPage && endOf(pages)),
    isLoading,
    hasFailed: isError && !isLoading,
    loadMore: () => void getProducts({ first: pageSize, after: endOf(pages) }),
  };
}
