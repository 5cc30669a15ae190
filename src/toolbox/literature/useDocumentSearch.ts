import { skipToken } from '@reduxjs/toolkit/query/react';
import { useEffect, useRef, useState } from 'react';
import { navigate } from '@/core/navigation/navigate';
import { AccountRoutes } from '@/core/navigation/routes';
import { isSessionOver } from '@/server/rest/baseQueries';
import {
  type DocumentAnswer,
  type LiteratureSearchParams,
  useDocumentAuthSearchQuery,
  useDocumentPublicSearchQuery,
} from '@/server/rest/documentsApi';
import { useIsApproved } from '@/server/signIn/useAuth';
import { buildFilteredCategories, type Category } from './facets';

type Shown = {
  answer?: DocumentAnswer;
  /** The last ones that came: an answer may hold none. */
  categories: readonly Category[];
  /** Some value that the drawer offers has had documents behind it. */
  canFilter: boolean;
};

/** Searches the documents that the user may see. An answer stays until the next one has arrived. */
export function useDocumentSearch(search: LiteratureSearchParams) {
  const isDealer = useIsApproved();
  const forDealers = useDocumentAuthSearchQuery(isDealer ? search : skipToken);
  const forEverybody = useDocumentPublicSearchQuery(isDealer ? skipToken : search);
  const { currentData, isFetching, isError, fulfilledTimeStamp, refetch } = isDealer ? forDealers : forEverybody;
  const isRefused = isSessionOver(currentData);

  const [shown, setShown] = useState<Shown>({ categories: [], canFilter: false });
  if (currentData && !isRefused && currentData !== shown.answer) {
    const categories = currentData.documents?.metadata?.categories ?? shown.categories;
    const canFilter =
      shown.canFilter ||
      buildFilteredCategories(categories, search).some(({ values }) => values.some(({ count }) => count > 0));
    setShown({ answer: currentData, categories, canFilter });
  }

  // A refusal that the cache still holds from an earlier search has been told, and is being asked again.
  const lastRefusal = useRef(Date.now());
  useEffect(() => {
    if (!isRefused || !fulfilledTimeStamp || fulfilledTimeStamp <= lastRefusal.current) return;
    lastRefusal.current = fulfilledTimeStamp;
    navigate(AccountRoutes.SignIn, { isFromDealerSelection: false });
  }, [isRefused, fulfilledTimeStamp]);

  return {
    answer: shown.answer,
    facets: buildFilteredCategories(shown.categories, search),
    canFilter: shown.canFilter,
    isSearching: isFetching,
    hasFailed: !isFetching && (isError || currentData === null || isRefused),
    retry: () => void refetch(),
  };
}
