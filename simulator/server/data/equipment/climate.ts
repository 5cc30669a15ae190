/** The weather and the houses' air, which follow the clock. */
import type { Equipment } from './state.ts';

const started = Date.now();
export const hour = 3_600_000;

/** Wall controls report every quarter of an hour, and when they are asked. A disconnected one fell silent long ago. */
export const reportedAt = ({ system, asked }: Equipment) =>
  system.isDisconnected ? started - 50 * hour : Math.max(asked.at, Math.floor(Date.now() / (hour / 4)) * (hour / 4));

export const iso = (at: number) => new Date(at).toISOString();

/** Swings between -1 and 1. */
export const wave = (at: number, hours: number) => Math.sin((at / (hours * hour)) * 2 * Math.PI);

export function climate(at: number) {
  const isHeating = wave(at, 2) > 0;
  return {
    isHeating,
    outdoorTemp: Math.round(44 + 12 * wave(at, 24)),
    outdoorHumidity: Math.round(66 - 14 * wave(at, 24)),
    indoorTemp: Math.round((69 + 1.6 * wave(at, 2)) * 10) / 10,
    indoorHumidity: Math.round(39 + 4 * wave(at, 5)),
  };
}

export const onOff = (isOn: boolean) => (isOn ? 'on' : 'off');

/** What the last report tells. Each one that was asked for differs from the one before, so that a refresh shows. */
export function reported(equipment: Equipment) {
  const at = reportedAt(equipment);
  const now = climate(at);
  const drift = equipment.asked.times % 3;
  const indoorTemp = Math.round(now.indoorTemp * 10 + 4 * drift) / 10;
  const inItsUnit = (fahrenheit: number) =>
    equipment.wallControl.tempUnitFormat === 'C' ? Math.round((fahrenheit - 32) / 0.9) / 2 : fahrenheit;
  const temperatures = { indoorTemp: inItsUnit(indoorTemp), outdoorTemp: inItsUnit(now.outdoorTemp) };
  return { ...now, at, ...temperatures, indoorHumidity: now.indoorHumidity + 2 * drift, ...equipment.held };
}
