import { findRecipeByNumber } from '@/core/data/recipes';
import { getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import type { FaultList } from '../../board/boardData';
import { NFCTierLevel } from '../../board/maps/boardTables';
import { deluxeDiagnosticsLayout, entryDiagnosticsLayout, midDiagnosticsLayout } from '../../board/maps/diagnostics';
import type { HeaderInfo } from '../../board/maps/header';
import { withSelfTestRequest, withStagedSettings } from '../../board/settingsImage';
import { convertBase64ToUint8Array } from '../../bytes/codecs';
import { readHeader, readSection } from './readBoard';
import { updateCrc } from './tagFormat';
import { failingAs, NfcFlowError, type TagSession, withTag } from './tagSession';
import { writeSections } from './writeSection';

/** A session with the board that was read last, and with no other. */
async function withSameBoard(
  work: (tag: TagSession, header: HeaderInfo) => Promise<void>,
  message = t('modals.message.readyToScan'),
  successMessage?: string,
) {
  const { lastRead } = getState().nfc;
  if (!lastRead) throw new NfcFlowError('write');
  await withTag(
    message,
    async (tag) => {
      if (tag.tagId !== lastRead.tagId) throw new NfcFlowError('otherBoard');
      await failingAs('write', async () => work(tag, await readHeader(tag)));
    },
    successMessage,
  );
}

/**
 * Changes one section. It is read again first: since the last read the furnace may have run, and its counters and
 * newest faults must not be turned back.
 */
const changeSection = (
  name: 'diagnostics' | 'installerSettings',
  change: (image: number[], tier: number) => number[],
  successMessage?: string,
) =>
  withSameBoard(
    async (tag, header) => {
      const image = (await readSection(tag, header, name)) ?? [];
      await writeSections(tag, header, { [name]: updateCrc(change(image, header.compatibility)) });
    },
    undefined,
    successMessage,
  );

function diagnosticsLayout(tier: number) {
  if (tier === NFCTierLevel.mid) return midDiagnosticsLayout;
  if (tier === NFCTierLevel.deluxe) return deluxeDiagnosticsLayout;
  return entryDiagnosticsLayout;
}

const zeros = (length: number) => Array<number>(length).fill(0);

/** Clears the recent faults or the counts of all faults. */
export const writeClearFaults = (kind: FaultList) =>
  changeSection('diagnostics', (image, tier) =>
    diagnosticsLayout(tier).patch(image, kind === 'recent' ? { recentFaults: zeros(7) } : { faultCounts: zeros(64) }),
  );

export const writeComponentSelfTest = () =>
  changeSection('installerSettings', withSelfTestRequest, t('nfc.selfTest.successMessage'));

export const writeInstallerSettings = () => changeSection('installerSettings', withStagedSettings);

/** Brings the board's recipe up to the version in the app's recipe data. */
export async function writeNewRecipe() {
  const recipeNumber = getState().nfc.readable?.recipe?.recipeNumber ?? 0;
  const recipe = convertBase64ToUint8Array(findRecipeByNumber(recipeNumber)?.recipe);
  if (!recipe) throw new NfcFlowError('write');
  await withSameBoard((tag, header) =>
    writeSections(tag, header, { recipe, recipeBackup: recipe }, t('modals.message.updateInProgress')),
  );
}
