import { useQuery } from '@apollo/client/react';
import { useMemo } from 'react';
import { graphqlClient } from '@/server/connectedSystems/client';
import { orbisQueries } from '@/server/connectedSystems/queries';
import { cloudSettingRows } from './cloudSettingRows';

/**
 * Asks the cloud what equipment hangs on a customer's thermostat, and gives the rows of its settings, without values.
 * All of it follows from the answer for this very thermostat: until that is there, and after a failure, there are none.
 */
export function useGetEntryTierConfigs(dealerId: string, systemProductType: string, id: string, unit: string) {
  const { data, loading, error, refetch } = useQuery(orbisQueries.queryWallControlConfigBySerialNo, {
    client: graphqlClient,
    variables: { dealerId, systemType: systemProductType, id },
    skip: !dealerId || !systemProductType || !id,
  });
  const record = dealerId && systemProductType && id ? data?.queryWallControlConfigBySerialNo?.data : undefined;
  const systemType = String(record?.systemType ?? '');
  const subSystemType = String(record?.subsystemType ?? '');
  const accessory = String(record?.accessoryOutput ?? '');
  const fanType = String(record?.fanType ?? '');

  const settingData = useMemo(
    () => cloudSettingRows({ systemType, subSystemType, accessory, fanType }, unit),
    [systemType, subSystemType, accessory, fanType, unit],
  );

  return {
    systemType,
    subSystemType,
    accessory,
    fanMode: String(record?.fanMode ?? ''),
    hasAnswered: Boolean(record),
    settingData,
    dealerId,
    systemProductType,
    id,
    isInitialQueryLoading: loading,
    hasFailed: error !== undefined,
    /** Its outcome shows in the other members. */
    askAgain: () => void refetch().catch(() => undefined),
  };
}
