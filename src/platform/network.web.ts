import { benchSwitch } from './bench.web';
import type { Network } from './network.types';

const network = benchSwitch('network', true);

export const isConnected: Network['isConnected'] = async () => network.get();

export const watchNetwork: Network['watchNetwork'] = (listener) => {
  listener(network.get());
  return network.watch(listener);
};

// Without a network no request gets through, whatever the page itself could still reach.
const reach = globalThis.fetch;
globalThis.fetch = (...request) =>
  network.get() ? reach(...request) : Promise.reject(new TypeError('Network request failed'));
