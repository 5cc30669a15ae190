/** Reads a deluxe board over its indoor module into the same data that its tag gives, so that all screens serve both. */
import { dispatch, getState } from '@/core/store/storeAccess';
import type { ReadableBoard, WriteableBoard } from '../../board/boardData';
import { NFCTierLevel } from '../../board/maps/boardTables';
import { deluxeTierDiagnosticsMap } from '../../board/maps/diagnostics';
import { faultIdsMapForDeluxeTierBLE } from '../../board/maps/faultIds';
import { deluxeTierInstallerSettingsMap } from '../../board/maps/installerSettings';
import { recipeMapForDeluxe } from '../../board/maps/recipe';
import { setNfcBoard } from '../../board/nfcSlice';
import type { Bytes } from '../../bytes/codecs';
import { getDeluxePrimaryControlDeviceInfo, getDeluxeSecondaryControlDeviceInfo } from '../boardIdentity';
import { readCommand } from '../bus/frames';
import { TRModule2 } from '../transport/TRModule2';
import { type Place, sectionBlocks } from './deluxeBlocks';
import {
  counterSources,
  type DiagnosticsSource,
  diagnosticsSources,
  emptyDiagnosticsImage,
  readingSources,
  withReply,
} from './diagnosticsImage';

/** The replies of the indoor control, joined. */
export async function readBlocks(serial: string, blocks: readonly Place[]) {
  const commands = blocks.map((place) => readCommand('indoorControl', ...place));
  return (await TRModule2.sendCommandsSynchronously(commands, serial, 'indoorControl')).flat();
}

async function readDiagnostics(serial: string, sources: DiagnosticsSource[], before: Bytes) {
  let image = [...before];
  for (const source of sources) image = withReply(image, source, await readBlocks(serial, source.blocks));
  return image;
}

/** No tag has this id, so nothing that was read here is ever written to one. */
const noTag = 'indoor module';

function store(readable: ReadableBoard, writeable: WriteableBoard) {
  const lastRead = { tagId: noTag, at: Date.now() };
  dispatch(setNfcBoard({ tier: NFCTierLevel.deluxe, readable, writeable, lastRead }));
}

/** Stores nothing unless all of it was read. */
export async function fullReadDeluxeSystemInfoData(serial: string) {
  const recipe = await readBlocks(serial, sectionBlocks.recipe);
  const installerSettings = await readBlocks(serial, sectionBlocks.installerSettings);
  const diagnostics = await readDiagnostics(serial, diagnosticsSources, emptyDiagnosticsImage);
  const { modelNumber, unitSerialNumber } = await getDeluxePrimaryControlDeviceInfo(serial);
  const faultIds = await readBlocks(serial, sectionBlocks.faultIds);
  store(
    {
      recipe: recipeMapForDeluxe(recipe),
      installerSettings: deluxeTierInstallerSettingsMap(installerSettings),
      diagnostics: deluxeTierDiagnosticsMap(diagnostics),
      factory: { furnaceModel: modelNumber, furnaceSerial: unitSerialNumber },
      faultIds: faultIdsMapForDeluxeTierBLE(faultIds),
    },
    { recipe, installerSettings, diagnostics },
  );
}

async function refresh(sources: DiagnosticsSource[]) {
  const { bluetooth, nfc } = getState();
  const { readable, writeable } = nfc;
  if (!writeable?.diagnostics) throw new Error('No board was read');
  const diagnostics = await readDiagnostics(bluetooth.serialNumber, sources, writeable.diagnostics);
  store({ ...readable, diagnostics: deluxeTierDiagnosticsMap(diagnostics) }, { ...writeable, diagnostics });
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
