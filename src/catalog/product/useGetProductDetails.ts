import { skipToken } from '@reduxjs/toolkit/query/react';
import {
  useGetCatalogEntryQuery,
  useGetCatalogModelDetailsQuery,
  useGetModelFamilyQuery,
  useGetModelFamilyQuietlyQuery,
  useGetRuxModelDetailsQuery,
  useGetRuxModelListQuery,
  useGetRuxModelListQuietlyQuery,
} from '@/server/rest/modelApi';
import { isNotFound } from '@/server/rest/requestFailure';
import { useSerialSearchQuery, useSerialSearchQuietlyQuery } from '@/server/rest/warrantyApi';
import { foundUnit, isOfModel, productDetails } from './productDetails';

export type ProductDetailsResult = ReturnType<typeof useGetProductDetails>;

type Given = {
  serialNumber?: string;
  modelNumber?: string;
  /** For a customer's equipment, which may be of another make: no look-up raises an alert, and parts aren't fetched. */
  isQuiet?: boolean;
};

const withAlerts = {
  useSerial: useSerialSearchQuery,
  useCatalog: useGetCatalogModelDetailsQuery,
  useModelList: useGetRuxModelListQuery,
  useFamily: useGetModelFamilyQuery,
};

const withoutAlerts = {
  useSerial: useSerialSearchQuietlyQuery,
  useCatalog: useGetCatalogEntryQuery,
  useModelList: useGetRuxModelListQuietlyQuery,
  useFamily: useGetModelFamilyQuietlyQuery,
};

/**
 * Finds out what a unit is, by its model number, its serial number or both; an empty one counts as none. The result
 * always belongs to the numbers that are given now, and fills as the answers come.
 */
export function useGetProductDetails(given: Given) {
  const { useSerial, useCatalog, useModelList, useFamily } = given.isQuiet ? withoutAlerts : withAlerts;
  const search = useSerial(given.serialNumber || skipToken);
  const { discreetNo, model } = foundUnit(search.currentData);
  const modelNumber = given.modelNumber || discreetNo || model;
  const series = modelNumber?.slice(0, 5);

  const catalog = useCatalog(modelNumber ?? skipToken);
  const catalogOfSeries = useCatalog(series ?? skipToken);
  const modelList = useModelList(modelNumber ?? skipToken);
  const parts = useGetRuxModelDetailsQuery((!given.isQuiet && modelNumber) || skipToken);
  const family = useFamily(modelNumber ?? skipToken);

  const details = productDetails({
    // A quiet "not found" comes as a failure, and the series stands in for it all the same.
    catalog: given.isQuiet && catalog.isError ? null : catalog.currentData,
    catalogOfSeries: catalogOfSeries.currentData,
    modelList: modelList.currentData,
    family: family.currentData,
  });
  const needed = [search, catalog, catalogOfSeries, modelList, parts];
  const failed = [...needed, family].filter(({ isError, error }) => isError && !(given.isQuiet && isNotFound(error)));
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
