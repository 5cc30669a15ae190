/**
 * Opens a customer as a screen does: with the hooks that load a system's data, all started before the wall control is
 * known.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { type ReactNode, useEffect } from 'react';
import { Provider } from 'react-redux';
import type { makeStore } from '@/app/store/makeStore';
import { useAppSelector } from '@/core/store/hooks';
import { dispatch, getState } from '@/core/store/storeAccess';
import { setWallControl } from '@/server/connectedSystems/connectedSystemsSlice';
import { findProperties, selectProperty } from '@/server/connectedSystems/findProperties';
import {
  getOrbisProductsBySystemIdSelector,
  getOrbisSystemIdSelector,
  selectedAlerts,
} from '@/server/connectedSystems/selectors';
import {
  useGetAlerts,
  useGetSystems,
  useGetWallControlInfo,
  useGetWallControlStatus,
  useGetWallControlZoning,
} from '@/server/connectedSystems/useConnectedSystemData';

/**
 * Holds no data of its own: it starts the requests, passes the wall control on to the store, and
 * tells openCustomer when nothing is loading any more.
 */
function useCustomer() {
  const systems = useGetSystems();
  const wallControl = useGetWallControlInfo();
  const status = useGetWallControlStatus();
  const zoning = useGetWallControlZoning();
  const alerts = useGetAlerts();
  const products = useAppSelector(getOrbisProductsBySystemIdSelector(useAppSelector(getOrbisSystemIdSelector)));

  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the screen opens
  useEffect(() => {
    // None of these is awaited, so a failure or a late answer shows only through the loading flags
    // and the store.
    void systems.getSystemsByPropertyId();
    void wallControl.getWallControlBySerialNo();
    void status.getWallControlStatusBySerialNo();
    void zoning.getWallControlZoningBySerialNo();
    void alerts.getAlertsBySystemId();
    void alerts.getIduAlertsBySerialNo();
    void alerts.getOduAlertsBySerialNo();
  }, []);
  useEffect(() => {
    // Runs again whenever the products change. Until they are there, or if none is a wall control,
    // nothing is dispatched.
    const selected = products?.find(({ type }) => type === 'Wall Control');
    if (selected) dispatch(setWallControl(selected));
  }, [products]);

  // The alerts' hook names its flag differently, so it can't join the list.
  const loading = [systems, wallControl, status, zoning].some((each) => each.loading) || alerts.alertsLoading;
  return { loading, status, systems };
}

/** The signed-in dealer's customers that fit the text. */
export const findCustomers = (searchTerm: string) => findProperties('DCR', { searchTerm });

/**
 * Takes the first customer that fits, so the text should fit just one. The store must be the one
 * that storeAccess reaches: the selection goes there, while the hooks read from the Provider.
 */
export async function openCustomer(store: ReturnType<typeof makeStore>, searchTerm: string) {
  const [property] = await findCustomers(searchTerm);
  if (!property) throw new Error(`No customer fits ${searchTerm}`);
  // Has to come before the hooks are rendered, because they send their requests only once, on
  // mounting.
  selectProperty(property);
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result, unmount } = await renderHook(useCustomer, { wrapper });
  /** Waits until all data of the selected system is there. */
  const loaded = () =>
    waitFor(() => {
      // That nothing is loading doesn't prove that anything has loaded, so the indoor unit's
      // alerts must be in the store, too. An empty list is enough.
      expect(selectedAlerts('Indoor Unit')(getState())).toBeDefined();
      expect(result.current.loading).toBe(false);
    });
  await loaded();
  // A test that changes the selection or loads again can wait with loaded once more.
  return { result, unmount, loaded };
}
