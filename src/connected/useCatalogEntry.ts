import { skipToken } from '@reduxjs/toolkit/query/react';
import { findModel } from '@/catalog/models/findModel';
import { getProductName } from '@/catalog/models/productName';
import { constants } from '@/core/constants';
import type { ProductRecord } from '@/server/connectedSystems/customerQueries';
import { useGetCatalogEntryQuery } from '@/server/rest/modelApi';

export type Identity = Pick<ProductRecord, 'type' | 'systemType'> & Partial<Pick<ProductRecord, 'name' | 'modelNo'>>;

/** What the catalog knows of a product, and the name that it is shown by. That name can be empty. */
export function useCatalogEntry({ type, systemType, name, modelNo }: Identity) {
  const key = findModel(modelNo ?? '');
  const record = useGetCatalogEntryQuery(key || skipToken).currentData ?? undefined;
  const isEntryLevel = systemType === constants.PRODUCT_TYPE.VELMORA_ELT;
  return { key, record, productName: getProductName({ data: record }, type, name, isEntryLevel) };
}
