/*
 * Reduces expo-network's state to a connected flag, asked for once or watched.
 */
import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';
import type { Network } from './types';

/**
 * An unknown state and a failed query both count as connected.
 */
export const isConnected: Network['isConnected'] = () =>
  getNetworkStateAsync().then(
    (state) => state.isConnected ?? true,
    () => true,
  );

export const watchNetwork: Network['watchNetwork'] = (listener) => {
  let changed = false;
  let stopped = false;
  const tell = (state: NetworkState) => {
    // Removing the subscription can't hold back the first query, which may still settle after the
    // stop; this flag keeps its answer from the listener.
    if (!stopped && state.isConnected !== undefined) listener(state.isConnected);
  };
  const subscription = addNetworkStateListener((state) => {
    changed = true;
    tell(state);
  });
  // The first answer may come after the first change, and would then be out of date.
  getNetworkStateAsync().then(
    (state) => {
      if (!changed) tell(state);
    },
    () => {},
  );
  return () => {
    stopped = true;
    subscription.remove();
  };
};
