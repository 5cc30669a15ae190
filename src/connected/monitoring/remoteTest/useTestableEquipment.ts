import { useQuery } from '@apollo/client/react';
import { useEffect, useState } from 'react';
import { getControlConfigParams } from '@/server/connectedSystems/controlConfigParams';
import { orbisQueries } from '@/server/connectedSystems/queries';
import type { NormalRanges } from './readouts';

/**
 * What can be tested, and the normal ranges of its readings. These are fetched anew whenever the list shows, which it
 * does first of all, if only for a moment.
 */
export function useTestableEquipment(id: string, isListing: boolean) {
  const { data, loading, error, refetch } = useQuery(orbisQueries.queryDiagnosticTestEquipmentBySerialNo, {
    variables: { id },
  });
  const [ranges, setRanges] = useState<NormalRanges>({});

  useEffect(() => {
    if (!isListing) return;
    getControlConfigParams().then(
      ({ data: { systemDiagnosticsParams } }) => systemDiagnosticsParams && setRanges(systemDiagnosticsParams),
      () => {}, // tests also run without readouts
    );
  }, [isListing]);

  const devices = [...(data?.queryDiagnosticTestEquipmentBySerialNo?.data ?? [])];
  return {
    devices: devices.sort((one, other) => one.device.localeCompare(other.device)),
    ranges,
    isLoading: loading,
    retry: error && (() => void refetch().catch(() => {})),
  };
}
