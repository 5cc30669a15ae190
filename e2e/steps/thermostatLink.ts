import { expect } from '@playwright/test';
import { type ThermostatName, thermostats } from '../../simulator/devices/thermostats.ts';
import type { Phone } from '../../tools/phone.ts';

type ThermostatState = { isConnected: boolean; isWaitingForFanButton: boolean; settings: Record<string, unknown> };

/** The simulated thermostat as it is now. */
export const thermostatState = (phone: Phone, name: ThermostatName) =>
  phone.bench.run<ThermostatState>('thermostatState', name);

/** Presses "Continue" on the screen to which this thermostat's QR code leads. */
export async function searchByCode(phone: Phone, name: ThermostatName) {
  await phone.goTo('Connection Instructions', { scannedDevice: thermostats[name].code });
  await phone.tap('Continue');
}

/** Ends on the system set-up of a new thermostat, or on the summary of one that is set up. */
export async function connectThermostat(phone: Phone, name: ThermostatName) {
  await searchByCode(phone, name);
  await phone.see('Connection Successful').waitFor();
  await phone.tap('Continue');
}

export async function openThermostatList(phone: Phone) {
  await phone.goTo('Connection Instructions');
  await phone.tap('Continue');
  await phone.see('Smart Thermostat-89AB').waitFor();
}

/** From the list to the moment at which the thermostat waits for its fan button. */
export async function pickThermostat(phone: Phone, name: ThermostatName) {
  await phone.tap(thermostats[name].localName);
  await phone.tap('Next');
  await expect.poll(() => thermostatState(phone, name)).toMatchObject({ isWaitingForFanButton: true });
}
