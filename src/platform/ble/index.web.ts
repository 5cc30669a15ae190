import { benchSwitch } from '../bench.web';
import type { Radio, RadioState } from './types';

const states = {
  on: 'PoweredOn',
  off: 'PoweredOff',
  refused: 'Unauthorized',
  missing: 'Unsupported',
} satisfies Record<string, RadioState>;

export const bluetooth = benchSwitch<keyof typeof states>('bluetooth', 'on');

export const radio: Radio = {
  state: async () => states[bluetooth.get()],
  watchState: (listener) => bluetooth.watch((now) => listener(states[now])),
  async enable() {
    if (bluetooth.get() === 'off') bluetooth.set('on');
    if (bluetooth.get() !== 'on') throw new Error('User refused to enable');
  },
};
