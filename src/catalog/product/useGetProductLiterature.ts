import { skipToken } from '@reduxjs/toolkit/query/react';
import { useAppSelector } from '@/core/store/hooks';
import {
  type LiteratureSearchParams,
  useDocumentAuthSearchQuery,
  useDocumentPublicSearchQuery,
} from '@/server/rest/documentsApi';
import { useIsApproved } from '@/server/signIn/useAuth';
import { getUserBrandsLabels } from '../userBrandLabels';

const literatureSearch = (q: string, brands: string[], kind?: 'Installation' | 'Service'): LiteratureSearchParams => ({
  q,
  max: 500,
  brand: brands.join(','),
  type: 'documents',
  Language: ['EN'],
  DocStatus: ['Current'],
  ...(kind && { DocSpecType_f: [kind] }),
  // What the list of results doesn't offer as a filter.
  LimitFacetCountOn: kind ? ['DocSpecType_f', 'ProdModelNumList_f'] : ['ProdModelNumList_f'],
});

function useIfFound(text: string | undefined, kind?: 'Installation' | 'Service') {
  const brands = useAppSelector(getUserBrandsLabels);
  const isApproved = useIsApproved();
  const search = text ? literatureSearch(text, brands, kind) : undefined;
  const forDealers = useDocumentAuthSearchQuery((isApproved && search) || skipToken);
  const forEverybody = useDocumentPublicSearchQuery((!isApproved && search) || skipToken);
  const { currentData, isError } = isApproved ? forDealers : forEverybody;
  // After a failure nobody knows whether there are documents: their list asks again.
  return isError || (currentData?.documents?.count ?? 0) > 0 ? search : undefined;
}

/** The three searches for a product's literature. None is there that finds no documents for this user. */
export const useGetProductLiterature = (text: string | undefined) => ({
  installation: useIfFound(text, 'Installation'),
  diagnostic: useIfFound(text, 'Service'),
  all: useIfFound(text),
});
