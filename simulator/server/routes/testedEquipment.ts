/** What runs in a remote test, in any house: `GET /sim/tested-equipment` tells it, a `POST` switches it off. */
import { allEquipment } from '../data/equipment/state.ts';
import type { Route } from '../http.ts';

function answer() {
  const running = allEquipment.flatMap(({ test }) => (test ? `${test.device}, stage ${test.stage}` : []));
  return { json: { running: running.join('; ') || 'off' } };
}

function switchOff() {
  for (const equipment of allEquipment) equipment.test = undefined;
  return answer();
}

export const routes: Route[] = [
  { method: 'GET', path: '/sim/tested-equipment', answer },
  { method: 'POST', path: '/sim/tested-equipment', answer: switchOff },
];
