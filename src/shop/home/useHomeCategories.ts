import { skipToken } from '@reduxjs/toolkit/query';
import { useGetCollectionsQuery, useGetMetaObjectsQuery } from '../api/storefrontApi';
import { collectionQuery } from './collectionQuery';

/** The shop says which of its collections stand on its home page; those are then asked for. */
export function useShopmarloHomeCategories() {
  const setting = useGetMetaObjectsQuery({ type: 'home_category' });
  const query = collectionQuery(setting.data?.metaobjects.nodes[0]?.fields[0]?.value);
  const collections = useGetCollectionsQuery(query ? { query } : skipToken);
  const isLoading = setting.isFetching || collections.isFetching;

  return {
    data: collections.data,
    isLoading,
    isError: !isLoading && (setting.isError || collections.isError || query === undefined),
    retry: () => void (collections.isError ? collections : setting).refetch(),
  };
}
