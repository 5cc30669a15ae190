/** Reads a deluxe board over its indoor module into the same data that its tag gives, so that all screens serve both. */
import { dispatch, getState } from '@/core/store/storeAccess';
import type { ReadableBoard, WriteableBoard } from '../../board/boardData';
import { NFCTierLevel } from '../../board/maps/boardTables';
import { type DiagnosticsSection, deluxeTierDiagnosticsMap } from '../../board/maps/diagnostics';
import { faultIdsMapForDeluxeTierBLE } from '../../board/maps/faultIds';
import { deluxeTierInstallerSettingsMap } from '../../board/maps/installerSettings';
import { deluxeRecipeLayout, recipeMapForDeluxe } from '../../board/maps/recipe';
import { setNfcBoard } from '../../board/nfcSlice';
import type { Bytes } from '../../bytes/codecs';
import { uint16 } from '../../bytes/section';
import { getDeluxePrimaryControlDeviceInfo, getDeluxeSecondaryControlDeviceInfo } from '../boardIdentity';
import { readCommand } from '../bus/frames';
import { hasLost } from '../hasLost';
import { refused } from '../transport/replyAssembly';
import { TRModule2 } from '../transport/TRModule2';
import { type Place, sectionBlocks, settingsLength } from './deluxeBlocks';
import {
  counterSources,
  type DiagnosticsSource,
  diagnosticsSources,
  emptyDiagnosticsImage,
  readingSources,
  withReply,
} from './diagnosticsImage';

function readReplies(serial: string, blocks: readonly Place[]): Promise<Bytes[]> {
  const commands = blocks.map((place) => readCommand('indoorControl', ...place));
  return TRModule2.sendCommandsSynchronously(commands, serial, 'indoorControl');
}

/** The replies of the indoor control, joined. Nothing when one of them is refused: the next would stand in its place. */
export async function readBlocks(serial: string, blocks: readonly Place[]) {
  const replies = await readReplies(serial, blocks);
  return replies.includes(refused) ? [] : replies.flat();
}

const crcLength = 2;

/** Nothing unless it is whole. A recipe says how long it is: a short one leaves the last blocks empty, or has none. */
async function readRecipe(serial: string) {
  const replies = await readReplies(serial, sectionBlocks.recipe);
  const end = [...replies, refused].findIndex(({ length }) => length === 0);
  const recipe = replies.slice(0, end).flat();
  // Like the settings, it may come without its CRC.
  const length = uint16.read(recipe.slice(0, uint16.size)) - crcLength;
  return recipe.length >= Math.max(deluxeRecipeLayout.size, length) ? recipe : [];
}

/** `told` has the fields that the board gave, and the image has them laid over what was there before. */
async function readDiagnostics(serial: string, sources: DiagnosticsSource[], before: Bytes) {
  let image = before;
  const names: string[] = [];
  for (const source of sources) {
    const reply = withReply(image, source, await readBlocks(serial, source.blocks));
    image = reply.image;
    names.push(...reply.told);
  }
  const told = Object.entries(deluxeTierDiagnosticsMap(image)).filter(([name]) => names.includes(name));
  return { image: [...image], told: told.length > 0 ? (Object.fromEntries(told) as DiagnosticsSection) : undefined };
}

/** All that a board has told, side by side. */
const toldBy = ({ diagnostics, factory, ...sections }: ReadableBoard) => ({ ...sections, ...diagnostics, ...factory });

/** No tag has this id, so nothing that was read here is ever written to one. */
const boardBehind = (serial: string) => `indoor module ${serial}`;

/** Fails, and stores nothing, when the board has refused what it told before. */
function store(serial: string, readable: ReadableBoard, writeable: WriteableBoard) {
  const { nfc } = getState();
  const tagId = boardBehind(serial);
  const before = nfc.lastRead?.tagId === tagId && nfc.readable;
  if (before && hasLost(toldBy(before), toldBy(readable))) throw new Error('The board has refused what it told before');
  dispatch(setNfcBoard({ tier: NFCTierLevel.deluxe, readable, writeable, lastRead: { tagId, at: Date.now() } }));
}

/** What an older board lacks is missing. Recipe and settings are there together or not at all. */
export async function fullReadDeluxeSystemInfoData(serial: string) {
  const recipe = await readRecipe(serial);
  const installerSettings = await readBlocks(serial, sectionBlocks.installerSettings);
  const diagnostics = await readDiagnostics(serial, diagnosticsSources, emptyDiagnosticsImage);
  const { modelNumber, unitSerialNumber } = await getDeluxePrimaryControlDeviceInfo(serial);
  const faultIds = await readBlocks(serial, sectionBlocks.faultIds);
  const hasSettings = recipe.length > 0 && installerSettings.length >= settingsLength;
  store(
    serial,
    {
      ...(hasSettings && {
        recipe: recipeMapForDeluxe(recipe),
        installerSettings: deluxeTierInstallerSettingsMap(installerSettings),
      }),
      ...(diagnostics.told && { diagnostics: diagnostics.told }),
      ...(modelNumber !== undefined && { factory: { furnaceModel: modelNumber, furnaceSerial: unitSerialNumber } }),
      ...(faultIds.length > 0 && { faultIds: faultIdsMapForDeluxeTierBLE(faultIds) }),
    },
    { ...(hasSettings && { recipe, installerSettings }), diagnostics: diagnostics.image },
  );
}

async function refresh(sources: DiagnosticsSource[]) {
  const { bluetooth, nfc } = getState();
  const { readable, writeable } = nfc;
  if (!writeable?.diagnostics) throw new Error('No board was read');
  const serial = bluetooth.serialNumber;
  const { image, told } = await readDiagnostics(serial, sources, writeable.diagnostics);
  if (!told) throw new Error('The board has refused all of it');
  const asked = sources.flatMap(({ fields }) => Object.keys(fields));
  const others = Object.entries(readable?.diagnostics ?? {}).filter(([name]) => !asked.includes(name));
  const diagnostics = { ...Object.fromEntries(others), ...told };
  store(serial, { ...readable, diagnostics }, { ...writeable, diagnostics: image });
}

/** For lists that the last read was refused. */
export async function handleFaultsRefresh() {
  await fullReadDeluxeSystemInfoData(getState().bluetooth.serialNumber);
  const { diagnostics, faultIds } = getState().nfc.readable ?? {};
  const lists = [diagnostics?.recentFaults, diagnostics?.historicalFaults, diagnostics?.faultCounts, faultIds];
  if (lists.includes(undefined)) throw new Error('The board has refused its faults again');
}

export const handleUnitHistoryRefresh = () => refresh(counterSources);

export const handleCurrentSnapshotRefresh = () => refresh(readingSources);

export async function loadPrimaryControlModuleInfo(serial: string) {
  const identity = await getDeluxePrimaryControlDeviceInfo(serial);
  return {
    newOduSerialNumber: identity.unitSerialNumber,
    newOduModelNumber: identity.modelNumber,
    /** Part number, hyphen and software version. */
    currentDeviceVersion: identity.softwareReleaseNumberChannel,
  };
}

export const loadSecondaryControlModuleInfo = (serial: string) => getDeluxeSecondaryControlDeviceInfo(serial);
