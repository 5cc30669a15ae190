import { dispatch } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { nfc } from '@/platform/nfc';
import { NfcEnded } from '@/platform/nfc/types';
import { setNfcIsConnectDisabled } from '../../board/nfcSlice';
import type { Bytes } from '../../bytes/codecs';
import { fastRead, isPoweredOff, isRefusal, powerPages, sectorSelect, unlock, writePage } from './tagFormat';
import { tagPassword } from './tagPassword';

/** Why a flow with a board's tag ended early. `tagDialogs` has the words for it. */
export type NfcFailure =
  | 'authentication'
  | 'changedBoard'
  | 'corruptHeaderInfo'
  | 'damagedRecords'
  | 'damagedSettings'
  | 'deluxeTierUnsupportedAndroid'
  | 'incompatibleBoard'
  | 'notEnabled'
  | 'oldBoard'
  | 'otherBoard'
  | 'poweredOn'
  | 'read'
  | 'write'
  // These three have no dialog of their own.
  | 'busy'
  | 'cancelled'
  | 'timedOut';

export class NfcFlowError extends Error {
  error: NfcFailure;

  constructor(error: NfcFailure) {
    super(error);
    this.error = error;
  }
}

/** An open session with one board: unlocked, and known to be without power. */
export type TagSession = {
  tagId: string;
  /** Always sends the select when `isForced`, otherwise only for another sector than the last one. True when it did. */
  selectSector: (sector: number, isForced?: boolean) => Promise<boolean>;
  /** Both pages included, in the selected sector. */
  readPages: (first: number, last: number) => Promise<number[]>;
  writePage: (page: number, data: Bytes) => Promise<void>;
  /**
   * Stands before the first write. From here on the user can't cancel, because that would tear a section. Once a page
   * has been sent, whatever ends the session early counts as a failed write.
   */
  beginWriting: (message?: string) => void;
};

/** What the user is told while a session runs. */
export type SessionNotice = { message: string; canCancel: boolean };
type NoticeListener = (notice: SessionNotice | undefined) => void;

let tell: NoticeListener = () => undefined;

/** Sets who shows the notices. Without a notice, no session runs. */
export const onSessionNotice = (listener: NoticeListener) => {
  tell = listener;
};

let running: { isWriting: boolean; hasWritten: boolean; isCancelled: boolean } | undefined;

/** The user's own cancel. It ends the wait for a tag or the reading, never a write. */
export function cancelSession() {
  if (!running || running.isWriting) return;
  running.isCancelled = true;
  nfc.close();
}

async function command(frame: number[]) {
  const answer = await nfc.send(frame);
  if (isRefusal(answer)) throw new Error('The tag refused a command');
  return answer;
}

/** What fails within without a kind of its own gets this one. */
export async function failingAs<T>(failure: NfcFailure, step: () => Promise<T>) {
  try {
    return await step();
  } catch (error) {
    throw error instanceof NfcEnded || error instanceof NfcFlowError ? error : new NfcFlowError(failure);
  }
}

const _authenticate = () =>
  failingAs('authentication', async () => {
    const tagId = await nfc.readTagId();
    const password = tagPassword(buildConfiguration.SALT ?? '', tagId);
    if (password) await command(unlock(password));
    return tagId;
  });

const _powerCheck = () =>
  failingAs('poweredOn', async () => {
    const answer = await command(fastRead(powerPages.first, powerPages.last));
    if (!isPoweredOff(answer)) throw new Error('The board has power');
  });

function failureOf(error: unknown, { hasWritten, isCancelled }: NonNullable<typeof running>): NfcFailure {
  if (hasWritten) return 'write';
  if (isCancelled) return 'cancelled';
  if (error instanceof NfcEnded) return error.reason;
  return error instanceof NfcFlowError ? error.error : 'read';
}

/**
 * Opens a session with the board that the phone is held to, does the work, and closes the session in any case. There is
 * one session at a time. Rejects with `NfcFlowError`.
 */
export async function withTag<T>(
  message: string,
  work: (tag: TagSession) => Promise<T>,
  successMessage = t('modals.title.success'),
): Promise<T> {
  if (running) throw new NfcFlowError('busy');
  const session = { isWriting: false, hasWritten: false, isCancelled: false };
  running = session;
  let problem: string | undefined;
  try {
    if (!(await nfc.isEnabled())) throw new NfcFlowError('notEnabled');
    dispatch(setNfcIsConnectDisabled(true));
    tell({ message, canCancel: true });
    await nfc.waitForTag(message);
    const tagId = await _authenticate();
    await _powerCheck();
    dispatch(setNfcIsConnectDisabled(false));

    let selected: number | undefined;
    return await work({
      tagId,
      async selectSector(sector, isForced = false) {
        if (sector === selected && !isForced) return false;
        selected = undefined;
        await command(sectorSelect.announce);
        // The chip changes the sector in silence.
        const answer = await nfc.sendUnanswered(sectorSelect.choose(sector));
        if (isRefusal(answer)) throw new Error('The tag refused the sector');
        selected = sector;
        return true;
      },
      readPages: async (first, last) => {
        const answer = await command(fastRead(first, last));
        if (answer.length !== (last - first + 1) * 4) throw new Error('The tag sent too little');
        return answer;
      },
      writePage: async (page, data) => {
        session.hasWritten = true;
        await command(writePage(page, data));
      },
      beginWriting(writeMessage = message) {
        if (session.isCancelled) throw new NfcFlowError('cancelled');
        session.isWriting = true;
        tell({ message: writeMessage, canCancel: false });
        nfc.setMessage(writeMessage);
      },
    });
  } catch (error) {
    problem = t('modals.title.error');
    throw new NfcFlowError(failureOf(error, session));
  } finally {
    if (!problem) nfc.setMessage(successMessage);
    nfc.close(problem);
    running = undefined;
    dispatch(setNfcIsConnectDisabled(false));
    tell(undefined);
  }
}
