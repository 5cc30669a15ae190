import { useEffect } from 'react';
import type { Orientation } from './types';

/** The bench reads this mark, and turns its frame. */
export const useLandscape: Orientation['useLandscape'] = () =>
  useEffect(() => {
    const marks = globalThis.document?.documentElement.dataset ?? {};
    marks.orientation = 'landscape';
    return () => void delete marks.orientation;
  }, []);
