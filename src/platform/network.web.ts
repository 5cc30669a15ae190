import { benchSwitch } from './bench.web';
import { simulatedAddress } from './exampleSites.web';
import type { Network } from './network.types';

const network = benchSwitch('network', true);

export const isConnected: Network['isConnected'] = async () => network.get();

export const watchNetwork: Network['watchNetwork'] = (listener) => {
  listener(network.get());
  return network.watch(listener);
};

// Without a network no request gets through, whatever the page itself could still reach.
const reach = globalThis.fetch;
globalThis.fetch = (address, options) =>
  network.get()
    ? reach(typeof address === 'string' ? simulatedAddress(address) : address, options)
    : Promise.reject(new TypeError('Network request failed'));
