/*
 * Translates a kind of error into the texts of a `StatusModal`. The kind is looked up in
 * `messages` for the explanation, and `disconnect` alone also changes the title and the main
 * button's usual label. What the buttons do comes entirely from the caller.
 */
import { StyleSheet } from 'react-native';
import { type KitTextKey, kitText } from '../kitTexts';
import { theme } from '../theme/theme';
import { ModalType, StatusModal, type StatusModalActions } from './StatusModal';

export const ErrorType = {
  read: 'read',
  write: 'write',
  disconnect: 'disconnect',
  email: 'email',
  addDealer: 'addDealer',
  identify: 'identify',
  keepAlive: 'keepAlive',
  validateMail: 'validateMail',
} as const;
export type ErrorType = (typeof ErrorType)[keyof typeof ErrorType];

/**
 * Keyed by plain strings, so that any `errorType` can be looked up. The compiler therefore doesn't
 * notice when a new `ErrorType` has no entry here; such a kind shows no message.
 */
const messages: Record<string, KitTextKey> = {
  read: 'thermostat.readErrorMsg',
  write: 'thermostat.writeErrorMsg',
  disconnect: 'thermostat.disconnectErrorMsg',
  email: 'thermostat.emailErrorMsg',
  addDealer: 'thermostat.addDealerErrorMsg',
  identify: 'thermostat.identifyErrorMsg',
  keepAlive: 'thermostat.keepAliveErrorMsg',
  validateMail: 'thermostat.dealerSelection.verifyMailError',
};

type ErrorModalProps = {
  isVisible: boolean;
  /** Any other kind shows the title alone. */
  errorType?: ErrorType | (string & {});
  /**
   * Replaces the usual label, but an empty string counts as left out.
   */
  primaryButtonLabel?: string;
  /** Is expected to hide the dialog. */
  primaryAction: () => void;
  /** A way out, where the main button tries again. */
  secondary?: StatusModalActions['secondary'];
};

/** Says which thermostat operation failed. */
export function ErrorModal({
  isVisible,
  errorType = '',
  primaryButtonLabel,
  primaryAction,
  secondary,
}: ErrorModalProps) {
  const isDisconnect = errorType === ErrorType.disconnect;
  // Undefined for a kind without an entry, whatever the declared type says, hence the check before
  // `kitText`. With `read` the dialog gets the general title, the read message and "close"; with
  // an empty kind it gets no message.
  const message = messages[errorType];
  const label = isDisconnect ? 'thermostat.connectionError.tryAgain' : 'modals.buttonLabel.close';
  return (
    <StatusModal
      isVisible={isVisible}
      waits
      modalType={ModalType.error}
      title={kitText(isDisconnect ? 'modals.title.disconnectUnsuccessful' : 'modals.title.error')}
      modalTitleStyle={styles.title}
      message={message && kitText(message)}
      modalDescriptionStyle={styles.message}
      actions={{ primary: { label: primaryButtonLabel || kitText(label), action: primaryAction }, secondary }}
    />
  );
}

const { typography } = theme;

const styles = StyleSheet.create({
  title: typography.h4,
  message: typography.p,
});
