/*
 * Shows the notes of a part in a dialog that scrolls when they are long. It is visible for as long
 * as it is mounted, so the parent has to remove it in onClose, which both the close button and
 * dismissing the dialog call.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { t } from '@/core/texts/i18n';
import { IconButton } from '@/ui/buttons/IconButton';
import { Modal } from '@/ui/dialogs/Modal';
import { Text } from '@/ui/Text';

export const NotesDialog = ({ notes, onClose }: { notes: string; onClose: () => void }) => (
  <Modal isVisible info onDismiss={onClose}>
    <Text size="h3" face="bold">
      {t('parts.partItem.notes')}
    </Text>
    <ScrollView>
      <Text size="h4" leading="paragraph">
        {notes}
      </Text>
    </ScrollView>
    <IconButton icon="close" size={28} label={t('modals.buttonLabel.close')} onPress={onClose} style={styles.close} />
  </Modal>
);

const styles = StyleSheet.create({ close: { position: 'absolute', top: -10, right: -10 } });
