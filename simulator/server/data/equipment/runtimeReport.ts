/** How a system has run. */
import { addSwitches } from '../../control.ts';
import { climate, hour, iso, onOff, wave } from './climate.ts';
import type { Equipment } from './state.ts';

const minute = 60_000;

/** How many records a report holds at most; null stands for no list at all. */
const switches = addSwitches({ reportRecords: 5000 as number | null });

function record({ wallControl }: Equipment, at: number) {
  const { isHeating, indoorTemp, outdoorTemp, ...humidities } = climate(at);
  const inItsUnit = (fahrenheit: number) =>
    wallControl.tempUnitFormat === 'C' ? Math.round((fahrenheit - 32) / 0.18) / 10 : fahrenheit;
  const isWarmOutside = wave(at, 24) > 0.8;
  const [heats, cools] = [isHeating && !isWarmOutside, !isHeating && isWarmOutside];
  const worksHard = Math.abs(wave(at, 2)) > 0.85;
  const isNight = wave(at, 24) < -0.5;
  // The sensor outside failed for a while.
  const hasOutdoors = Math.abs(Date.now() - 30 * hour - at) > 1.5 * hour;
  return {
    ...humidities,
    indoorTemp: inItsUnit(indoorTemp),
    outdoorTemp: hasOutdoors ? inItsUnit(outdoorTemp) : null,
    auxHeatingStage1: onOff(heats && isNight),
    auxHeatingStage2: onOff(heats && isNight && worksHard),
    coolToSetPoint: Number(wallControl.coolToSetPoint),
    cooling: onOff(cools),
    coolingStage1: onOff(cools),
    coolingStage2: onOff(cools && worksHard),
    dateTime: iso(at),
    fan: onOff(heats || cools),
    heatToSetPoint: Number(wallControl.heatToSetPoint) - (isNight ? 3 : 0),
    heating: onOff(heats),
    heatingStage1: onOff(heats),
    heatingStage2: onOff(heats && worksHard),
    hpHeatingStage1: null,
    hpHeatingStage2: null,
    hvacMode: 'auto',
  };
}

/** One record for every minute of the window, as far back as they are kept. Two days ago the power was out. */
export function runtimeReport(equipment: Equipment, startDate: string, endDate: string) {
  const now = Date.now();
  const keptFor = (equipment.system.kind === 'ECOBEE_NI' ? 48 : 72) * hour;
  const start = Math.ceil(Math.max(Date.parse(startDate), now - keptFor) / minute) * minute;
  const count = Math.max(0, Math.ceil((Math.min(Date.parse(endDate), now) - start) / minute));
  const records = Array.from({ length: count }, (_, index) => start + index * minute)
    .filter((at) => Math.abs(now - 45 * hour - at) > hour)
    .map((at) => record(equipment, at));
  const { reportRecords } = switches;
  return {
    filepath: 'reports/runtime.json',
    dataSummary: reportRecords === null ? null : records.slice(0, reportRecords),
  };
}
