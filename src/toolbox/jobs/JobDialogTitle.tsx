/*
 * Lays out a title and a close icon at opposite ends of one row, and leaves the closing to
 * `onClose`.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { IconButton } from '@/ui/buttons/IconButton';
import { ModalTitle } from '@/ui/dialogs/Modal';
import { theme } from '@/ui/theme/theme';

/** The title of a dialog about jobs, with the icon that closes it. */
export const JobDialogTitle = ({ title, onClose }: { title: string; onClose: () => void }) => (
  <View style={styles.row}>
    <ModalTitle size="h3" face="bold">
      {title}
    </ModalTitle>
    <IconButton
      icon="Close"
      label={t('modals.buttonLabel.close')}
      color={theme.colors.white}
      onPress={onClose}
      style={styles.close}
    />
  </View>
);

/**
 * The negative margin takes 10 points off each side of the button's space, so it adds less to the
 * row's height.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },

  close: { margin: -10 },
});
