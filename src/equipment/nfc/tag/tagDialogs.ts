/*
 * Turns the outcome of a tag session or a flow into a modal in the store. One table gives each
 * kind of dialog its type, texts and button names, and a second one gives each button name its
 * label and what a press does. renderStatusModal joins the two by name, translates the texts and
 * dispatches the result. renderSessionNotice takes the same path while a session runs, but only on
 * Android, and then adjusts the dialog with a second dispatch.
 */
import { navigate } from '@/core/navigation/navigate';
import { NFCRoutes } from '@/core/navigation/routes';
import { dispatch } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import type { TextKey } from '@/core/texts/textKeys';
import { deviceInfo } from '@/platform/deviceInfo';
import { nfc } from '@/platform/nfc';
import { type NfcStatusModal, setStatusModal } from '../../board/nfcSlice';
import { hideStatusModal } from '../../board/statusModal';
import { cancelSession, type NfcFailure, type SessionNotice } from './tagSession';

/**
 * The three failures taken out here have no dialog of their own, so a caller has to deal with them
 * before it calls renderStatusModal. Since the table of dialogs is a Record over this union, a
 * failure added to NfcFailure stops the build until it gets an entry there or is excluded here.
 */
export type NfcStatusModalKind =
  | Exclude<NfcFailure, 'busy' | 'cancelled' | 'timedOut'>
  | 'readyToScan'
  | 'confirmCompatibleBoard'
  | 'damagedOldBoard'
  | 'damagedRecipe'
  | 'deviceNotFound'
  | 'incompatibleRecipe'
  | 'moduleRefresh'
  | 'moduleUnconfirmed'
  | 'moduleWrite'
  | 'newRecipe'
  | 'notSupported'
  | 'newBoard'
  | 'recipeCancelled'
  | 'recipeUpdated'
  | 'selfTestSent'
  | 'success';

/**
 * An action is fixed in the table, while goesOn hands the press to the callback of the caller. A
 * button with both would run the callback alone.
 */
type Button = { label: TextKey; action?: () => void; goesOn?: true };

type Dialog = {
  type: NfcStatusModal['type'];
  /** Errors are titled "Error" where nothing else is said. */
  title?: TextKey | null;
  /**
   * Without a message the modal gets an empty string, as readyToScan does until
   * renderSessionNotice fills in the text of the session.
   */
  message?: TextKey;
  primary: ButtonName;
  secondary?: ButtonName;
};

/** Those that go on do what the caller of the dialog wants. */
const buttons = {
  ok: { label: 'modals.buttonLabel.ok' },
  confirm: { label: 'modals.buttonLabel.ok', goesOn: true },
  cancel: { label: 'modals.buttonLabel.cancel' },
  cancelSession: { label: 'modals.buttonLabel.cancel', action: cancelSession },
  retry: { label: 'modals.buttonLabel.retry', goesOn: true },
  searchAgain: { label: 'modals.buttonLabel.searchAgain', goesOn: true },
  troubleshoot: { label: 'modals.buttonLabel.troubleShoot', action: () => navigate(NFCRoutes.TroubleshootUI) },
  settings: { label: 'modals.buttonLabel.settings', action: nfc.openSettings },
  updateNow: { label: 'modals.buttonLabel.updateNow', goesOn: true },
  updateLater: { label: 'modals.buttonLabel.updateLater' },
  toSettings: { label: 'modals.buttonLabel.ok', action: () => navigate(NFCRoutes.InstallerSetup) },
  toMenu: { label: 'modals.buttonLabel.ok', action: () => navigate(NFCRoutes.NfcConnectMenu) },
} as const satisfies Record<string, Button>;

/**
 * The table is checked with satisfies and not annotated, so its keys stay literal and a dialog
 * that names an unknown button doesn't compile.
 */
type ButtonName = keyof typeof buttons;

/** Every dialog about a board's tag. */
const dialogs: Record<NfcStatusModalKind, Dialog> = {
  readyToScan: { type: 'default', title: 'modals.title.readyToScan', primary: 'cancelSession' },
  read: { type: 'error', message: 'modals.message.nfcErrorRead', primary: 'retry', secondary: 'cancel' },
  write: { type: 'error', message: 'modals.message.nfcErrorWrite', primary: 'retry', secondary: 'cancel' },
  otherBoard: { type: 'error', message: 'modals.message.nfcErrorOtherBoard', primary: 'retry', secondary: 'cancel' },
  changedBoard: { type: 'error', message: 'modals.message.nfcErrorChangedBoard', primary: 'toSettings' },
  oldBoard: { type: 'error', message: 'modals.message.nfcErrorOldBoard', primary: 'retry', secondary: 'cancel' },
  damagedSettings: { type: 'error', message: 'nfc.damage.settings', primary: 'ok' },
  damagedRecords: { type: 'error', message: 'nfc.damage.records', primary: 'ok' },
  damagedOldBoard: { type: 'error', title: null, message: 'nfc.damage.oldBoard', primary: 'ok' },
  damagedRecipe: { type: 'default', message: 'nfc.damage.recipe', primary: 'updateNow', secondary: 'updateLater' },
  incompatibleBoard: {
    type: 'error',
    message: 'modals.message.compatibleReplacementBoard',
    primary: 'retry',
    secondary: 'cancel',
  },
  incompatibleRecipe: { type: 'error', title: null, message: 'modals.message.incompatibleRecipe', primary: 'ok' },
  confirmCompatibleBoard: {
    type: 'installerSetting',
    message: 'modals.message.compatibleReplacementBoard',
    primary: 'confirm',
    secondary: 'cancel',
  },
  newRecipe: {
    type: 'default',
    message: 'modals.message.newRecipeAvailable',
    primary: 'updateNow',
    secondary: 'updateLater',
  },
  deviceNotFound: {
    type: 'help',
    title: 'modals.title.nfcErrorDeviceNotFound',
    message: 'modals.message.nfcErrorDeviceNotFound',
    primary: 'searchAgain',
    secondary: 'troubleshoot',
  },
  authentication: { type: 'error', message: 'modals.message.nfcErrorAuthentication', primary: 'ok' },
  poweredOn: { type: 'error', message: 'modals.message.nfcErrorPoweredOn', primary: 'ok' },
  corruptHeaderInfo: { type: 'error', message: 'modals.message.nfcErrorCorruptHeaderInfo', primary: 'ok' },
  deluxeTierUnsupportedAndroid: {
    type: 'error',
    title: 'modals.title.deluxeTierUnsupportedAndroid',
    message: 'modals.message.deluxeTierUnsupportedAndroid',
    primary: 'ok',
  },
  notSupported: {
    type: 'default',
    title: 'modals.title.incompatibleDevice',
    message: 'modals.message.incompatibleDevice',
    primary: 'ok',
  },
  notEnabled: {
    type: 'installerSetting',
    title: 'modals.title.notEnabled',
    message: 'modals.message.notEnabled',
    primary: 'settings',
    secondary: 'cancel',
  },
  newBoard: {
    type: 'installerSetting',
    title: 'modals.title.newControlBoardDetected',
    message: 'modals.message.newControlBoardDetected',
    primary: 'toMenu',
  },
  moduleWrite: { type: 'error', message: 'thermostat.writeErrorMsg', primary: 'ok' },
  moduleUnconfirmed: { type: 'error', message: 'nfc.unconfirmed', primary: 'ok' },
  moduleRefresh: {
    type: 'error',
    title: 'modals.title.refreshError',
    message: 'modals.message.refreshError',
    primary: 'ok',
  },
  recipeCancelled: { type: 'installerSetting', message: 'bluetooth.firmware.updateCancelled', primary: 'ok' },
  recipeUpdated: { type: 'installerSetting', message: 'modals.message.successfullyUpdatedRecipe', primary: 'ok' },
  selfTestSent: { type: 'success', message: 'nfc.selfTest.successMessage', primary: 'ok' },
  success: { type: 'success', message: 'modals.title.success', primary: 'ok' },
};

/** Shows the dialog of that kind. Each of its buttons closes it first, and some then go on with what is given here. */
export function renderStatusModal(kind: NfcStatusModalKind, goOn?: () => void) {
  // The default title holds only for undefined, so null is a way to ask for none. For example,
  // read is an error without a title and gets 'modals.title.error', damagedOldBoard has null and
  // stays without one, and selfTestSent is no error and has none either.
  const {
    type,
    title = type === 'error' ? 'modals.title.error' : undefined,
    message,
    primary,
    secondary,
  } = dialogs[kind];
  const button = (name: ButtonName) => {
    // The annotation widens the literal types of the table, in which some buttons lack action or
    // goesOn and couldn't be destructured.
    const { label, action, goesOn }: Button = buttons[name];
    const press = () => {
      // Has to come before the action: a callback may open the next dialog, which a later hide
      // would close again.
      hideStatusModal();
      // Either side may be undefined, and then the press does no more than close. That is so for
      // ok and cancel, and for retry when the caller gave no callback.
      (goesOn ? goOn : action)?.();
    };
    return { label: t(label), action: press };
  };
  dispatch(
    setStatusModal({
      isVisible: true,
      type,
      title: title ? t(title) : undefined,
      message: message ? t(message) : '',
      actions: { primary: button(primary), secondary: secondary && button(secondary) },
    }),
  );
}

/**
 * What the user has to do during a session. An iPhone says it in a sheet of its own. The dialog has no button while the
 * board is being written: a cancel would tear a section.
 */
export function renderSessionNotice(notice: SessionNotice | undefined) {
  if (deviceInfo.systemName !== 'Android') return;
  // No notice means that there is nothing left to tell. isLow is put back here because
  // renderStatusModal doesn't set it, and the next dialog would otherwise keep the low position.
  if (!notice) {
    dispatch(setStatusModal({ isVisible: false, isLow: false }));
    return;
  }
  renderStatusModal('readyToScan');
  // Builds on the dialog dispatched just before. With canCancel the actions are left out of this
  // update, so that the Cancel button stays; otherwise an empty object takes its place.
  dispatch(setStatusModal({ isLow: true, message: notice.message, ...(notice.canCancel ? {} : { actions: {} }) }));
}
