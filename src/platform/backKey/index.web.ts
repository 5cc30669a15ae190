import { benchAction } from '../bench.web';
import type { BackKey } from './types';

/** A browser has no back key of its own: the button beside the phone frame stands for it. */
const listeners: (() => boolean)[] = [];

export const onBackKey: BackKey['onBackKey'] = (listener) => {
  const own = () => listener(); // the same function may listen twice
  listeners.push(own);
  return () => {
    const at = listeners.indexOf(own);
    if (at >= 0) listeners.splice(at, 1);
  };
};

benchAction('back', () => [...listeners].reverse().some((listener) => listener()));
