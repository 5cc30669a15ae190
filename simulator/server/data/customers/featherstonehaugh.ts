import { home } from './home.ts';

/** Has no system yet, and the longest names. */
export const featherstonehaugh = home(
  'hm-0207',
  '104233',
  ['Maximiliana Wilhelmina', 'Featherstonehaugh-Cholmondeley'],
  ['12845 Old Scioto Riverbank Heritage Boulevard Northwest', 'Upper Arlington', 'OH', '43221'],
  [],
  'The Featherstonehaugh-Cholmondeley Family Lakeside Guest House and Boathouse',
);
