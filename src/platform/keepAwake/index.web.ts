/*
 * Tells the bench on mount that the display stays on, and on unmount that it may sleep.
 */
import { useEffect } from 'react';
import { noteLeaving } from '../bench.web';
import type { KeepAwake } from './types';

export const useKeepAwake: KeepAwake['useKeepAwake'] = () =>
  useEffect(() => {
    noteLeaving('Display', 'Stays on');
    return () => noteLeaving('Display', 'May sleep');
  }, []);
