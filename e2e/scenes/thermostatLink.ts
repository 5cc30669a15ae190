/*
 * Prepares the steps of linking a thermostat; `pick` must open the list before it can choose the
 * device ending in 89AB.
 */
import type { Phone } from '../../tools/phone.ts';
import type { Scenes } from '../../tools/scenes.ts';
import { openThermostatList, pickThermostat } from '../steps/thermostatLink.ts';

async function pick(phone: Phone) {
  await openThermostatList(phone);
  await pickThermostat(phone, '89AB');
}

export const scenes: Scenes = {
  'Connection Instructions': { params: { scannedDevice: '0123456789AB' } },
  'Thermostat Selection': { prepare: openThermostatList },
  'Device Confirmation': { prepare: pick },
};
