/** The one state behind all that a connected system reports: a changed setting shows wherever it is read. */
import type { System } from '../customers/home.ts';
import { homes, homesFor, wallControlOf } from '../homes.ts';
import { controlSettings, indoorSettings, outdoorSettings } from './settings.ts';

const equip = (system: System, control: System['products'][number]) => ({
  system,
  /** The wall control as a product. */
  control,
  wallControl: { ...controlSettings[system.kind], ...system.settings },
  zones: system.zones.map((zoneName, id) => ({
    id,
    zoneName,
    zoneTemperatureOffset: '0',
    enabled: 'on',
  })),
  indoorUnit: { ...indoorSettings },
  outdoorUnit: { ...outdoorSettings },
  /** One line for each save that has arrived, oldest first. */
  saves: [] as string[],
  /** When the app last asked for fresh readings, and how often it has. */
  asked: { at: 0, times: 0 },
  /** Temperatures that the bench holds still. */
  held: {} as { indoorTemp?: number; outdoorTemp?: number },
  /** A co-branded thermostat takes commands only over a live connection, which ends by itself. */
  liveUntil: 0,
  /** What a remote test runs, and whose it is. It never ends by itself. */
  test: undefined as { username: string; since: number; device: string; stage: number } | undefined,
});
export type Equipment = ReturnType<typeof equip>;

/** Without a wall control a system reports nothing. */
export const allEquipment = homes
  .flatMap(({ systems }) => systems)
  .flatMap((system) => {
    const control = wallControlOf(system);
    return control ? [equip(system, control)] : [];
  });

/** The system whose faults the app has asked for last: the one that it shows. */
export const opened: { system?: System } = {};

/**
 * Everything goes by the wall control's serial number. Where its kind is told, one kind goes by another number. Nobody
 * finds the equipment of others' customers.
 */
export function findEquipment(username: string | undefined, id: string, kind?: string | null) {
  if (!id) throw new Error('The id is empty');
  const seen = allEquipment.filter(({ system }) => homesFor(username).some(({ systems }) => systems.includes(system)));
  if (kind !== 'ECOBEE_NI') return seen.find(({ control }) => control.serialNo === id);
  if (seen.some(({ control }) => control.serialNo === id)) throw new Error('This kind of thermostat goes by its ESN');
  return seen.find(({ control }) => control.esn === id);
}
