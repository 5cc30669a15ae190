/*
 * Prepares the firmware screen and a running update.
 */
import type { Scenes } from '../../tools/scenes.ts';
import { openFirmware, startUpdate } from '../steps/firmware.ts';

export const scenes: Scenes = {
  'Bluetooth Firmware': { switches: { fastClock: true }, prepare: (phone) => openFirmware(phone, 'deluxeFurnace') },
  'Bluetooth Firmware Install': {
    switches: { fastClock: true },
    async prepare(phone) {
      await openFirmware(phone, 'heatPump');
      // Set once the screen is open, so that the slower exchange of 1000 ms holds up the update
      // only.
      await phone.bench.set('moduleExchangeTime', 1000);
      await startUpdate(phone);
    },
  },
};
