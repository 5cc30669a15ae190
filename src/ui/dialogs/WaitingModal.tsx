import { StyleSheet } from 'react-native';
import { kitText } from '../kitTexts';
import { Text } from '../Text';
import { theme } from '../theme/theme';
import { LoadingSpinner } from './LoadingSpinner';
import { StatusModal } from './StatusModal';

type WaitingModalProps = {
  isVisible: boolean;
  /** What the app waits for. */
  message: string;
  /** For those who wait no longer. Without it there is no button: whoever shows it also hides it, whatever happens. */
  onClose?: () => void;
};

export const WaitingModal = ({ isVisible, message, onClose }: WaitingModalProps) => (
  <StatusModal
    isVisible={isVisible}
    actions={onClose && { tertiary: { label: kitText('modals.buttonLabel.close'), action: onClose } }}
    onBack={onClose}
  >
    <LoadingSpinner noModal size={100} color={theme.colors.primary} customStyle={styles.spinner} />
    <Text size="h4" face="medium" align="center" style={styles.message}>
      {message}
    </Text>
  </StatusModal>
);

const styles = StyleSheet.create({
  spinner: { marginTop: 8 },
  message: { marginTop: 24 },
});
