/*
 * Checks that the section maps read every field from its right byte. Most tests decode one array
 * whose bytes equal their own positions modulo 256, and compare the result with values that small
 * readers work out from offsets typed in this file. The offset tables have one column per tier,
 * and fields that differ in form as well as place are listed beside each test case. The remaining
 * tests decode short or zeroed images, and real recipes from the app's data.
 */
import { findRecipeByModel } from '@/core/data/recipes';
import { convertBase64ToUint8Array } from '../../bytes/codecs';
import { PARAMETER_MAPPING, PARAMETER_MAPPING_DELUXE } from './boardTables';
import { factoryMap } from './factory';
import { faultIdsMap, faultIdsMapForDeluxeTier } from './faultIds';
import { headerInfoMap } from './header';
import { nfcTierMaps } from './mapsByTier';
import { recipeMap, recipeMapForDeluxe } from './recipe';

/**
 * Each byte holds its own place, so a decoded value tells where it was read. The simulated boards share the app's tables
 * and can't show a wrong offset: those below are typed by hand, never taken from the tables.
 */
const places = Array.from({ length: 364 }, (_, index) => index % 256);
/**
 * High byte first: word(2) is 2 * 256 + 3 = 515. The remainders follow the wrap of `places`, so
 * word(353) is built from 97 and 98.
 */
const word = (at: number) => (at % 256) * 256 + ((at + 1) % 256);
/**
 * Three bytes, high byte first: counter(32) is 8225 * 256 + 34 = 2105634.
 */
const counter = (at: number) => word(at) * 256 + ((at + 2) % 256);
/**
 * The two shifts carry bit 15 into the sign: word(130) is 33411, which becomes -32125 and then
 * -2007.8125.
 */
const degrees = (at: number) => ((word(at) << 16) >> 16) / 16;
/**
 * The step is the width of one element in bytes: 2 for words, 8 for timed faults.
 */
const run = <T>(first: number, count: number, step: number, read: (at: number) => T) =>
  Array.from({ length: count }, (_, index) => read(first + index * step));
const words = (first: number, count: number) => run(first, count, 2, word);
/**
 * Statistics are expected rounded to a tenth, unlike the live readings, which keep their
 * sixteenths.
 */
const temperatures = (first: number) => run(first, 40, 2, (at) => Math.round(degrees(at) * 10) / 10);
/**
 * Zero bytes are dropped, so text(0, 20) has 19 characters: the byte at place 0 is itself 0.
 */
const text = (first: number, length: number) =>
  String.fromCharCode(...places.slice(first, first + length).filter(Boolean));

/** Offsets on entry, mid and deluxe boards. */
type Offsets = Record<string, (number | null)[]>;

/**
 * Picks one tier's column and leaves out the fields that are null there. An offset of 0 would be
 * left out too, so the tables can't list a field at the very start.
 */
const ofTier = (offsets: Offsets, tier: number, read: (at: number) => number) =>
  Object.fromEntries(Object.entries(offsets).flatMap(([name, at]) => (at[tier] ? [[name, read(at[tier])]] : [])));

const settings: Offsets = {
  highHeatMode: [2, 2, null],
  lowHeatMode: [3, 3, null],
  heatAirflowOption: [null, null, 2],
  highCoolMode: [4, 4, 3],
  lowCoolMode: [5, 5, 4],
  continuousFanMode: [6, 6, 5],
  heatingBlowerOffDelay: [7, 7, 6],
  coolingBlowerOffDelay: [8, 8, 7],
  orientation: [9, 9, 8],
  twinning: [10, 10, null],
  componentTestActivation: [11, 11, 10],
  heatThermostatType: [null, 12, 11],
  coolThermostatType: [null, 13, 12],
  gToggleCFN2: [null, 14, 13],
  gToggleCFN3: [null, 15, 14],
  gToggleSelection: [null, 16, 15],
  ratSatSelection: [null, 17, 16],
  altitudeIndex: [null, null, 17],
  inducerBoost: [null, null, 18],
  cfmDisplay: [null, null, 19],
};

/**
 * Entry and mid offsets differ by 56 throughout. Deluxe starts level with mid at 88, then has gaps
 * of its own, as after lowHeatCycles.
 */
const counters: Offsets = {
  lowHeatCycles: [32, 88, 88],
  highHeatCycles: [35, 91, 94],
  highCoolCycles: [38, 94, 97],
  lowCoolCycles: [41, 97, 100],
  powerCycleCounts: [48, 104, 103],
  blowerCycles: [51, 107, 106],
  lowHeatHours: [54, 110, 109],
  highHeatHours: [57, 113, 115],
  highCoolHours: [64, 120, 118],
  lowCoolHours: [67, 123, 121],
  blowerHours: [70, 126, 124],
};

/**
 * Whole days only: counter(73) is 4803147 hours, which gives 200131 days and drops the 3 hours
 * left over.
 */
const days = (at: number) => Math.floor(counter(at) / 24);

// The fields typed out here differ between tiers in width or count, or exist on some tiers only.
// Timed faults are expected without a time because the byte in the month's place is 35 or more in
// each entry.
test.each([
  ['entry', 0, { daysInService: days(73), faultCounts: words(80, 50) }],
  ['mid', 1, { daysInService: days(129), faultCounts: words(136, 50), ratSatTemperatures: temperatures(236) }],
  [
    'deluxe',
    2,
    {
      recentFaultsWithTimeStamp: run(32, 7, 8, (at) => ({ faultId: word(at), faultTime: '' })),
      daysInService: days(127),
      ratSatTemperatures: temperatures(130),
      faultCounts: run(210, 64, 1, (at) => at % 256),
      currentRATValue: degrees(353),
      currentSATValue: degrees(355),
      currentBlowerValue: word(357),
      currentBlowerMinValue: word(359),
      currentBlowerMaxValue: word(361),
    },
  ],
])('the settings and diagnostics of %s boards stand at their places', (_, tier, ownFields) => {
  // A setting is one byte below place 256, so its expected value is its offset. A decoded field
  // that the table lacks for this tier fails the comparison, so a new field needs an entry here as
  // well.
  expect(nfcTierMaps[tier]?.settings(places)).toEqual(ofTier(settings, tier, (at) => at));
  expect(nfcTierMaps[tier]?.diagnostics(places)).toEqual({
    structureVersion: word(2),
    historicalFaults: words(4, 7),
    recentFaults: words(18, 7),
    ...ofTier(counters, tier, counter),
    ...ownFields,
  });
});

/**
 * Six single bytes in a row, so mode(90) expects 90 to 95.
 */
const mode = (at: number) => ({
  modeType: at,
  default: at + 1,
  ferMin: at + 2,
  ferMax: at + 3,
  minAvailable: at + 4,
  maxAvailable: at + 5,
});
const delays = (at: number) => ({ option1: at, option2: at + 1, option3: at + 2, option4: at + 3, default: at + 4 });
const airflows = (at: number) => ({ low: word(at), intermediate: word(at + 2), high: word(at + 4) });

// On deluxe boards bytes 90 to 101 are expected twice, as the two heat modes and as the two
// efficiency options, because that layout reads them both ways.
test.each([
  ['entry and mid', recipeMap, { gToggleCFN2: 145, gToggleCFN3: 146 }],
  [
    'deluxe',
    recipeMapForDeluxe,
    {
      efficiencyOption1: airflows(90),
      efficiencyOption2: airflows(96),
      gToggleCFN2: 148,
      gToggleCFN3: 149,
      comfortOption1: airflows(150),
      comfortOption2: airflows(156),
    },
  ],
])('the recipe of %s boards stands at its places', (_, map, ownFields) => {
  expect(map(places)).toEqual({
    recipeNumber: word(2),
    recipeVersion: word(4),
    modelNumber: text(6, 32),
    recipeStructureVersion: word(38),
    airflowIndexes: words(40, 25),
    highHeatMode: mode(90),
    lowHeatMode: mode(96),
    highCoolMode: mode(102),
    lowCoolMode: mode(108),
    continuousFanMode: mode(114),
    styleOfFurnace: 120,
    furnaceType: 121,
    heatingBlowerOffDelay: delays(124),
    coolingBlowerOffDelay: delays(129),
    orientation: 135,
    recipePLCVal: 140,
    ...ownFields,
  });
});

test('header, factory data and fault ids stand at their places', () => {
  // Start blocks take the even places from 6 and block counts the odd ones from 7. The version is
  // the same four bytes twice, as one number and as joined digits.
  expect(headerInfoMap(places)).toEqual({
    appVersion: 0x00010203,
    appFirmwareVersion: '0123',
    compatibility: 4,
    ntagBlockSize: 5,
    startBlock: { recipe: 6, recipeBackup: 8, factory: 10, installerSettings: 12, diagnostics: 14, faultIds: 16 },
    blockCount: { recipe: 7, recipeBackup: 9, factory: 11, installerSettings: 13, diagnostics: 15, faultIds: 17 },
  });
  expect(factoryMap(places)).toEqual({
    ixtelSerial: text(0, 20),
    furnaceModel: text(20, 20),
    furnaceSerial: text(40, 24),
  });
  expect(faultIdsMap(places)).toEqual({ faultIds: words(2, 50) });
  expect(faultIdsMapForDeluxeTier(places)).toEqual({ faultIds: words(2, 64) });
});

test('live readings need the long image of the indoor module', () => {
  // Cut before byte 353, where the live readings begin. Fields past the end must decode to 0.
  const short = nfcTierMaps[2].diagnostics(places.slice(0, 352));
  expect([short.currentRATValue, short.currentBlowerMaxValue]).toEqual([0, 0]);
});

test('settings have the bytes of their tier', () => {
  // The pair holds the entry and mid byte first, then the deluxe byte; undefined means that the
  // table has no such setting.
  const at = (id: string) => [PARAMETER_MAPPING[id]?.index, PARAMETER_MAPPING_DELUXE[id]?.index];
  expect(at('componentTestActivation')).toEqual([11, 10]);
  expect(at('twinning')).toEqual([10, undefined]);
  expect(at('ratSatSelection')).toEqual([17, 16]);
  expect(at('cfmDisplay')).toEqual([undefined, 19]);
  expect(PARAMETER_MAPPING.highHeatMode).toEqual({ title: 'Heating Airflow', type: 'SLIDER', sortOrder: 1, index: 2 });
});

// Bytes are joined without padding, so a 10 takes two characters and the last version has five.
test.each([
  [[0, 0, 0, 1], '0001'],
  [[0, 1, 0, 1], '0101'],
  [[0, 0, 1, 10], '00110'],
])('the firmware version %j reads %s', (version, expected) => {
  expect(headerInfoMap([...version, ...Array(28).fill(0)]).appFirmwareVersion).toBe(expected);
});

test('a board without a furnace shows hyphens', () => {
  const none = '-'.repeat(20);
  // 64 zero bytes cover the three texts exactly, and each decodes to an empty text.
  expect(factoryMap(Array(64).fill(0))).toEqual({ ixtelSerial: none, furnaceModel: none, furnaceSerial: none });
});

/**
 * Raw recipe bytes of a furnace model, taken from the app's own recipe data.
 */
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
  // Fan airflows are positions counted from 1 among the steps that aren't 0, so a position equal
  // to the count is still valid.
  const steps = recipe.airflowIndexes.filter(Boolean).length;
  expect(recipe.gToggleCFN2).toBeLessThanOrEqual(steps);
  expect(recipe.gToggleCFN3).toBeLessThanOrEqual(steps);
});
