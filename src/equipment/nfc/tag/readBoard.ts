import { constants } from '@/core/constants';
import { dispatch } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { deviceInfo } from '@/platform/deviceInfo';
import { captureExceptionLogRocketUtil } from '@/platform/sessionRecorder';
import type { ReadableBoard, SectionName, TagData, WriteableBoard } from '../../board/boardData';
import { isTagMemoryEmpty } from '../../board/isTagMemoryEmpty';
import { NFCTierLevel } from '../../board/maps/boardTables';
import { factoryMap } from '../../board/maps/factory';
import { faultIdsMap, faultIdsMapForDeluxeTier } from '../../board/maps/faultIds';
import { type HeaderInfo, headerInfoMap } from '../../board/maps/header';
import { nfcTierMaps } from '../../board/maps/mapsByTier';
import { recipeMap, recipeMapForDeluxe } from '../../board/maps/recipe';
import { setNfcBoard, setNfcOldBoardTagId } from '../../board/nfcSlice';
import type { Bytes } from '../../bytes/codecs';
import { findDamage, isSectionWhole } from './damage';
import { _isHeaderInfoValid, headerPages, sectionPlace } from './tagFormat';
import { NfcFlowError, type TagSession, withTag } from './tagSession';

/** The longest read that every phone can take in one answer. */
const pagesPerRead = 25;

const isOldAndroid = () =>
  deviceInfo.systemName === 'Android' &&
  Number.parseInt(deviceInfo.systemVersion, 10) < constants.DELUXE_TIER.MINIMUM_ANDROID_OS_VERSION;

/** The header of the touched board. Whoever holds it may trust the places that it names. */
export async function readHeader(tag: TagSession): Promise<HeaderInfo> {
  await tag.selectSector(0, true);
  const bytes = await tag.readPages(headerPages.first, headerPages.last);
  const header = headerInfoMap(bytes);
  if (header.compatibility === NFCTierLevel.deluxe && isOldAndroid()) {
    throw new NfcFlowError('deluxeTierUnsupportedAndroid');
  }
  if (!_isHeaderInfoValid(bytes)) throw new NfcFlowError('corruptHeaderInfo');
  return header;
}

/**
 * The chip selects a sector in silence, and is as silent when it has missed the command. Reads and writes would then hit
 * foreign pages, so the place of the header has to show that the chip has really moved.
 */
export async function proveSector(tag: TagSession, sector: number) {
  const hasHeader = _isHeaderInfoValid(await tag.readPages(headerPages.first, headerPages.last));
  if (hasHeader !== (sector === 0)) throw new Error('The tag missed the change of sector');
}

/** The raw section with all its blocks; nothing when the board has no such section. */
export async function readSection(tag: TagSession, header: HeaderInfo, name: SectionName) {
  const place = sectionPlace(header, name);
  if (!place) return undefined;
  await tag.selectSector(place.sector);
  const image: number[] = [];
  const end = place.firstPage + place.pages;
  for (let first = place.firstPage; first < end; first += pagesPerRead) {
    image.push(...(await tag.readPages(first, Math.min(first + pagesPerRead, end) - 1)));
  }
  if (!isSectionWhole(name, image, header.compatibility)) await proveSector(tag, place.sector);
  return image;
}

function decoders(tier: number) {
  const maps = nfcTierMaps[tier];
  if (!maps) throw new Error('Boards of this tier have no maps');
  const isDeluxe = tier === NFCTierLevel.deluxe;
  return {
    recipe: isDeluxe ? recipeMapForDeluxe : recipeMap,
    factory: factoryMap,
    installerSettings: maps.settings,
    diagnostics: maps.diagnostics,
    faultIds: isDeluxe ? faultIdsMapForDeluxeTier : faultIdsMap,
  };
}

/** A section that can't be decoded stays out; the rest of the board is still worth showing. */
function decodeSection<Name extends Exclude<keyof ReadableBoard, 'headerInfo' | 'damaged'>>(
  name: Name,
  tier: number,
  image: Bytes | undefined,
) {
  if (!image) return undefined;
  try {
    return decoders(tier)[name](image) as ReadableBoard[Name];
  } catch (error) {
    captureExceptionLogRocketUtil(
      Object.assign(new Error(String(error)), { name: `Error in setTagData for key ${name} and tier ${tier}:` }),
    );
    return undefined;
  }
}

const sectionOrder = ['recipe', 'recipeBackup', 'factory', 'installerSettings', 'diagnostics', 'faultIds'] as const;

/** Reads the whole board in an open session, and stores nothing. */
export async function readBoard(tag: TagSession): Promise<TagData> {
  const headerInfo = await readHeader(tag);
  const writeable: WriteableBoard = {};
  for (const name of sectionOrder) {
    const image = await readSection(tag, headerInfo, name);
    if (image) writeable[name] = image;
  }
  const { recipe, recipeBackup, factory, installerSettings, diagnostics, faultIds } = writeable;
  const tier = headerInfo.compatibility;
  const damaged = findDamage(writeable, tier);
  // An update that broke off leaves a torn recipe, whose first pages already name the new version.
  const isBackupBetter = recipeBackup && damaged?.includes('recipe') && !damaged.includes('recipeBackup');
  return {
    tier,
    readable: {
      headerInfo,
      recipe: decodeSection('recipe', tier, isBackupBetter ? recipeBackup : recipe),
      factory: decodeSection('factory', tier, factory),
      installerSettings: decodeSection('installerSettings', tier, installerSettings),
      diagnostics: decodeSection('diagnostics', tier, diagnostics),
      faultIds: decodeSection('faultIds', tier, faultIds),
      damaged,
    },
    writeable,
  };
}

export const storeBoard = ({ tagId }: TagSession, board: TagData) =>
  dispatch(setNfcBoard({ ...board, lastRead: { tagId, at: Date.now() } }));

/** Reads the board that the phone is held to into the nfc state. A read that fails changes nothing there. */
export const fullRead = (message = t('nfc.coreService.readyToScan')) =>
  withTag(message, async (tag) => void storeBoard(tag, await readBoard(tag)));

/** Reads the old board of a replacement. Only its tag is noted: the nfc state belongs to the new board. */
export const readOldBoard = () =>
  withTag(t('modals.message.readFromOldBoard'), async (tag) => {
    const board = await readBoard(tag);
    // The spare, touched by mistake, must still be written.
    if (!isTagMemoryEmpty(board.writeable)) dispatch(setNfcOldBoardTagId(tag.tagId));
    return board;
  });
