import type { Phone } from '../../tools/phone.ts';
import { pairWith } from './bluetooth.ts';

/** Up to the list of a unit's boards. */
export async function openFirmware(phone: Phone, unit: 'heatPump' | 'deluxeFurnace') {
  await pairWith(phone, unit);
  await phone.tap(unit === 'heatPump' ? 'Firmware' : 'Firmware Update');
  await phone.see('Up to date').waitFor();
}

/** On from there, up to the first chunks. */
export async function startUpdate(phone: Phone) {
  await phone.tap('Download Updates');
  await phone.tap('Update Firmware');
  await phone.see(/^\d+%$/).waitFor();
}
