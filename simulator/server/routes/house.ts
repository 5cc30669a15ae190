/**
 * What happens in the house that the app has opened last: `GET /sim/house` tells how it is, a `POST` changes what it
 * names. The app sees a change when it asks next.
 */
import { fault, type System } from '../data/customers/home.ts';
import { inOtherUnit } from '../data/equipment/settingRules.ts';
import { allEquipment, type Equipment, opened } from '../data/equipment/state.ts';
import type { Route } from '../http.ts';

/**
 * The readable form of the state, and also the base onto which `change` lays its changes. A field
 * added here must be taken apart there too, or it ends up in `allows`.
 */
const describe = ({ system, held, saves }: Equipment) => ({
  ...system.allows,
  isOnline: !system.isDisconnected,
  /** Null follows the clock. */
  indoorTemp: held.indoorTemp ?? null,
  outdoorTemp: held.outdoorTemp ?? null,
  /** Enrollment and activity. */
  demandResponse: system.demandResponse,
  saves,
});

export type House = ReturnType<typeof describe>;
export type HouseChange = Partial<House> & { faults?: 'add' | 'clear'; homeowner?: 'turnsUpHeat' | 'changesUnit' };

/**
 * The code grows with the list: the first fault on an empty list is "34", the one after two others
 * "36". Clearing the list starts again at "34".
 */
const newFault = ({ faults }: System) =>
  fault('Indoor Unit', String(34 + faults.length), 'Critical', 'Flame lost after ignition', 0);

function change(equipment: Equipment, { faults, homeowner, ...changes }: HouseChange) {
  const { system, wallControl } = equipment;
  // The present state comes first and the request second, so whatever the request doesn't name
  // keeps its value. The rest pattern gathers what remains into `allows`; `saves` is named here to
  // keep it out of that.
  const { isOnline, indoorTemp, outdoorTemp, demandResponse, saves, ...allows } = {
    ...describe(equipment),
    ...changes,
  };
  Object.assign(system, { allows, demandResponse, isDisconnected: !isOnline });
  // Built anew so that null removes the key altogether; `describe` then reports null again. A held
  // 0 survives, because the test is for null and not for truth.
  equipment.held = { ...(indoorTemp !== null && { indoorTemp }), ...(outdoorTemp !== null && { outdoorTemp }) };
  // The set point is text: "68" becomes "69", while adding 1 without `Number` would give "681".
  if (homeowner === 'turnsUpHeat') wallControl.heatToSetPoint = String(Number(wallControl.heatToSetPoint) + 1);
  if (homeowner === 'changesUnit' && system.kind === 'VELMORA_ELT')
    Object.assign(wallControl, inOtherUnit(wallControl));
  // The newest fault stands first. Both cases put a new array in place of the old one, and without
  // `faults` in the request the list isn't touched.
  if (faults) system.faults = faults === 'add' ? [{ ...newFault(system), at: Date.now() }, ...system.faults] : [];
}

/**
 * Compares by identity, so `opened.system` must be the very object in the equipment list, not a
 * copy.
 */
const house = () => allEquipment.find(({ system }) => system === opened.system);

/**
 * Describes after changing, so a POST returns the new state. While no equipment matches the opened
 * system, both methods answer an empty object and a change is dropped.
 */
function answer(changes?: HouseChange) {
  const equipment = house();
  if (equipment && changes) change(equipment, changes);
  return { json: equipment ? describe(equipment) : {} };
}

export const routes: Route[] = [
  { method: 'GET', path: '/sim/house', answer: () => answer() },
  { method: 'POST', path: '/sim/house', answer: ({ json }) => answer(json as HouseChange) },
];
