import { useCallback, useEffect, useState } from 'react';
import { useLazyGetProductsQuery } from '../api/adminApi';
import type { ProductPage } from '../api/shopTypes';

const pageSize = 12;

const endOf = (pages: ProductPage[]) => pages.at(-1)?.products.pageInfo.endCursor ?? undefined;

/** The shop's products, a page at a time. `loadMore` also asks again for a page that failed. */
export function useProductPages() {
  const [getProducts, { isFetching, isError }] = useLazyGetProductsQuery();
  const [pages, setPages] = useState<ProductPage[]>([]);

  const load = useCallback(
    async (after?: string) => {
      const { data, isSuccess } = await getProducts({ first: pageSize, after });
      // A page only ever follows the one that it was asked after, so it can't stand there twice.
      if (isSuccess) setPages((held) => (endOf(held) === after ? [...held, data] : held));
    },
    [getProducts],
  );
  useEffect(() => void load(), [load]);

  const last = pages.at(-1);
  const products = pages.flatMap((page) => page.products.edges.map(({ node }) => node));
  return {
    products,
    total: last?.productsCount?.count ?? products.length,
    isEmpty: last !== undefined && products.length === 0,
    hasMore: Boolean(last?.products.pageInfo.hasNextPage && endOf(pages)),
    isLoading: isFetching,
    hasFailed: isError && !isFetching,
    loadMore: () => load(endOf(pages)),
  };
}
