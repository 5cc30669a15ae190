/** The control boards that lie on the bench. */
import { faultTables } from '@/core/data/faults';
import type { BoardPlan } from './controlBoard';
import { furnaces } from './furnaces';

/**
 * First and last block both count, and a block has 16 bytes: the recipe's [1, 10] is 10 blocks,
 * 160 bytes. The backup needs as many blocks as the recipe, because the control board writes the
 * same image to both. Ranges must not overlap, or one section would overwrite another.
 */
const midBlocks: BoardPlan['blocks'] = {
  recipe: [1, 10],
  recipeBackup: [11, 20],
  factory: [21, 25],
  installerSettings: [26, 27],
  faultIds: [28, 34],
  diagnostics: [64, 83],
};
/**
 * The recipe takes 19 blocks here, 304 bytes, which pushes the factory, settings and fault
 * sections further back than on the mid board. Diagnostics start at 64 as well but end after 12
 * blocks, 192 bytes, instead of 20.
 */
const entryBlocks: BoardPlan['blocks'] = {
  recipe: [1, 19],
  recipeBackup: [20, 38],
  factory: [39, 43],
  installerSettings: [44, 45],
  faultIds: [46, 52],
  diagnostics: [64, 75],
};
/**
 * With 31 blocks for each recipe, the backup no longer fits before the factory data and moves to
 * 64, and the diagnostics follow it from 95. Fault ids get nine blocks instead of seven, for a
 * list of up to 64 ids instead of 50.
 */
const deluxeBlocks: BoardPlan['blocks'] = {
  recipe: [1, 31],
  recipeBackup: [64, 94],
  factory: [32, 36],
  installerSettings: [37, 38],
  faultIds: [39, 47],
  diagnostics: [95, 116],
};

/** Every fault of a table as a board numbers it, as many as it has slots for. */
const faultIds = (table: 'zingtreeEntryTierFurnanceByFaultCode' | 'deluxeTierByFaultCode', slots: number) =>
  Object.values(faultTables()[table])
    .flatMap((faults) => Object.values(faults ?? {}))
    .map(({ diagnosticCode, expansionCode }) => Number(diagnosticCode + expansionCode))
    .slice(0, slots);

/**
 * Lines the counts up with `ids`, so the count at a position belongs to the fault at the same
 * position. For ids [141, 331] and { 331: 2 } it gives [0, 2]. A fault that is not among the ids
 * is dropped without a word.
 */
const counts = (ids: number[], byId: Record<number, number>) => ids.map((id) => byId[id] ?? 0);

/**
 * Starting values, which `count` in the control board raises as the board runs. They agree with
 * each other: the four modes add up to 4250 hours and 11123 cycles, a little less than the
 * blower's 4367 and 11260. Keep that relation when changing one.
 */
const counters: BoardPlan['diagnostics'] = {
  lowHeatCycles: 5120,
  highHeatCycles: 2480,
  highCoolCycles: 1316,
  lowCoolCycles: 2207,
  powerCycleCounts: 41,
  blowerCycles: 11260,
  lowHeatHours: 1893,
  highHeatHours: 742,
  highCoolHours: 511,
  lowCoolHours: 1104,
  blowerHours: 4367,
  daysInService: 1204,
};

/** Past day in °F: return air, supply air and their difference, by mode. */
const ratSatTemperatures = [
  75.5, 75, 67.8, 67.2, 55.4, 58.1, 121.6, 107.9, 70.5, 62.3, 69.8, 63, 79.1, 72.2, 78.4, 71.9, 130.8, 84.2, 114.7,
  80.5, 62.9, 52.3, 64.6, 55, 74.1, 58.6, 71.7, 60.4, 53.8, 60.3, 21.9, 40.7, 44.9, 17.5, -20.1, -16.2, -26.8, -16.9,
  -13.8, -23.4,
];

/**
 * Worked out once, when the module loads. The same list must serve as a board's `faultIds` and as
 * the base of its `faultCounts`, since the two are matched by position alone.
 */
const ids = faultIds('zingtreeEntryTierFurnanceByFaultCode', 50);
const deluxeIds = faultIds('deluxeTierByFaultCode', 64);

/**
 * The boards spread this first and add their own fields after it, so a later field wins. That is
 * how `norvo` keeps the mid blocks and fault ids but reports tier 3.
 */
const mid = { tier: 1, blocks: midBlocks, faultIds: ids };
/**
 * Tier 0 selects the entry layouts in the control board. The version is written out as four bytes,
 * 0, 1, 0 and 1; a plan that gives none gets plain 1.
 */
const entry = { tier: 0, blocks: entryBlocks, faultIds: ids, appVersion: 0x00010001 };
/**
 * Tier 2 is the one value that selects the deluxe layouts, which have to go together with these
 * longer blocks and the longer fault list.
 */
const deluxe = { tier: 2, blocks: deluxeBlocks, faultIds: deluxeIds };

/** By name, as the bench chooses them. */
export const boards = {
  /** A recipe version behind, and set up differently from the factory. */
  twoStage: {
    ...mid,
    tagId: '04A1B2C3D4E580',
    boardSerial: 'CB2240100157',
    furnace: furnaces.twoStage,
    recipeAge: 1,
    settings: { highCoolMode: 17, orientation: 1, ratSatSelection: 1 },
    diagnostics: {
      ...counters,
      ratSatTemperatures,
      recentFaults: [331, 321, 141, 0, 0, 0, 0],
      historicalFaults: [211, 241, 0, 0, 0, 0, 0],
      faultCounts: counts(ids, { 331: 2, 321: 7, 141: 1, 211: 12, 241: 3 }),
    },
  },
  /** The same recipe as the first, up to date and as it left the factory. */
  sameRecipe: {
    ...mid,
    tagId: '04A1B2C3D4F98C',
    boardSerial: 'CB2240100561',
    furnace: furnaces.sameRecipe,
    diagnostics: { ...counters, ratSatTemperatures },
  },
  /** No temperature display, and never a fault. */
  quietTwoStage: {
    ...mid,
    tagId: '04A1B2C3D4E681',
    boardSerial: 'CB2240100212',
    furnace: furnaces.quietTwoStage,
    diagnostics: counters,
  },
  /** As many recent and old faults as a board can list. */
  manyFaults: {
    ...mid,
    tagId: '04A1B2C3D4E782',
    boardSerial: 'CB2240100344',
    furnace: furnaces.manyFaults,
    diagnostics: {
      ...counters,
      ratSatTemperatures,
      recentFaults: [331, 321, 141, 142, 143, 311, 411],
      historicalFaults: [211, 221, 241, 312, 313, 341, 101],
      faultCounts: ids.map((_, index) => (index < 32 ? ((index * 7) % 23) + 1 : 0)),
    },
  },
  /** Cooling airflow above what the recipe allows, and two equal fan airflows. */
  wrongSettings: {
    ...mid,
    tagId: '04A1B2C3D4E883',
    boardSerial: 'CB2240100478',
    furnace: furnaces.wrongSettings,
    settings: { highCoolMode: 24, continuousFanMode: 3, gToggleCFN2: 3 },
    diagnostics: { ...counters, ratSatTemperatures },
  },
  lowNox: {
    ...entry,
    tagId: '04B1B2C3D4E984',
    boardSerial: 'CB2250200031',
    furnace: furnaces.lowNox,
    diagnostics: {
      ...counters,
      recentFaults: [311, 0, 0, 0, 0, 0, 0],
      faultCounts: counts(ids, { 311: 4, 312: 2, 313: 1 }),
    },
  },
  modulating: {
    ...deluxe,
    tagId: '04C1B2C3D4EA85',
    boardSerial: 'CB2260300744',
    furnace: furnaces.modulating,
    diagnostics: {
      ...counters,
      ratSatTemperatures,
      recentFaults: [141, 211, 413, 0, 0, 0, 0],
      recentFaultsWithTimeStamp: [
        { faultId: 141, faultTime: '2026-12-21T06:42:10' },
        { faultId: 211, faultTime: '2026-12-21T06:31:55' },
        { faultId: 413, faultTime: '2026-03-08T02:30:03' },
      ],
      historicalFaults: [241, 0, 0, 0, 0, 0, 0],
      faultCounts: counts(deluxeIds, { 141: 1, 211: 9, 413: 2, 241: 4 }),
    },
  },
  twoStageDeluxe: {
    ...deluxe,
    tagId: '04C1B2C3D4EB86',
    boardSerial: 'CB2260300810',
    furnace: furnaces.twoStageDeluxe,
    diagnostics: { ...counters, ratSatTemperatures },
  },
  lowNoxDeluxe: {
    ...deluxe,
    tagId: '04C1B2C3D4EC87',
    boardSerial: 'CB2260300925',
    furnace: furnaces.lowNoxDeluxe,
    diagnostics: { ...counters, ratSatTemperatures },
  },
  spareEntry: { ...entry, tagId: '04D1B2C3D4ED88', boardSerial: 'CB2261900001' },
  spareMid: { ...mid, tagId: '04D1B2C3D4EE89', boardSerial: 'CB2261900002' },
  spareDeluxe: { ...deluxe, tagId: '04D1B2C3D4EF8A', boardSerial: 'CB2261900003' },
  norvo: {
    ...mid,
    tier: 3,
    tagId: '04E1B2C3D4F08B',
    boardSerial: 'CB2270500016',
    furnace: { model: '73QZK-A040-10L1A', serial: '2724A50168' },
    diagnostics: counters,
  },
} satisfies Record<string, BoardPlan>;

/**
 * Works because `boards` is checked with `satisfies`: an annotation as Record<string, BoardPlan>
 * would widen the keys, and this would become plain string. A new board joins the union by being
 * added above.
 */
export type BoardName = keyof typeof boards;
