import type { OutsideLinks } from './types';

/** The app stays in front for a moment after it has handed an address over. The second tap then does nothing. */
export function oncePerDoubleTap(open: OutsideLinks['openAddress']): OutsideLinks['openAddress'] {
  let last = { address: '', at: 0 };
  return async (address) => {
    const at = performance.now();
    if (address === last.address && at - last.at < 500) return;
    last = { address, at };
    await open(address);
  };
}
