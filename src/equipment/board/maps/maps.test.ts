import { findRecipeByModel } from '@/core/data/recipes';
import { convertBase64ToUint8Array } from '../../bytes/codecs';
import { PARAMETER_MAPPING, PARAMETER_MAPPING_DELUXE } from './boardTables';
import { factoryMap } from './factory';
import { headerInfoMap } from './header';
import { nfcTierMaps } from './mapsByTier';
import { recipeMap, recipeMapForDeluxe } from './recipe';

/** Each byte holds its own place, so a decoded value tells where it was read. */
const places = Array.from({ length: 364 }, (_, index) => index % 256);
const word = (at: number) => (at % 256) * 256 + ((at + 1) % 256);
const counter = (at: number) => word(at) * 256 + ((at + 2) % 256);

test.each([
  ['entry', 0, { lowHeatCycles: 32, powerCycleCounts: 48, highCoolHours: 64, hours: 73, counts: 80, number: 50 }],
  ['mid', 1, { lowHeatCycles: 88, powerCycleCounts: 104, highCoolHours: 120, hours: 129, counts: 136, number: 50 }],
  ['deluxe', 2, { lowHeatCycles: 88, powerCycleCounts: 103, highCoolHours: 118, hours: 127, counts: 210, number: 64 }],
])('the counters of %s boards stand at their places', (_, tier, at) => {
  const decoded = nfcTierMaps[tier]?.diagnostics(places);
  expect(decoded).toMatchObject({
    historicalFaults: [4, 6, 8, 10, 12, 14, 16].map(word),
    recentFaults: [18, 20, 22, 24, 26, 28, 30].map(word),
    lowHeatCycles: counter(at.lowHeatCycles),
    powerCycleCounts: counter(at.powerCycleCounts),
    highCoolHours: counter(at.highCoolHours),
    daysInService: Math.floor(counter(at.hours) / 24),
  });
  expect(decoded?.faultCounts).toHaveLength(at.number);
  expect(decoded?.faultCounts[0]).toBe(tier === 2 ? 210 : word(at.counts));
});

test('live readings need the long image of the indoor module', () => {
  const long = nfcTierMaps[2].diagnostics(places);
  expect([long.currentBlowerValue, long.currentBlowerMaxValue]).toEqual([word(357), word(361)]);
  const short = nfcTierMaps[2].diagnostics(places.slice(0, 352));
  expect([short.currentRATValue, short.currentBlowerMaxValue]).toEqual([0, 0]);
});

test('settings have the bytes of their tier', () => {
  const at = (id: string) => [PARAMETER_MAPPING[id]?.index, PARAMETER_MAPPING_DELUXE[id]?.index];
  expect(at('componentTestActivation')).toEqual([11, 10]);
  expect(at('twinning')).toEqual([10, undefined]);
  expect(at('ratSatSelection')).toEqual([17, 16]);
  expect(at('cfmDisplay')).toEqual([undefined, 19]);
  expect(PARAMETER_MAPPING.highHeatMode).toEqual({ title: 'Heating Airflow', type: 'SLIDER', sortOrder: 1, index: 2 });
});

test.each([
  [[0, 0, 0, 1], '0001'],
  [[0, 1, 0, 1], '0101'],
  [[0, 0, 1, 10], '00110'],
])('the firmware version %j reads %s', (version, text) => {
  expect(headerInfoMap([...version, ...Array(28).fill(0)]).appFirmwareVersion).toBe(text);
});

test('a board without a furnace shows hyphens', () => {
  const none = '-'.repeat(20);
  expect(factoryMap(Array(64).fill(0))).toEqual({ ixtelSerial: none, furnaceModel: none, furnaceSerial: none });
});

const image = (model: string) => convertBase64ToUint8Array(findRecipeByModel(model)?.recipe) ?? [];

test('a two-stage recipe', () => {
  expect(recipeMap(image('473040A10L1A---'))).toMatchObject({
    recipeNumber: 10,
    recipeVersion: 4,
    modelNumber: '614207-0010',
    styleOfFurnace: 2,
    highCoolMode: { modeType: 3, default: 19, ferMin: 12, ferMax: 23, minAvailable: 1, maxAvailable: 24 },
    heatingBlowerOffDelay: { option1: 100, option2: 140, option3: 180, option4: 225, default: 140 },
    recipePLCVal: 165,
    gToggleCFN2: 4,
    gToggleCFN3: 7,
  });
});

test('a modulating recipe has heating airflow options in place of heat modes', () => {
  const recipe = recipeMapForDeluxe(image('477Z060A10N1A--'));
  expect(recipe.styleOfFurnace).toBe(7);
  expect(recipe.efficiencyOption1).toEqual({ low: 510, intermediate: 715, high: 1025 });
  const steps = recipe.airflowIndexes.filter(Boolean).length;
  expect(recipe.gToggleCFN2).toBeLessThanOrEqual(steps);
  expect(recipe.gToggleCFN3).toBeLessThanOrEqual(steps);
});
