/*
 * Fills a `StatusModal` with one of two sets of texts and keeps no state, so the caller has to
 * hide it after either answer. `isDisconnect` switches question and main button together and adds
 * a bold note with a further sentence; the second button stays the same.
 */
import { kitText } from '../kitTexts';
import { Text } from '../Text';
import { ModalType, StatusModal } from './StatusModal';

type CancelModalProps = {
  isVisible: boolean;
  /** Asks about the connection to the thermostat instead of the open flow. */
  isDisconnect?: boolean;
  /**
   * Runs from the primary button, the one that goes through with leaving or disconnecting.
   */
  onClickYes: () => void;
  /**
   * Runs from the secondary button, whose label is the same in both cases.
   */
  onClickNo: () => void;
};

/** Asks whether to leave a flow. */
export const CancelModal = ({ isVisible, isDisconnect = false, onClickYes, onClickNo }: CancelModalProps) => (
  <StatusModal
    isVisible={isVisible}
    waits
    modalType={ModalType.error}
    isSmallLabelStyle={isDisconnect}
    actions={{
      primary: {
        label: kitText(isDisconnect ? 'thermostat.cancelModal.disconnectMsg' : 'thermostat.cancelModal.continueMsg'),
        action: onClickYes,
      },
      secondary: { label: kitText('thermostat.cancelModal.cancelMsg'), action: onClickNo },
    }}
  >
    <Text size="h5" color="secondaryDark" align="center">
      {kitText(isDisconnect ? 'thermostat.cancelModal.titleDisconnect' : 'thermostat.cancelModal.title')}
      {isDisconnect && (
        <>
          <Text face="bold">{` \n\n${kitText('thermostat.cancelModal.note')} `}</Text>
          {kitText('thermostat.cancelModal.returnHome')}
        </>
      )}
    </Text>
  </StatusModal>
);
