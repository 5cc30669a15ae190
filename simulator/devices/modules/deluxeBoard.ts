/** The memory of a running deluxe furnace's control board, as its indoor module reaches it. */
import {
  clearFaultsRequest,
  fillZeros,
  type Place,
  places,
  recipeChunk,
  sectionBlocks,
  settingsLength,
  settingsPacket,
} from '@/equipment/bluetooth/indoorBoard/deluxeBlocks';
import {
  type DiagnosticsSource,
  diagnosticsSources,
  emptyDiagnosticsImage,
  stretchesOf,
} from '@/equipment/bluetooth/indoorBoard/diagnosticsImage';
import { table3Block10, table4Block10 } from '@/equipment/bluetooth/records/blockDecoders';
import { deluxeDiagnosticsLayout } from '@/equipment/board/maps/diagnostics';
import { deluxeFaultIdsLayout } from '@/equipment/board/maps/faultIds';
import { installerSettingsLength } from '@/equipment/board/maps/installerSettings';
import { recipeMapForDeluxe } from '@/equipment/board/maps/recipe';
import { type Bytes, splitToBytes } from '@/equipment/bytes/codecs';
import { uint16 } from '@/equipment/bytes/section';
import { isWhole, updateCrc } from '@/equipment/nfc/tag/tagFormat';
import { boards } from '../boards';
import { controlBoard } from '../controlBoard';
import type { Blocks } from './blocks';
import type { IndoorPlan } from './modulePlans';
import type { Surroundings } from './surroundings';

/**
 * The constant type keeps the "table/block" pattern that the keys of `Blocks` need; plain string
 * would not do.
 */
const nameOf = ([table, block]: Place) => `${table}/${block}` as const;

/** Hands the bytes out in equal parts, one for each block. */
const spreadOver = (blocks: readonly Place[], bytes: () => Bytes): Blocks =>
  Object.fromEntries(
    blocks.map((place, index) => {
      // The bytes are fetched anew for each block that is read, so a change of memory shows at
      // once. The part size is rounded up and the last block gets the rest: 100 bytes over three
      // blocks are 34, 34 and 32.
      const read = () => {
        const all = bytes();
        const size = Math.ceil(all.length / blocks.length);
        return all.slice(index * size, (index + 1) * size);
      };
      return [nameOf(place), { read }];
    }),
  );

export function deluxeBoardBlocks(plan: IndoorPlan, { hasOldRecipe, refusesWrites }: Surroundings): Blocks {
  // Two complete boards, one with the current recipe and one a version behind, whatever age the
  // plan names. Each has its own memory, so settings or recipes written to one do not appear in
  // the other.
  const [current, old] = [0, 1].map((recipeAge) => controlBoard({ ...boards[plan.board], recipeAge }, ''));
  // Asked at each use rather than once, so flipping the switch takes effect with the next read or
  // write.
  const board = () => (hasOldRecipe() ? old : current) as ReturnType<typeof controlBoard>;

  function recipe() {
    // The section's first two bytes hold its length; cutting there leaves out the padding that
    // fills its last block.
    const memory = board().read('recipe');
    return memory.slice(0, uint16.read(memory.slice(0, 2)));
  }

  /** Each look at the readings finds them a little different, and each look at the counters an hour later. */
  let looks = 0;

  function diagnosticsReply(source: DiagnosticsSource) {
    // `run` changes the stored counters and leaves the board without power, so it must come before
    // the image is read below.
    if (source.fields.highHeatCycles) board().run();
    if (source.fields.currentRATValue) looks += 1;
    // Stays between -1 and 1 and depends only on the number of looks, so the readings repeat from
    // one session to the next. Return air moves between 65 and 69, supply air between 112 and 124,
    // and the blower between 1040 and 1200.
    const swing = Math.sin(looks * 1.3);
    // The stored section is padded to the full image length first, to make room for the live
    // fields. The result is not written back.
    const image = deluxeDiagnosticsLayout.patch(fillZeros(board().read('diagnostics'), emptyDiagnosticsImage.length), {
      currentRATValue: 67 + 2 * swing,
      currentSATValue: 118 + 6 * swing,
      currentBlowerValue: Math.round(1120 + 80 * swing),
      currentBlowerMinValue: 900,
      currentBlowerMaxValue: 1500,
    });
    const stretches = stretchesOf(source);
    // The reply reaches to the end of its furthest stretch, and gaps stay zero. Stretches of 4
    // bytes at 0 and 2 bytes at 10 would give 12 bytes, with 4 to 9 empty.
    const reply = fillZeros([], Math.max(...stretches.map(({ inReply, size }) => inReply + size)));
    for (const { inReply, inImage, size } of stretches) {
      reply.splice(inReply, size, ...image.slice(inImage, inImage + size));
    }
    return reply;
  }

  let areSettingsTaken = false;

  function takeSettings(packet: Bytes) {
    // Arrays are compared as text, because === would only compare identity. The packet must equal
    // what `settingsPacket` makes of it, otherwise nothing is written and the reply block answers
    // 0.
    areSettingsTaken = !refusesWrites() && `${packet}` === `${settingsPacket(packet)}`;
    if (!areSettingsTaken) return;
    board().write('installerSettings', packet.slice(0, settingsLength + 2));
    board().setPower(true); // It runs a self test that was asked for.
  }

  function clearFaults(request: Bytes) {
    if (refusesWrites() || `${request}` !== `${clearFaultsRequest}`) return;
    // Only the fault lists and their counts are emptied; cycles, hours and temperatures stay.
    const cleared = deluxeDiagnosticsLayout.patch(
      fillZeros(board().read('diagnostics'), emptyDiagnosticsImage.length),
      {
        recentFaults: fillZeros([], 7),
        historicalFaults: fillZeros([], 7),
        recentFaultsWithTimeStamp: Array(7).fill({ faultId: 0, faultTime: '' }),
        faultCounts: fillZeros([], 64),
      },
    );
    // Cuts the padded image back to the section's stored length before the checksum is made, so
    // that it covers just what is written.
    board().write('diagnostics', updateCrc(cleared.slice(0, board().read('diagnostics').length)));
  }

  // What has arrived so far, kept between packets. Its length is the offset the next chunk must
  // have, and `recipeStatus` reports it as `startingByte`.
  let incomingRecipe: number[] = [];

  function takeRecipeChunk(packet: Bytes) {
    const { count, offset, recipeLength, bytes } = recipeChunk.decode(packet);
    // Offset 0 starts over at any time. Any other chunk must join exactly: with 40 bytes held,
    // offset 40 is added, while offset 80 throws everything away and the status goes back to 0.
    const follows = !refusesWrites() && (offset === 0 || offset === incomingRecipe.length);
    incomingRecipe = follows ? [...incomingRecipe.slice(0, offset), ...bytes.slice(0, count)] : [];
    // The board keeps its old recipe until the new one has its announced length and passes the
    // check, so a transfer that breaks off changes nothing.
    if (incomingRecipe.length < recipeLength || !isWhole(incomingRecipe)) return;
    board().write('recipe', incomingRecipe);
    incomingRecipe = [];
  }

  function recipeStatus() {
    const { recipeVersion, styleOfFurnace } = recipeMapForDeluxe(recipe());
    return table4Block10.encode({ startingByte: incomingRecipe.length, recipeVersion, furnaceStyle3: styleOfFurnace });
  }

  function configuration() {
    const { recipeNumber, styleOfFurnace } = recipeMapForDeluxe(recipe());
    return table3Block10.encode({ recipeNumber, furnaceStyle: styleOfFurnace });
  }

  // `void` makes the writes return no reply data. Whether settings or a recipe were accepted has
  // to be read afterwards, from `settingsReply` and `recipeStatus`.
  return {
    ...spreadOver(sectionBlocks.recipe, recipe),
    ...spreadOver(sectionBlocks.installerSettings, () =>
      fillZeros(board().read('installerSettings'), installerSettingsLength),
    ),
    ...spreadOver(sectionBlocks.faultIds, () =>
      deluxeFaultIdsLayout.decode(board().read('faultIds')).faultIds.flatMap(splitToBytes),
    ),
    ...Object.assign({}, ...diagnosticsSources.map((it) => spreadOver(it.blocks, () => diagnosticsReply(it)))),
    '3/10': { read: configuration },
    [nameOf(places.clearFaults)]: { write: (request: Bytes) => void clearFaults(request) },
    [nameOf(places.recipeChunk)]: { write: (packet: Bytes) => void takeRecipeChunk(packet) },
    [nameOf(places.recipeStatus)]: { read: recipeStatus },
    [nameOf(places.settings)]: { write: (packet: Bytes) => void takeSettings(packet) },
    [nameOf(places.settingsReply)]: { read: () => [Number(areSettingsTaken)] },
  };
}
