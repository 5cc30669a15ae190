import { getState } from '@/core/store/storeAccess';
import { deviceInfo } from '@/platform/deviceInfo';
import { nfc } from '@/platform/nfc';
import { NFCTierLevel } from '../../board/maps/boardTables';
import { renderSessionNotice, renderStatusModal } from './tagDialogs';
import { type NfcFailure, NfcFlowError, onSessionNotice } from './tagSession';

onSessionNotice(renderSessionNotice);

export async function isNfcSupported() {
  const isSupported = await nfc.isSupported();
  if (!isSupported) renderStatusModal('notSupported');
  return isSupported;
}

/** The dialog for a failure. After the user's own cancel there is none. */
function dialogOf(failure: NfcFailure, tier: number) {
  if (failure === 'cancelled' || failure === 'busy') return undefined;
  if (failure !== 'timedOut') return failure;
  // A powered board of these tiers doesn't answer at all.
  return tier === NFCTierLevel.entry || tier === NFCTierLevel.deluxe ? 'poweredOn' : undefined;
}

type TagTask<T> = {
  /** What follows a success, the one after a Retry included: opening a screen, a notice of its own. */
  onDone?: (result: T) => void;
  /** The dialog after a success. "none" when `onDone` shows something itself. */
  notice?: 'success' | 'recipeUpdated' | 'selfTestSent' | 'none';
};

/**
 * Runs a flow with a board's tag for a screen, such as `runTagTask(writeInstallerSettings, { onDone: showSuccess })`.
 * A failure shows its dialog, whose Retry runs the same again. Settles when the flow has ended, and never rejects.
 */
export async function runTagTask<T>(flow: () => Promise<T>, task: TagTask<T> = {}): Promise<void> {
  const { onDone, notice = 'success' } = task;
  const { tier } = getState().nfc;
  let result: T;
  try {
    result = await flow();
  } catch (error) {
    const dialog = dialogOf(error instanceof NfcFlowError ? error.error : 'read', tier);
    if (dialog) renderStatusModal(dialog, () => void runTagTask(flow, task));
    return;
  }
  // An iPhone has told of the success in its own sheet.
  const isTold = deviceInfo.systemName !== 'Android' && notice !== 'recipeUpdated';
  if (notice !== 'none' && !isTold) renderStatusModal(notice);
  onDone?.(result);
}
