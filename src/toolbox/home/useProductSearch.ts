import { useEffect, useState } from 'react';
import { isSerial } from '@/catalog/serialNumbers';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent, trackEventLogRocketUtil } from '@/core/analytics/events';
import { useAppSelector } from '@/core/store/hooks';
import { useGetRuxModelListQuery } from '@/server/rest/modelApi';
import { isOffline, tellUntold } from '@/server/rest/requestFailure';
import { useSerialSearchQuery } from '@/server/rest/warrantyApi';
import type { Suggestion } from '@/ui/search/SearchList';
import { searchHistorySelector } from './searchHistorySlice';

/** Looks a text up as a serial number or as part of a model number. Without a text it offers the last searches. */
export function useProductSearch() {
  const [text, setText] = useState('');
  const { items: history } = useAppSelector(searchHistorySelector);
  const isSerialNumber = isSerial(text);
  const serials = useSerialSearchQuery(text, { skip: !isSerialNumber });
  const models = useGetRuxModelListQuery(text, { skip: !text || isSerialNumber });
  const lookUp = isSerialNumber ? serials : models;

  // `currentData` is the answer to this very text, never to the one before.
  const foundSerial = serials.currentData?.suggestedResults?.[0]?.serial?.trim();
  const foundModels = models.currentData?.filter(({ salesPackageId, description }) => salesPackageId && description);
  const found: Suggestion[] = isSerialNumber
    ? [foundSerial].flatMap((label) => (label ? [{ label, category: 'serial' }] : []))
    : (foundModels ?? []).map(({ salesPackageId }) => ({ label: salesPackageId, category: 'model' }));

  const isSearching = text !== '' && lookUp.isFetching;
  const isUnknown = text !== '' && !isSearching && lookUp.isSuccess && found.length === 0;
  const failure = isSearching ? undefined : lookUp.error;

  useEffect(() => {
    if (isUnknown) trackEventLogRocketUtil(eventNames.productSearchError, { searchedValue: text });
  }, [isUnknown, text]);

  useEffect(() => {
    // A search that wasn't answered says nothing about the number. Without a network the bar on top says enough.
    if (!isOffline(failure)) tellUntold(failure);
  }, [failure]);

  return {
    suggestions: text ? found : [...history].reverse().map((item) => ({ ...item, history: true })),
    isSearching,
    isUnknown,
    search: (searchValue: string) => {
      logAnalyticsEvent(eventNames.homeSearchClicked, { searchValue });
      if (text && found.length === 0 && searchValue === text) lookUp.refetch();
      setText(searchValue);
    },
  };
}
