/**
 * What happens in the house that the app has opened last: `GET /sim/house` tells how it is, a `POST` changes what it
 * names. The app sees a change when it asks next.
 */
import { fault, type System } from '../data/customers/home.ts';
import { allEquipment, type Equipment, opened } from '../data/equipment/state.ts';
import type { Route } from '../http.ts';

const describe = ({ system, held }: Equipment) => ({
  ...system.allows,
  isOnline: !system.isDisconnected,
  /** Null follows the clock. */
  indoorTemp: held.indoorTemp ?? null,
  outdoorTemp: held.outdoorTemp ?? null,
  /** Enrollment and activity. */
  demandResponse: system.demandResponse,
});

export type House = ReturnType<typeof describe>;
export type HouseChange = Partial<House> & { faults?: 'add' | 'clear' };

const newFault = ({ faults }: System) =>
  fault('Indoor Unit', String(34 + faults.length), 'Critical', 'Flame lost after ignition', 0);

function change(equipment: Equipment, { faults, ...changes }: HouseChange) {
  const { system } = equipment;
  const { isOnline, indoorTemp, outdoorTemp, demandResponse, ...allows } = { ...describe(equipment), ...changes };
  Object.assign(system, { allows, demandResponse, isDisconnected: !isOnline });
  equipment.held = { ...(indoorTemp !== null && { indoorTemp }), ...(outdoorTemp !== null && { outdoorTemp }) };
  if (faults) system.faults = faults === 'add' ? [{ ...newFault(system), at: Date.now() }, ...system.faults] : [];
}

const house = () => allEquipment.find(({ system }) => system === opened.system);

function answer(changes?: HouseChange) {
  const equipment = house();
  if (equipment && changes) change(equipment, changes);
  return { json: equipment ? describe(equipment) : {} };
}

export const routes: Route[] = [
  { method: 'GET', path: '/sim/house', answer: () => answer() },
  { method: 'POST', path: '/sim/house', answer: ({ json }) => answer(json as HouseChange) },
];
