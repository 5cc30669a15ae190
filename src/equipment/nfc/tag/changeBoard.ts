import { findRecipeByNumber } from '@/core/data/recipes';
import { getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { beforeBrokenOff, brokenOff, noteChange } from '../../board/begunChange';
import { type FaultList, isDamaged, wholeRecipe } from '../../board/boardData';
import { diagnosticsLayoutOf } from '../../board/maps/diagnostics';
import type { HeaderInfo } from '../../board/maps/header';
import { recipeMap } from '../../board/maps/recipe';
import { withSelfTestRequest, withSettings, withStagedSettings } from '../../board/settingsImage';
import { convertBase64ToUint8Array } from '../../bytes/codecs';
import { hasSoundLength, isSectionWhole } from './damage';
import { readBoard, readHeader, readSection, storeBoard } from './readBoard';
import { updateCrc } from './tagFormat';
import { failingAs, NfcFlowError, type TagSession, withTag } from './tagSession';
import { writeSections } from './writeSection';

/** A session with the board that was read last, and with no other. */
async function withSameBoard(work: (tag: TagSession, header: HeaderInfo) => Promise<void>, successMessage?: string) {
  const { lastRead } = getState().nfc;
  if (!lastRead) throw new NfcFlowError('write');
  await withTag(
    t('modals.message.readyToScan'),
    async (tag) => {
      if (tag.tagId !== lastRead.tagId) throw new NfcFlowError('otherBoard');
      await failingAs('write', async () => work(tag, await readHeader(tag)));
    },
    successMessage,
  );
}

/** Nothing is written over what the user hasn't seen. The screens learn of it by a new read. */
async function refuse(tag: TagSession, failure: 'changedBoard' | 'damagedSettings' | 'damagedRecords'): Promise<never> {
  storeBoard(tag, await readBoard(tag));
  throw new NfcFlowError(failure);
}

/** The settings that a change is laid over. They are read again: somebody else may have changed some. */
async function settingsToChange(tag: TagSession, header: HeaderInfo) {
  const { readable, writeable, tier } = getState().nfc;
  const image = await readSection(tag, header, 'installerSettings');
  if (!image) throw new NfcFlowError('write');
  const isWhole = isSectionWhole('installerSettings', image, tier);
  const before = isWhole ? beforeBrokenOff('settings', image) : brokenOff('settings')?.before;
  if (before) return before;
  const isDamageKnown = isDamaged(readable, 'installerSettings');
  if (isDamageKnown && `${image}` === `${writeable?.installerSettings}`) {
    // Exactly what the summary has listed. It doesn't list a request for a self test.
    return withSettings(image, tier, { componentTestActivation: 0 });
  }
  if (!isWhole) return refuse(tag, 'damagedSettings');
  return isDamageKnown ? refuse(tag, 'changedBoard') : image;
}

const changeSettings = (change: (image: number[], tier: number) => number[], successMessage?: string) =>
  withSameBoard(async (tag, header) => {
    const image = await settingsToChange(tag, header);
    const installerSettings = updateCrc(change(image, header.compatibility));
    noteChange('settings', image, installerSettings);
    await writeSections(tag, header, { installerSettings });
  }, successMessage);

export const writeInstallerSettings = () => changeSettings(withStagedSettings);

export async function writeComponentSelfTest() {
  if (isDamaged(getState().nfc.readable, 'installerSettings')) throw new NfcFlowError('damagedSettings');
  await changeSettings(withSelfTestRequest, t('nfc.selfTest.successMessage'));
}

const zeros = (length: number) => Array<number>(length).fill(0);

/**
 * Clears the recent faults or the counts of all faults. The records are read again first: since the last read the furnace
 * may have run, and its counters and newest faults must not be turned back.
 */
export const writeClearFaults = (list: FaultList) =>
  withSameBoard(async (tag, header) => {
    const tier = header.compatibility;
    const image = (await readSection(tag, header, 'diagnostics')) ?? [];
    const isDamageKnown = isDamaged(getState().nfc.readable, 'diagnostics') || brokenOff(list);
    const check = isDamageKnown ? hasSoundLength : isSectionWhole;
    if (!check('diagnostics', image, tier)) await refuse(tag, 'damagedRecords');
    const cleared = list === 'recent' ? { recentFaults: zeros(7) } : { faultCounts: zeros(64) };
    const diagnostics = updateCrc(diagnosticsLayoutOf(tier).patch(image, cleared));
    noteChange(list, image, diagnostics);
    await writeSections(tag, header, { diagnostics });
  });

/** Brings both copies of the board's recipe up to the version in the app's recipe data. */
export async function writeNewRecipe() {
  const record = findRecipeByNumber(wholeRecipe(getState().nfc.readable)?.recipeNumber ?? 0);
  const recipe = convertBase64ToUint8Array(record?.recipe);
  if (!recipe) throw new NfcFlowError('write');
  await withSameBoard(async (tag, header) => {
    const { readable } = await readBoard(tag);
    const now = wholeRecipe(readable);
    const { recipeNumber, recipeVersion } = recipeMap(recipe);
    if (now?.recipeNumber !== recipeNumber || now.recipeVersion > recipeVersion) await refuse(tag, 'changedBoard');
    // The damaged copy goes first, so that one is whole at every moment.
    const images = isDamaged(readable, 'recipeBackup')
      ? { recipeBackup: recipe, recipe }
      : { recipe, recipeBackup: recipe };
    await writeSections(tag, header, images, { message: t('modals.message.updateInProgress') });
  });
}
