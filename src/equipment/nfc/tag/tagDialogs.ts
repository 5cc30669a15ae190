import { navigate } from '../../../app/navigation/navigate';
import { NFCRoutes } from '../../../app/navigation/routes';
import { type NfcStatusModal, setStatusModal } from '../../../app/store/slices/nfcSlice';
import { dispatch } from '../../../app/store/storeAccess';
import { t } from '../../../app/texts/i18n';
import type { TextKey } from '../../../app/texts/textKeys';
import { deviceInfo } from '../../../platform/deviceInfo';
import { nfc } from '../../../platform/nfc';
import { cancelSession, type NfcFailure, type SessionNotice } from './tagSession';

export type NfcStatusModalKind =
  | Exclude<NfcFailure, 'busy' | 'cancelled' | 'timedOut'>
  | 'readyToScan'
  | 'deviceNotFound'
  | 'notSupported'
  | 'newBoard'
  | 'recipeUpdated'
  | 'selfTestSent'
  | 'success';

type Dialog = {
  type: NfcStatusModal['type'];
  title?: TextKey;
  message?: TextKey;
  primary: ButtonName;
  secondary?: ButtonName;
};

const buttons = {
  ok: { label: 'modals.buttonLabel.ok' },
  cancel: { label: 'modals.buttonLabel.cancel' },
  cancelSession: { label: 'modals.buttonLabel.cancel', action: cancelSession },
  retry: { label: 'modals.buttonLabel.retry', retries: true },
  searchAgain: { label: 'modals.buttonLabel.searchAgain', retries: true },
  troubleshoot: { label: 'modals.buttonLabel.troubleShoot', action: () => navigate(NFCRoutes.TroubleshootUI) },
  settings: { label: 'modals.buttonLabel.settings', action: nfc.openSettings },
  toMenu: { label: 'modals.buttonLabel.ok', action: () => navigate(NFCRoutes.NfcConnectMenu) },
} as const satisfies Record<string, { label: TextKey; action?: () => void; retries?: true }>;

type ButtonName = keyof typeof buttons;

/** Every dialog about a board's tag. Without a title of its own it says "Error". */
const dialogs: Record<NfcStatusModalKind, Dialog> = {
  readyToScan: { type: 'default', title: 'modals.title.readyToScan', primary: 'cancelSession' },
  read: { type: 'error', message: 'modals.message.nfcErrorRead', primary: 'retry', secondary: 'cancel' },
  write: { type: 'error', message: 'modals.message.nfcErrorWrite', primary: 'retry', secondary: 'cancel' },
  otherBoard: { type: 'error', message: 'modals.message.nfcErrorOtherBoard', primary: 'retry', secondary: 'cancel' },
  incompatibleBoard: {
    type: 'error',
    message: 'modals.message.compatibleReplacementBoard',
    primary: 'retry',
    secondary: 'cancel',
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
  recipeUpdated: { type: 'installerSetting', message: 'modals.message.successfullyUpdatedRecipe', primary: 'ok' },
  selfTestSent: { type: 'success', message: 'nfc.selfTest.successMessage', primary: 'ok' },
  success: { type: 'success', message: 'modals.title.success', primary: 'ok' },
};

const hide = () => dispatch(setStatusModal({ isVisible: false }));

/** Shows the dialog of that kind. Each of its buttons closes it first. */
export function renderStatusModal(kind: NfcStatusModalKind, { retry }: { retry?: () => void } = {}) {
  const {
    type,
    title = type === 'error' ? 'modals.title.error' : undefined,
    message,
    primary,
    secondary,
  } = dialogs[kind];
  const button = (name: ButtonName) => {
    const { label, action, retries }: { label: TextKey; action?: () => void; retries?: true } = buttons[name];
    const press = () => {
      hide();
      (retries ? retry : action)?.();
    };
    return { label: t(label), action: press };
  };
  dispatch(
    setStatusModal({
      isVisible: true,
      type,
      title: title && t(title),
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
  if (!notice) {
    dispatch(setStatusModal({ isVisible: false, isLow: false }));
    return;
  }
  renderStatusModal('readyToScan');
  dispatch(setStatusModal({ isLow: true, message: notice.message, ...(notice.canCancel ? {} : { actions: {} }) }));
}
