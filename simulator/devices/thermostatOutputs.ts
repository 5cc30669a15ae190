/** What a simulated thermostat does during a stage test: which terminals have power, and how its light blinks. */
import { entryOf } from '@/thermostat/model/entryOf';
import { subSystems } from '@/thermostat/model/subSystems';
import type { SettingValues } from './thermostatSettings.ts';

/** Terminals by their names on the wall plate, then "orange" or "blue". Nothing while no stage runs. */
export function outputsOf(settings: SettingValues): string[] {
  const [kind, number] = String(settings['zones/0/HVAC_test_mode']);
  const system = entryOf(subSystems, String(settings['zones/0/subsystem_type']))?.system;
  const stages = (first: string, second: string) => (number === '2' ? [first, second] : [first]);
  const compressor = (valveHasPowerFor: string) => [
    ...stages('Y1', 'Y2/A2'),
    'G',
    ...(settings['zones/0/change_over_type'] === valveHasPowerFor ? ['W2/O'] : []),
  ];
  // A furnace runs its own blower.
  const fan = system === 'heat_pump' || settings['zones/0/fan_type'] === 'electric' ? ['G'] : [];

  if (kind === 'C') return [...compressor('co_cool'), 'blue'];
  if (kind === 'A') return [...stages('W1/A1', 'Y2/A2'), ...fan, 'orange'];
  if (kind !== 'H') return [];
  return [...(system === 'standard' ? [...stages('W1/A1', 'W2/O'), ...fan] : compressor('co_heat')), 'orange'];
}
