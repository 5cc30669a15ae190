import { useEffect, useState } from 'react';
import { useAppSelector } from '@/core/store/hooks';
import { dispatch } from '@/core/store/storeAccess';
import { setNotificationsBySerialNo } from '@/server/connectedSystems/connectedSystemsSlice';
import { orbisQueries } from '@/server/connectedSystems/queries';
import {
  getOrbisNotificationsBySerialNoSelector,
  getOrbisWallControlSelector,
} from '@/server/connectedSystems/selectors';
import { useReading } from '../reading/useReading';

/** The selected wall control's notifications: those of the last visit, until the new ones have arrived. */
export function useGetNotifications() {
  const { serialNo } = useAppSelector(getOrbisWallControlSelector);
  const notifications = useAppSelector(getOrbisNotificationsBySerialNoSelector(serialNo)) ?? [];
  const { record, hasAnswer, ...request } = useReading(
    orbisQueries.queryNotificationsBySerialNo,
    { id: serialNo },
    'no-cache',
  );
  const [arrivedAt, setArrivedAt] = useState<string>();

  useEffect(() => {
    if (!hasAnswer) return;
    dispatch(setNotificationsBySerialNo({ serialNo, notifications: record ?? null }));
    setArrivedAt(new Date().toISOString());
  }, [hasAnswer, record, serialNo]);

  // The new list is stored a moment after its request has ended; "No Data" must not flash up in between.
  return { notifications, arrivedAt, ...request, isLoading: request.isLoading || (hasAnswer && !arrivedAt) };
}
