/*
 * Prepares the toolbox's documents, videos and troubleshooting.
 */
import type { Phone } from '../../tools/phone.ts';
import type { Scenes } from '../../tools/scenes.ts';

/**
 * Takes the server's address at run time, since a fixed one wouldn't fit a server started for the
 * run.
 */
const manualAt = (address: string) => `${address}/documents/manual.pdf`;

async function playVideo({ goTo, tap }: Phone) {
  await goTo('Tech Tips');
  await tap('Cleaning the Flame Sensor');
}

/**
 * The web view has no params here: it is reached through the terms and a choice of equipment.
 */
async function openDecisionTree({ goTo, tap }: Phone) {
  await goTo('Interactive Troubleshooting');
  await tap('Accept');
  await tap('Heat Pump');
}

export const scenes: Scenes = {
  'Policy Document': { params: (address) => ({ url: manualAt(address), type: 'pdf' }) },
  'Web View': { prepare: openDecisionTree },
  'Tech Tip Videos': { prepare: playVideo },
  AssetViewerScreen: { params: (address) => ({ assetUrl: manualAt(address), fileExtension: 'pdf' }) },
  Literature: { params: { q: '73QZK' } },
};
