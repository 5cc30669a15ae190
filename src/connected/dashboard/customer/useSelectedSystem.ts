import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { useAppSelector } from '@/core/store/hooks';
import { dispatch, getState } from '@/core/store/storeAccess';
import { graphqlClient } from '@/server/connectedSystems/client';
import { clearWallControl, setWallControl } from '@/server/connectedSystems/connectedSystemsSlice';
import type { SystemRecord } from '@/server/connectedSystems/customerQueries';
import { orbisMutations } from '@/server/connectedSystems/mutations';
import { ApiProtocol } from '@/server/connectedSystems/protocol';
import { selectedProducts, selectedSystem } from '@/server/connectedSystems/selectors';
import { wallControlAmong } from '@/server/connectedSystems/systemData';
import {
  useGetAlerts,
  useGetSystems,
  useGetWallControlInfo,
  useGetWallControlStatus,
  useGetWallControlZoning,
} from '@/server/connectedSystems/useConnectedSystemData';

/** A wall control that speaks MQTT reports only when it is woken. Tells whether it has been, and is still selected. */
async function wakeUp({ apiProtocol, products }: SystemRecord) {
  const id = wallControlAmong(products)?.serialNo;
  if (apiProtocol !== ApiProtocol.MQTT || !id) return false;
  const { data } = await graphqlClient.mutate({
    mutation: orbisMutations.activateMQTTControlBySerialNo,
    variables: { id },
  });
  return data?.activateMQTTControlBySerialNo?.code === 200 && getState().orbis.wallControl.serialNo === id;
}

/**
 * Loads the selected home's systems, selects the wall control and permissions of the selected one, and loads what that
 * reports. All of it follows a change of system or home by itself. Every later screen reads the result in the store.
 */
export function useSelectedSystem() {
  const system = useAppSelector(selectedSystem);
  const products = useAppSelector(selectedProducts);
  const systems = useGetSystems();
  const info = useGetWallControlInfo();
  const status = useGetWallControlStatus();
  const zoning = useGetWallControlZoning();
  const alerts = useGetAlerts();
  const { dataSharingStatus } = systems;

  // Before the first paint, so that no card is ever seen without them.
  useLayoutEffect(() => dataSharingStatus(system?.dataSharing), [system, dataSharingStatus]);
  useLayoutEffect(() => {
    const wallControl = wallControlAmong(products);
    // The cloud may not know its number.
    dispatch(
      wallControl ? setWallControl({ ...wallControl, serialNo: wallControl.serialNo ?? '' }) : clearWallControl(),
    );
  }, [products]);
  useEffect(() => () => void dispatch(clearWallControl()), []);

  // The hooks' functions never change, so this one needn't either: the cards that hold it aren't drawn again.
  const [load] = useState(() => () => {
    void systems.getSystemsByPropertyId();
    void info.getWallControlBySerialNo();
    void status.getWallControlStatusBySerialNo();
    void zoning.getWallControlZoningBySerialNo();
    void alerts.getAlertsBySystemId();
    void alerts.getIduAlertsBySerialNo();
    void alerts.getOduAlertsBySerialNo();
  });
  useEffect(load, [load]);

  const fetchReport = useEffectEvent(() =>
    Promise.allSettled([
      info.refetch(),
      status.refetch(),
      zoning.refetch(),
      alerts.refetchSystemAlerts(),
      alerts.refetchIduAlerts(),
      alerts.refetchOduAlerts(),
    ]),
  );
  // Each answer stores a new record. The one from an earlier visit is about to be replaced.
  const woken = useRef(system);
  useEffect(() => {
    if (system === woken.current) return;
    woken.current = system;
    if (!system) return;
    wakeUp(system)
      .then((isAwake) => (isAwake ? fetchReport() : undefined))
      .catch(() => {}); // its last report stays
  }, [system]);

  return {
    products,
    load,
    isLoading: systems.loading || info.loading || status.loading || zoning.loading || alerts.alertsLoading,
    /** Nobody knows yet which products there are. */
    isWaiting: systems.loading || !(systems.data || systems.error),
    hasFailed: Boolean(systems.error),
  };
}
