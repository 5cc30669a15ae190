import { findRecipeByNumber } from '@/core/data/recipes';
import { getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { settingTable } from '../../board/factoryDefaults';
import { NFCTierLevel } from '../../board/maps/boardTables';
import { deluxeDiagnosticsLayout, entryDiagnosticsLayout, midDiagnosticsLayout } from '../../board/maps/diagnostics';
import type { HeaderInfo } from '../../board/maps/header';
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
export const writeClearFaults = (kind: 'recent' | 'counts') =>
  changeSection('diagnostics', (image, tier) =>
    diagnosticsLayout(tier).patch(image, kind === 'recent' ? { recentFaults: zeros(7) } : { faultCounts: zeros(64) }),
  );

/** The board runs its self test when it is next powered up and finds this. */
const selfTestRequest = 0xa5;

export const writeComponentSelfTest = () =>
  changeSection(
    'installerSettings',
    (image, tier) => withSettings(image, tier, { componentTestActivation: selfTestRequest }),
    t('nfc.selfTest.successMessage'),
  );

/** Settings by id, each at its byte. Ids that the tier doesn't have change nothing. */
function withSettings(image: number[], tier: number, values: Record<string, unknown>) {
  const copy = [...image];
  for (const [id, value] of Object.entries(values)) {
    const setting = settingTable(tier)[id];
    if (!setting) continue;
    const byte = Number(value || 0);
    if (!Number.isInteger(byte) || byte < 0 || byte > 255) throw new RangeError(`${id} can't be ${value}`);
    copy[setting.index] = byte;
  }
  return copy;
}

/** A settings section with what the user has staged. */
export function withStagedSettings(image: number[], tier: number) {
  const staged = Object.values(getState().nfc.stagedData);
  return withSettings(image, tier, Object.fromEntries(staged.map(({ id, value }) => [id, value])));
}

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
