import { kitText } from '../kitTexts';
import { Text } from '../Text';
import { theme } from '../theme/theme';
import { ModalType, StatusModal } from './StatusModal';

type Props = { isVisible: boolean; isDisconnect?: boolean; onClickYes: () => void; onClickNo: () => void };

/** Asks before a flow is left or a thermostat is disconnected. */
export const CancelModal = ({ isVisible, isDisconnect = false, onClickYes, onClickNo }: Props) => (
  <StatusModal
    isVisible={isVisible}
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
    <Text style={{ ...theme.typography.h5, color: theme.colors.secondaryDark, textAlign: 'center' }}>
      {kitText(isDisconnect ? 'thermostat.cancelModal.titleDisconnect' : 'thermostat.cancelModal.title')}
      {isDisconnect && (
        <>
          <Text style={theme.fonts.bold}>{` \n\n${kitText('thermostat.cancelModal.note')} `}</Text>
          {kitText('thermostat.cancelModal.returnHome')}
        </>
      )}
    </Text>
  </StatusModal>
);
