/*
 * Walks a connected thermostat through its set-up. The steps build on each other: openWiring
 * connects and answers the questions about the equipment, and openDealerSelection goes on from
 * there through the settings and past the tests. A thermostat that is already set up goes through
 * openSummary instead, from which openStageTests leads to the stages. Most steps end by waiting
 * for a text of the screen they lead to, so the next one can start at once.
 */
import type { Locator } from '@playwright/test';
import type { ThermostatName } from '../../simulator/devices/thermostats.ts';
import type { Phone } from '../../tools/phone.ts';
import { connectThermostat } from './thermostatLink.ts';

/**
 * Strictly one after the other, since a later text may appear only once the earlier one is tapped.
 */
export async function tapAll(phone: Phone, ...texts: string[]) {
  for (const text of texts) await phone.tap(text);
}

/** A card or a row, by its title. */
export const group = ({ page }: Phone, name: string) =>
  page.getByRole('group', { name, exact: true }).filter({ visible: true });

/**
 * Looks inside one card or row, because the same button text can stand in several.
 */
export const tapIn = (phone: Phone, name: string, button: string) =>
  phone.tap(group(phone, name).getByRole('button', { name: button, exact: true }));

export const option = ({ page }: Phone, name: string): Locator => page.getByRole('radio', { name, exact: true });

/** From the first question to the accessories. A double tap passes one question, too. */
export async function describeAcAndFurnace(phone: Phone) {
  await tapAll(phone, 'AC', 'Furnace');
  await phone.doubleTap(phone.see('Next'));
  await tapAll(phone, 'Next', 'Next', 'Continue');
}

/** From the wiring, with the factory settings, to the list of tests. */
export async function applyAndKeepSettings(phone: Phone) {
  await phone.tap('Apply This Configuration');
  await phone.see('Configurations applied successfully.').waitFor();
  // The first Continue leaves the success message, the last one leads to the tests.
  await tapAll(phone, 'Continue', 'Factory Settings', 'Next', 'Continue');
  await phone.see('Cool Test').waitFor();
}

export async function openWiring(phone: Phone) {
  await connectThermostat(phone, '89AB');
  await describeAcAndFurnace(phone);
  await phone.tap('Next');
  await phone.see('Apply This Configuration').waitFor();
}

export async function openDealerSelection(phone: Phone) {
  await openWiring(phone);
  await applyAndKeepSettings(phone);
  await phone.tap('Skip Testing');
}

export async function openSummary(phone: Phone, name: ThermostatName) {
  await connectThermostat(phone, name);
  await phone.see('Fan Settings').waitFor();
}

/** From the summary to the first stage. */
export async function openStageTests(phone: Phone) {
  await phone.tap('TEST');
  await phone.see('Testing').waitFor();
  await tapAll(phone, 'Next');
  await phone.see('Heat Testing').waitFor();
}

export async function startStage(phone: Phone, stage: string) {
  await tapIn(phone, stage, 'START TEST');
  // The button's new text shows that the stage is running.
  await group(phone, stage).getByText('STOP TEST').waitFor();
}

export async function confirmStage(phone: Phone, stage: string) {
  // Ticking the box is what confirms the stage, and RETEST then marks it as done.
  await phone.tap(group(phone, stage).getByRole('checkbox'));
  await group(phone, stage).getByText('RETEST').waitFor();
}

export async function saveContact(phone: Phone, address: string) {
  await phone.page.getByRole('textbox', { name: 'Customer Contact' }).fill(address);
  await phone.tap('Save');
}
