/** Temperatures of a control board: where each stands in the board's table of the past day, and how it is shown. */
import { constants } from '@/core/constants';

/** Rounded on purpose: 5/9 would now and then show another last digit. */
export const fahrenheitToCelsius = 0.5556;

const toTenths = (value: number) => Math.round(value * 10) / 10;

/** A stored temperature as Celsius text. A rise is a difference, so it has no offset. */
export function fromStringToCelsius(value: number | string, isDifference = false) {
  const shown = Number(value).toFixed(1);
  // The board stores 0 where it has measured nothing.
  if (Number(shown) === 0) return '0.0';
  return isDifference ? ((5 * Number(value)) / 9).toFixed(1) : ((Number(shown) - 32) * fahrenheitToCelsius).toFixed(1);
}

export const fromFahrenheitToCelsius = (value?: number) => (value ? toTenths((value - 32) * fahrenheitToCelsius) : 0);

/** A live reading in the chosen unit. */
export function getCurrentSnapshotValue(value: number | undefined, isFahrenheit: boolean) {
  if (!value) return 0;
  return isFahrenheit ? toTenths(value) : fromFahrenheitToCelsius(value);
}

/** Where a row of the past day stands among the board's forty values: minimum, average, maximum. */
export type TemperaturePlaces = readonly [number, number | undefined, number];

export type PastDayMode = {
  title: string;
  returnAir: TemperaturePlaces;
  supplyAir: TemperaturePlaces;
  /** Supply minus return air: a difference. In standby there is none. */
  rise?: TemperaturePlaces;
};

const { HIGH_HEAT, LOW_HEAT, HIGH_COOL, LOW_COOL, STANDBY } = constants.DIAGNOSTICS_TEMP;

export const pastDayModes: PastDayMode[] = [
  { title: HIGH_HEAT, returnAir: [9, 2, 8], supplyAir: [17, 6, 16], rise: [30, 28, 29] },
  { title: LOW_HEAT, returnAir: [11, 3, 10], supplyAir: [19, 7, 18], rise: [33, 31, 32] },
  { title: HIGH_COOL, returnAir: [13, 0, 12], supplyAir: [21, 4, 20], rise: [36, 34, 35] },
  { title: LOW_COOL, returnAir: [15, 1, 14], supplyAir: [23, 5, 22], rise: [39, 37, 38] },
  { title: STANDBY, returnAir: [27, undefined, 26], supplyAir: [25, undefined, 24] },
];
