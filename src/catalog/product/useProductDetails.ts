import { skipToken } from '@reduxjs/toolkit/query/react';
import {
  useGetCatalogModelDetailsQuery,
  useGetModelFamilyQuery,
  useGetRuxModelDetailsQuery,
  useGetRuxModelListQuery,
} from '@/server/rest/modelApi';
import { useSerialSearchQuery } from '@/server/rest/warrantyApi';
import { foundUnit, isOfModel, productDetails } from './productDetails';

export type ProductDetails = ReturnType<typeof useProductDetails>;

/**
 * Finds out what a unit is, by its model number, its serial number or both; an empty one counts as none. The result
 * always belongs to the numbers that are given now, and fills as the answers come.
 */
export function useProductDetails(given: { serialNumber?: string; modelNumber?: string }) {
  const search = useSerialSearchQuery(given.serialNumber || skipToken);
  const { discreetNo, model } = foundUnit(search.currentData);
  const modelNumber = given.modelNumber || discreetNo || model;
  const series = modelNumber?.slice(0, 5);

  const catalog = useGetCatalogModelDetailsQuery(modelNumber ?? skipToken);
  const catalogOfSeries = useGetCatalogModelDetailsQuery(series ?? skipToken);
  const modelList = useGetRuxModelListQuery(modelNumber ?? skipToken);
  const parts = useGetRuxModelDetailsQuery(modelNumber ?? skipToken);
  const family = useGetModelFamilyQuery(modelNumber ?? skipToken);

  const details = productDetails({
    catalog: catalog.currentData,
    catalogOfSeries: catalogOfSeries.currentData,
    modelList: modelList.currentData,
    family: family.currentData,
  });
  const needed = [search, catalog, catalogOfSeries, modelList, parts];
  const failed = [...needed, family].filter(({ isError }) => isError);
  const awaitsFamily = (modelList.isFetching && !modelList.currentData) || (family.isFetching && !details.modelFamily);

  return {
    ...details,
    modelNumber,
    /** The exact model of the unit with this serial number. */
    discreetNo,
    isSerialValid: isOfModel(search.currentData, modelNumber),
    /** What its documents are searched by. Not known while a better word may still come. */
    literatureText: awaitsFamily ? undefined : (details.modelFamily ?? series),
    parts,
    relatedProducts: modelList.currentData ?? [],
    isLoading: needed.some(({ isFetching }) => isFetching),
    hasFailed: failed.length > 0,
    retry: () => {
      for (const lookUp of failed) lookUp.refetch();
    },
  };
}
