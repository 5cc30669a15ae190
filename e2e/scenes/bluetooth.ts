/*
 * Brings the app to its Bluetooth screens by pairing with a simulated unit, or by stopping at the
 * choice of one. The menu and the system information share one setup.
 */
import type { Phone } from '../../tools/phone.ts';
import type { Scenes } from '../../tools/scenes.ts';
import { pairNew, pairWith, search, units } from '../steps/bluetooth.ts';

const switches = { fastClock: true };
const heatPump = { switches, prepare: (phone: Phone) => pairWith(phone, 'heatPump') };

async function choose(phone: Phone) {
  await search(phone);
  await phone.tap(units.heatPump);
}

async function openFaults(phone: Phone) {
  await pairWith(phone, 'heatPump');
  await phone.tap('Faults');
}

async function activate(phone: Phone) {
  await pairNew(phone, 'newWithSerial');
  await phone.see('4526E30218').waitFor();
  // Each step now takes minutes.
  await phone.bench.set('moduleExchangeTime', 60_000);
  // The slower exchange, 60,000 ms, is set by now but after pairing, so only the syncing is held
  // on screen.
  await phone.tap('Continue');
  await phone.see('Syncing Data').waitFor();
}

export const scenes: Scenes = {
  'Bluetooth Pair To Equipment': { prepare: choose },
  'Bluetooth Activate Equipment': { switches, prepare: activate },
  'Bluetooth Connect Menu': heatPump,
  'Faults Screen': { switches, prepare: openFaults },
  'Bluetooth System Info': heatPump,
};
