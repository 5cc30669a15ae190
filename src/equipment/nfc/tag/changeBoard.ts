import { findRecipeByNumber } from '@/core/data/recipes';
import { getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { type FaultList, isDamaged, wholeRecipe } from '../../board/boardData';
import { diagnosticsLayoutOf } from '../../board/maps/diagnostics';
import type { HeaderInfo } from '../../board/maps/header';
import { withSelfTestRequest, withSettings, withStagedSettings } from '../../board/settingsImage';
import { convertBase64ToUint8Array } from '../../bytes/codecs';
import { hasSoundLength, isSectionWhole } from './damage';
import { readBoard, readHeader, readSection, storeBoard } from './readBoard';
import { holds, updateCrc } from './tagFormat';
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

type Change = FaultList | 'settings';

/**
 * The last change that was begun: the section as it was before, and what each attempt has sent in its place. It counts
 * until a board is stored again, which every success does: so it is one that broke off.
 */
let begun: { after: object | null; what: Change; before: number[]; sent: number[][] } | undefined;

const brokenOff = (what: Change) =>
  begun?.after === getState().nfc.lastRead && begun.what === what ? begun : undefined;

const begin = (what: Change, before: number[], image: number[]) => {
  begun = { after: getState().nfc.lastRead, what, before, sent: [...(brokenOff(what)?.sent ?? []), image] };
};

/** Damage that the user hasn't been told of never gets a fresh CRC. The screens learn of it by a new read. */
async function refuseDamage(tag: TagSession, failure: 'damagedSettings' | 'damagedRecords'): Promise<never> {
  storeBoard(tag, await readBoard(tag));
  throw new NfcFlowError(failure);
}

/** The settings that a change is laid over. They are read again: they can be set at the furnace, too. */
async function settingsToChange(tag: TagSession, header: HeaderInfo) {
  const { readable, writeable, tier } = getState().nfc;
  if (isDamaged(readable, 'installerSettings')) {
    // Exactly what the summary has listed. It doesn't list a request for a self test.
    return withSettings(writeable?.installerSettings ?? [], tier, { componentTestActivation: 0 });
  }
  const image = await readSection(tag, header, 'installerSettings');
  if (!image) throw new NfcFlowError('write');
  const earlier = brokenOff('settings');
  if (!isSectionWhole('installerSettings', image, tier)) return earlier?.before ?? refuseDamage(tag, 'damagedSettings');
  // A change that broke off in its closing read is all on the board, while the screens still show the old values.
  // What the user has taken back since then must not stay.
  return earlier?.sent.some((sent) => holds(image, sent)) ? earlier.before : image;
}

const changeSettings = (change: (image: number[], tier: number) => number[], successMessage?: string) =>
  withSameBoard(async (tag, header) => {
    const image = await settingsToChange(tag, header);
    const installerSettings = updateCrc(change(image, header.compatibility));
    begin('settings', image, installerSettings);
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
    if (!check('diagnostics', image, tier)) await refuseDamage(tag, 'damagedRecords');
    const cleared = list === 'recent' ? { recentFaults: zeros(7) } : { faultCounts: zeros(64) };
    const diagnostics = updateCrc(diagnosticsLayoutOf(tier).patch(image, cleared));
    begin(list, image, diagnostics);
    await writeSections(tag, header, { diagnostics });
  });

/** Brings both copies of the board's recipe up to the version in the app's recipe data. */
export async function writeNewRecipe() {
  const { readable } = getState().nfc;
  const recipe = convertBase64ToUint8Array(findRecipeByNumber(wholeRecipe(readable)?.recipeNumber ?? 0)?.recipe);
  if (!recipe) throw new NfcFlowError('write');
  // The damaged copy goes first, so that one is whole at every moment.
  const images = isDamaged(readable, 'recipeBackup')
    ? { recipeBackup: recipe, recipe }
    : { recipe, recipeBackup: recipe };
  const message = t('modals.message.updateInProgress');
  await withSameBoard((tag, header) => writeSections(tag, header, images, { message }));
}
