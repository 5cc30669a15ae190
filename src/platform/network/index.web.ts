import { benchSwitch } from '../bench.web';
import { simulatedAddress } from '../exampleSites.web';
import type { Network } from './types';

const network = benchSwitch('network', true);

export const isConnected: Network['isConnected'] = async () => network.get();

export const watchNetwork: Network['watchNetwork'] = (listener) => {
  listener(network.get());
  return network.watch(listener);
};

// Without a network no request of the app gets through, whatever the page itself could still reach. The bench's own
// questions do.
const reach = globalThis.fetch;
globalThis.fetch = (address, options) =>
  network.get() || String(address).startsWith('/sim/')
    ? reach(typeof address === 'string' ? simulatedAddress(address) : address, options)
    : Promise.reject(new TypeError('Network request failed'));
