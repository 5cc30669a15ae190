/** A furnace's control board: fills its chip's memory through the app's own tables, and lives while it has power. */
import { findRecipeByModel } from '@/core/data/recipes';
import type { SectionName } from '@/equipment/board/boardData';
import { getFactoryDefaults, settingTable } from '@/equipment/board/factoryDefaults';
import {
  deluxeDiagnosticsLayout,
  entryDiagnosticsLayout,
  midDiagnosticsLayout,
} from '@/equipment/board/maps/diagnostics';
import { factoryLayout, factoryLength } from '@/equipment/board/maps/factory';
import { deluxeFaultIdsLayout, faultIdsLayout } from '@/equipment/board/maps/faultIds';
import { type HeaderInfo, headerLayout } from '@/equipment/board/maps/header';
import { installerSettingsLength } from '@/equipment/board/maps/installerSettings';
import { deluxeRecipeLayout, recipeLayout } from '@/equipment/board/maps/recipe';
import { convertBase64ToUint8Array, splitToBytes } from '@/equipment/bytes/codecs';
import { crcBytes } from '@/equipment/bytes/crc16';
import { type Decoded, uint24 } from '@/equipment/bytes/section';
import { headerPages, powerPages, sectionPlace, updateCrc } from '@/equipment/nfc/tag/tagFormat';
import { tagPassword } from '@/equipment/nfc/tag/tagPassword';
import { tagChip } from './tagChip';

/**
 * Drops each field whose name starts with `current`: a plan holds what the board remembers, while
 * live readings are patched in when a running deluxe board is asked for them.
 */
type Diagnostics = Partial<Omit<Decoded<typeof deluxeDiagnosticsLayout>, `current${string}`>>;

export type BoardPlan = {
  /**
   * Also goes into the chip's password, together with the salt, so another id means another
   * password.
   */
  tagId: string;
  /**
   * Chooses the layouts and the settings table, and stands in the header as `compatibility`. 0 is
   * entry and 2 is deluxe; other values, such as 1 and 3, use the mid layouts.
   */
  tier: number;
  /** The board software's version, as four bytes. */
  appVersion?: number;
  /** First and last block of each section. */
  blocks: Record<SectionName, [first: number, last: number]>;
  boardSerial: string;
  /** A new spare board has no furnace: no recipe, no settings. */
  furnace?: { model: string; serial: string };
  /** How many versions the recipe is behind. Older ones allow less cooling airflow. */
  recipeAge?: number;
  /** What differs from the factory settings, by setting id. */
  settings?: Record<string, number>;
  faultIds?: number[];
  diagnostics?: Diagnostics;
};

const layouts = {
  entry: { recipe: recipeLayout, diagnostics: entryDiagnosticsLayout, faultIds: faultIdsLayout },
  mid: { recipe: recipeLayout, diagnostics: midDiagnosticsLayout, faultIds: faultIdsLayout },
  deluxe: { recipe: deluxeRecipeLayout, diagnostics: deluxeDiagnosticsLayout, faultIds: deluxeFaultIdsLayout },
};
const layoutsOf = (tier: number) => (tier === 2 ? layouts.deluxe : tier === 0 ? layouts.entry : layouts.mid);

const zeros = (length: number) => Array<number>(length).fill(0);

/** An empty section of that length, its length word included. */
const blank = (length: number) => [...splitToBytes(length), ...zeros(length - 2)];

/**
 * Throws when no recipe is found for the model, so a wrong model in a plan shows as soon as the
 * board is built. A plan without a furnace must not come here; the caller checks that first.
 */
function recipeImage({ furnace, recipeAge = 0 }: BoardPlan) {
  const image = furnace && convertBase64ToUint8Array(findRecipeByModel(furnace.model)?.recipe);
  if (!image) throw new Error(`There is no recipe for ${furnace?.model}`);
  if (!recipeAge) return image;
  const { recipeVersion, highCoolMode } = recipeLayout.decode(image);
  // Only the version and two cooling limits change; the other parts of `highCoolMode` are carried
  // over by the spread. With `recipeAge` 1, a recipe of version 7 becomes version 6.
  const older = {
    recipeVersion: recipeVersion - recipeAge,
    highCoolMode: { ...highCoolMode, maxAvailable: 20, ferMax: 20 },
  };
  // The patch changes bytes that the checksum covers, so it has to be renewed last.
  return updateCrc(recipeLayout.patch(image, older));
}

/**
 * Starts from the factory defaults, which depend on the recipe, and lays the plan's own settings
 * over them. Each setting is one byte at the index its table gives. Ids the table does not know
 * are ignored, and a setting without a value becomes 0.
 */
function settingsImage(recipe: number[], { tier, settings }: BoardPlan) {
  const image = blank(installerSettingsLength);
  const values = { ...getFactoryDefaults(layoutsOf(tier).recipe.decode(recipe), tier), ...settings };
  for (const [id, { index }] of Object.entries(settingTable(tier))) image[index] = values[id] ?? 0;
  return updateCrc(image);
}

/**
 * A spare board has a serial of its own but empty furnace texts.
 */
function factoryImage({ boardSerial, furnace }: BoardPlan) {
  const image = factoryLayout.patch(zeros(factoryLength), {
    ixtelSerial: boardSerial,
    furnaceModel: furnace?.model ?? '',
    furnaceSerial: furnace?.serial ?? '',
  });
  return [...image, ...crcBytes(image)];
}

function header({ appVersion = 1, blocks, tier }: BoardPlan) {
  // Runs `value` over each section's pair and keeps the section names as keys. A backup at [11,
  // 20] gives start block 11 and block count 10.
  const places = <Value>(value: (place: [number, number]) => Value) =>
    Object.fromEntries(Object.entries(blocks).map(([name, place]) => [name, value(place)])) as Record<
      SectionName,
      Value
    >;
  const image = headerLayout.patch(zeros(30), {
    appVersion,
    compatibility: tier,
    ntagBlockSize: 16,
    startBlock: places(([first]) => first),
    blockCount: places(([first, last]) => last - first + 1),
  });
  return [...image, ...crcBytes(image)];
}

export type ControlBoard = ReturnType<typeof controlBoard>;

/** `salt` is the build's part of the password that opens the chip. */
export function controlBoard(plan: BoardPlan, salt: string) {
  const { tier, blocks } = plan;
  const chip = tagChip(plan.tagId, tagPassword(salt, plan.tagId) ?? []);
  // A page has 4 bytes, so page 5 starts at byte 20. As many bytes are taken out as are put in,
  // which keeps the sector's length as long as the image fits.
  const put = (sector: number, page: number, bytes: number[]) =>
    void chip.sectors[sector]?.splice(page * 4, bytes.length, ...bytes);

  const headerBytes = header(plan);
  // Decoded back from the written header rather than taken from the plan, so sections lie where a
  // reader of that header will look for them.
  const places = headerLayout.decode(headerBytes) as HeaderInfo;
  put(0, headerPages.first, headerBytes);

  // Gives a copy of the section's whole blocks, padding included, or an empty array if the header
  // has no place for it. Changes to the copy reach the chip only through `write`.
  const read = (name: SectionName) => {
    const place = sectionPlace(places, name);
    const start = (place?.firstPage ?? 0) * 4;
    return (place && chip.sectors[place.sector]?.slice(start, start + place.pages * 4)) ?? [];
  };
  const write = (name: SectionName, image: number[]) => {
    const place = sectionPlace(places, name);
    if (place) put(place.sector, place.firstPage, image);
  };
  // Both ends count: [64, 83] is 20 blocks, 320 bytes.
  const lengthOf = (name: SectionName) => (blocks[name][1] - blocks[name][0] + 1) * 16;
  const { diagnostics, faultIds } = layoutsOf(tier);

  write('factory', factoryImage(plan));
  write('faultIds', updateCrc(faultIds.patch(blank(lengthOf('faultIds')), { faultIds: plan.faultIds ?? [] })));
  write(
    'diagnostics',
    updateCrc(diagnostics.patch(blank(lengthOf('diagnostics')), { structureVersion: 1, ...plan.diagnostics })),
  );
  // The recipe comes first because the default settings are derived from it. Without a furnace
  // these three sections are left as the new chip has them.
  if (plan.furnace) {
    const recipe = recipeImage(plan);
    write('recipe', recipe);
    write('recipeBackup', recipe);
    write('installerSettings', settingsImage(recipe, plan));
  }

  let selfTests = 0;

  // The power page is written before the board starts. Nothing checks whether the power was on
  // already, so each call with true counts another power cycle.
  function setPower(isPowered: boolean) {
    const bytes = zeros(8);
    if (!isPowered) bytes.splice(3, 2, 0x48, 0x08);
    put(0, powerPages.first, bytes);
    if (isPowered) start();
  }

  /** Counts the power cycle, and runs a self test that was asked for. */
  function start() {
    count(['powerCycleCounts']);
    const settings = read('installerSettings');
    const request = settingTable(tier).componentTestActivation?.index ?? 0;
    // Only 0xa5 in this byte asks for a test. It is set back to 0 with a new checksum, so the next
    // start does not run the test again.
    if (settings[request] !== 0xa5) return;
    selfTests += 1;
    write('installerSettings', updateCrc(settings.with(request, 0)));
  }

  // Each counter is three bytes at the offset this tier's layout gives. All of them are raised in
  // one copy, then the checksum is renewed once: 41 power cycles become 42.
  function count(counters: (keyof typeof entryDiagnosticsLayout.fields)[]) {
    const image = read('diagnostics');
    for (const name of counters) {
      const { at } = diagnostics.fields[name];
      image.splice(at, 3, ...uint24.write(uint24.read(image.slice(at, at + 3)) + 1, []));
    }
    write('diagnostics', updateCrc(image));
  }

  // A new board lies without power. This writes the power page but counts nothing.
  setPower(false);

  return {
    chip,
    /** A section's memory, all its blocks. */
    read,
    write,
    setPower,
    /** The furnace heats for an hour, and is switched off again. */
    run: () => {
      // Goes through the normal start, so an hour of heating also adds a power cycle and runs a
      // requested self test.
      setPower(true);
      count(['highHeatCycles', 'blowerCycles', 'highHeatHours', 'blowerHours', 'daysInService']);
      setPower(false);
    },
    /** Damages a section: its first byte after the length word loses or gains a bit. */
    flipBit: (name: SectionName) => {
      // The checksum is deliberately not renewed, so it no longer fits the section. A second call
      // flips the same bit back.
      const image = read(name);
      write(name, image.with(2, (image[2] ?? 0) ^ 1));
    },
    selfTests: () => selfTests,
  };
}
