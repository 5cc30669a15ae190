/*
 * Prepares the thermostat setup screens from two starting points: a thermostat still to be set up,
 * and one that opens at its summary. The later scenes go on from one of these, so a change to
 * either connection moves them too.
 */
import type { Phone } from '../../tools/phone.ts';
import type { Scenes } from '../../tools/scenes.ts';
import { connectThermostat } from '../steps/thermostatLink.ts';
import {
  describeAcAndFurnace,
  openStageTests,
  openSummary,
  openWiring,
  startStage,
  tapAll,
  tapIn,
} from '../steps/thermostatSetup.ts';

const connectNew = (phone: Phone) => connectThermostat(phone, '89AB');
const connectKnown = (phone: Phone) => openSummary(phone, '4F02');

/**
 * Accessories come after the equipment, so the AC and furnace are described first.
 */
async function chooseAccessory(phone: Phone) {
  await connectNew(phone);
  await describeAcAndFurnace(phone);
  await tapAll(phone, 'Accessory', 'Humidifier');
}

async function editSettings(phone: Phone) {
  await connectKnown(phone);
  await tapIn(phone, 'System Settings', 'EDIT');
  await phone.tap('Stage Settings');
}

/**
 * Starts a heating stage and leaves it running, so that the scene shows a test under way.
 */
async function runStage(phone: Phone) {
  await connectKnown(phone);
  await openStageTests(phone);
  await startStage(phone, 'Stage 1 Heat Test');
}

export const scenes: Scenes = {
  'Bluetooth Thermostat': {},
  'Bluetooth Thermostat QR Screen': { switches: { codeInView: '0123456789AB' } },
  'Thermostat System Setup': { prepare: connectNew },
  ConnectedAccessories: { prepare: chooseAccessory },
  WiringConfiguration: { prepare: openWiring },
  'Advanced Settings': {},
  'Customize Settings': { prepare: editSettings },
  'Thermostat Testing': { prepare: connectKnown },
  Testing: { prepare: runStage },
  'TroubleShoot Thermostat': {},
  'TroubleShoot Listing': {},
  'Dealer Selection': {},
  'Thermostat Summary': { prepare: connectKnown },
};
