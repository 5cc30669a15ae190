/*
 * Prepares the control board screens through steps that build on each other: reading the settings,
 * changing the blower delay, then writing it. A change to an earlier step therefore moves the
 * later scenes as well.
 */
import type { Phone } from '../../tools/phone.ts';
import type { Scenes } from '../../tools/scenes.ts';
import { connect, readSettings } from '../steps/controlBoards.ts';

async function readFaults(phone: Phone) {
  await connect(phone, 'Diagnostics');
  await phone.see('Recent Fault Codes').waitFor();
}

const openSettings = (phone: Phone) => readSettings(phone, 'sameRecipe');

async function openContinuousFan(phone: Phone) {
  await openSettings(phone);
  await phone.tap('Continuous Fan Airflow');
}

async function changeDelay(phone: Phone) {
  await openSettings(phone);
  // Picks the setting, its new value and confirms; "Continue" then leads to the summary, with
  // nothing written yet.
  for (const text of ['Heating Blower Off Delay', '180 Seconds', 'OK', 'Continue']) await phone.tap(text);
  await phone.see('Summary of Changes').waitFor();
}

async function writeDelay(phone: Phone) {
  await changeDelay(phone);
  // This second "Continue", tapped on the summary, is the one that writes.
  await phone.tap('Continue');
  await phone.see('Successfully Updated!').waitFor();
}

export const scenes: Scenes = {
  Diagnostics: { prepare: readFaults },
  NFCFaults: { prepare: readFaults },
  SelfTest: { prepare: readFaults },
  'Installer Settings': { prepare: openSettings },
  'Continuous Fan AirFlow Settings': { prepare: openContinuousFan },
  SummaryOfChanges: { prepare: changeDelay },
  'NFC Success Screen': { prepare: writeDelay },
};
