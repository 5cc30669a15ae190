import type { ViewProps } from 'react-native';

/** For what shows how far something has come. Phones read a value out only between a least and a greatest one. */
export const progressRole = (name: string, value: number, greatest = 100) =>
  ({
    accessible: true,
    role: 'progressbar',
    'aria-label': name,
    'aria-valuemin': 0, // an iPhone reckons its percentage from there
    'aria-valuemax': greatest,
    'aria-valuenow': value,
  }) satisfies ViewProps;
