import { StyleSheet } from 'react-native';
import { Text } from '../Text';
import { theme } from '../theme/theme';
import { LoadingSpinner } from './LoadingSpinner';
import { StatusModal } from './StatusModal';

type WaitingModalProps = {
  isVisible: boolean;
  /** What the app waits for. */
  message: string;
};

/** It has no button: whoever shows it also hides it, whatever happens. */
export const WaitingModal = ({ isVisible, message }: WaitingModalProps) => (
  <StatusModal isVisible={isVisible}>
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
