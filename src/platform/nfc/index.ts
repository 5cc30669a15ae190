import { Platform } from 'react-native';
import NfcManager, { NfcAdapter, NfcError, NfcTech } from 'react-native-nfc-manager';
import { type Nfc, NfcEnded } from './types';

const isIos = Platform.OS === 'ios';

const readerModeFlags =
  NfcAdapter.FLAG_READER_NFC_A |
  NfcAdapter.FLAG_READER_NFC_V |
  NfcAdapter.FLAG_READER_NFC_BARCODE |
  NfcAdapter.FLAG_READER_SKIP_NDEF_CHECK |
  NfcAdapter.FLAG_READER_NO_PLATFORM_SOUNDS;

/**
 * Milliseconds without a command after which Android asks whether the tag is still there. That may reset the chip, which
 * then forgets that it is unlocked and which sector was chosen, so it has to be longer than any pause within a session.
 */
const readerModeDelay = 2000;

/** Milliseconds after which a missing answer counts as silence. */
const silence = 20;

/** The library keeps the reader on for a second after a session, so that Android doesn't open the tag itself. */
let closing: Promise<unknown> = Promise.resolve();

/** Some phones never settle a wait that the app itself ends. */
let endWait: ((reason: NfcEnded) => void) | undefined;

/** What an iPhone's library says to a command when the sheet was closed before it. */
const isSheetGone = (error: unknown) =>
  isIos && error instanceof Error && /^(Not even registered|No session available)$/.test(error.message);

function explained(error: unknown) {
  // An iPhone's sheet that is closed while a command runs.
  if (error instanceof NfcError.SessionInvalidated || isSheetGone(error)) return new NfcEnded('cancelled');
  if (error instanceof NfcError.UserCancel) return new NfcEnded('cancelled');
  if (error instanceof NfcError.Timeout) return new NfcEnded('timedOut');
  return error;
}

async function send(frame: number[]) {
  try {
    return await (isIos ? NfcManager.sendMifareCommandIOS(frame) : NfcManager.transceive(frame));
  } catch (error) {
    throw explained(error);
  }
}

export const nfc: Nfc = {
  async isSupported() {
    for (const tech of [NfcTech.MifareIOS, NfcTech.NfcA, NfcTech.MifareUltralight]) {
      if (await NfcManager.isSupported(tech)) return true;
    }
    return false;
  },
  isEnabled: () => NfcManager.isEnabled(),
  openSettings: () => void NfcManager.goToNfcSetting(),

  async waitForTag(message) {
    let isEnded = false;
    const end = new Promise<never>((_, reject) => {
      endWait = (reason) => {
        isEnded = true;
        reject(reason);
      };
    });
    // The user may well cancel before the radio is ready. It must not start to look for a tag afterwards.
    const request = async () => {
      await closing;
      if (!isEnded) await NfcManager.start();
      if (isEnded) return;
      // The text is an iPhone's, the rest Android's.
      const options = { alertMessage: message, isReaderModeEnabled: true, readerModeFlags, readerModeDelay };
      const found = await NfcManager.requestTechnology(isIos ? NfcTech.MifareIOS : NfcTech.NfcA, options);
      // Android also ends the wait for a tag of another kind, or one that left before it was connected.
      if (!found) throw new Error('The tag could not be connected');
    };
    try {
      await Promise.race([end, request()]);
    } catch (error) {
      throw explained(error);
    } finally {
      endWait = undefined;
    }
  },
  async readTagId() {
    const tag = await NfcManager.getTag({ readNdef: false }).catch((error) => {
      throw explained(error);
    });
    if (!tag?.id) throw new Error('The tag has no identifier');
    return tag.id;
  },
  send,
  async sendUnanswered(frame) {
    const usual = isIos ? undefined : await NfcManager.getTimeout().catch(() => undefined);
    if (usual) await NfcManager.setTimeout(silence);
    try {
      return await send(frame);
    } catch (error) {
      if (error instanceof NfcEnded) throw error;
      return [];
    } finally {
      if (usual) await NfcManager.setTimeout(usual);
    }
  },
  setMessage(message) {
    if (isIos) void NfcManager.setAlertMessageIOS(message).catch(() => undefined);
  },
  close(problem) {
    endWait?.(new NfcEnded('cancelled'));
    closing = (
      isIos && problem ? NfcManager.invalidateSessionWithErrorIOS(problem) : NfcManager.cancelTechnologyRequest()
    ).catch(() => undefined);
  },
};
