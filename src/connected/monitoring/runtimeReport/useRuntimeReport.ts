import type { TypedDocumentNode } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useMemo } from 'react';
import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import { useAppSelector } from '@/core/store/hooks';
import { orbisQueries } from '@/server/connectedSystems/queries';
import { getOrbisWallControlSelector } from '@/server/connectedSystems/selectors';
import { useGetSystemTypes } from '@/server/connectedSystems/systemTypes';
import { getUserDetailsSelector } from '@/server/user/userSlice';
import { queryELTRuntimeReportBySerialNo, type ReportAnswer, type ReportVariables } from '../queries/runtimeReport';
import type { ReportWindow } from './reportWindow';
import { readMinutes, sampleData } from './series';
import { buildEquipmentLanes } from './stageLanes';

type ReportQuery = TypedDocumentNode<Partial<Record<string, ReportAnswer>>, ReportVariables>;

/** How the selected system has run. Without an answer to this very window there are no minutes and no lanes. */
export function useGetRuntimeReport({ start, end }: ReportWindow, esn: string) {
  const { serialNo, systemType } = useAppSelector(getOrbisWallControlSelector);
  const dealerId = useAppSelector(getUserDetailsSelector)?.company?.id ?? '';
  const { isEcobee, isEcobeeNI, isELT } = useGetSystemTypes(systemType);

  const query: ReportQuery = isELT ? queryELTRuntimeReportBySerialNo : orbisQueries.queryRuntimeReportBySerialNo;
  const params = { startDate: new Date(start).toISOString(), endDate: new Date(end).toISOString() };
  const id = isEcobeeNI ? esn : serialNo;
  const { data, loading, error } = useQuery(query, {
    variables: { id, systemType, dealerId, params },
    skip: !id,
    // Hardly a window is asked for twice, and each would leave thousands of records in the cache.
    fetchPolicy: 'no-cache',
  });

  const answer = loading || error ? undefined : Object.values(data ?? {})[0];
  const hasLanes = isEcobee && isFeatureIncluded(featureConstants.EQUIPMENT_REPORT);
  const charts = useMemo(() => {
    const all = readMinutes(answer?.data?.dataSummary ?? []);
    const minutes = sampleData(all);
    // Of a long report hardly the last minute is drawn.
    const lastDate = minutes.length > 0 ? all.at(-1)?.at : undefined;
    return { minutes, lastDate, lanes: hasLanes ? buildEquipmentLanes(all) : [] };
  }, [answer, hasLanes]);

  return { ...charts, isDataLoading: loading, error };
}
