/** How a system has run. */
import { climate, iso, onOff, wave } from './climate.ts';
import type { Equipment } from './state.ts';

/** One sample for every five minutes of the window, up to now. */
export function runtimeReport({ wallControl }: Equipment, startDate: string, endDate: string) {
  const [start, end] = [Date.parse(startDate), Math.min(Date.parse(endDate), Date.now())];
  const count = Math.max(0, Math.ceil((end - start) / 300_000));
  const dataSummary = Array.from({ length: count }, (_, index) => {
    const at = start + index * 300_000;
    const { isHeating, ...readings } = climate(at);
    return {
      ...readings,
      auxHeatingStage1: 'off',
      auxHeatingStage2: 'off',
      coolToSetPoint: Number(wallControl.coolToSetPoint),
      cooling: 'off',
      coolingStage1: 'off',
      coolingStage2: 'off',
      dateTime: iso(at),
      fan: onOff(isHeating),
      heatToSetPoint: Number(wallControl.heatToSetPoint),
      heating: onOff(isHeating),
      heatingStage1: onOff(isHeating),
      heatingStage2: onOff(isHeating && wave(at, 2) > 0.9),
      hpHeatingStage1: 'off',
      hpHeatingStage2: 'off',
      hvacMode: 'auto',
    };
  });
  return { filepath: 'reports/runtime.json', dataSummary };
}
