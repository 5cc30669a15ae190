import { type KitTextKey, kitText } from '../kitTexts';
import { ModalType, StatusModal } from './StatusModal';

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

const messages: Record<ErrorType, KitTextKey> = {
  read: 'thermostat.readErrorMsg',
  write: 'thermostat.writeErrorMsg',
  disconnect: 'thermostat.disconnectErrorMsg',
  email: 'thermostat.emailErrorMsg',
  addDealer: 'thermostat.addDealerErrorMsg',
  identify: 'thermostat.identifyErrorMsg',
  keepAlive: 'thermostat.keepAliveErrorMsg',
  validateMail: 'thermostat.dealerSelection.verifyMailError',
};

type Props = { isVisible: boolean; errorType: ErrorType; primaryButtonLabel?: string; primaryAction: () => void };

/** Reports a failed thermostat operation. */
export function ErrorModal({ isVisible, errorType, primaryButtonLabel, primaryAction }: Props) {
  const isDisconnect = errorType === ErrorType.disconnect;
  const label = kitText(isDisconnect ? 'thermostat.connectionError.tryAgain' : 'modals.buttonLabel.close');
  return (
    <StatusModal
      isVisible={isVisible}
      modalType={ModalType.error}
      title={kitText(isDisconnect ? 'modals.title.disconnectUnsuccessful' : 'modals.title.error')}
      message={messages[errorType] && kitText(messages[errorType])}
      actions={{ primary: { label: primaryButtonLabel || label, action: primaryAction } }}
    />
  );
}
