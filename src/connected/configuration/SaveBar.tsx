import { ScrollView, StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { theme } from '@/ui/theme/theme';
import { Notice } from './ConfigurationNotices';
import type { Rights } from './mayEdit';

type Props = {
  /** What is on its way, in words. It can't be called back. */
  sent: string | undefined;
  /** They can change while something is staged. */
  rights: Rights;
  /** Reminds the technician to tell the homeowner. */
  hasReminder?: boolean;
  onSave: () => void;
  onCancel: () => void;
};

/** For the `actions` of a page, while changes are staged or on their way. */
export function SaveBar({ sent, rights, hasReminder, onSave, onCancel }: Props) {
  const isSaving = sent !== undefined;
  return (
    <View style={styles.bar}>
      <Button
        label={t(isSaving ? 'configuration.savingChanges' : 'configuration.saveChanges')}
        fullWidth
        loading={isSaving}
        disabled={isSaving || rights.isDisconnected || !rights.editConfig || rights.viewOnly}
        onPress={onSave}
      />
      {!isSaving && (
        <Button
          label={t('configuration.cancel')}
          type={ButtonType.text}
          size={SizeProps.small}
          fontSize={14}
          onPress={onCancel}
        />
      )}
      {isSaving && (
        <ScrollView style={styles.sent}>
          <Notice
            icon="Information"
            text={`${t('modals.message.stillSaving')}\n${sent}`}
            color={theme.colors.primary}
          />
        </ScrollView>
      )}
      {hasReminder && !isSaving && <Notice text={t('configuration.warningMsg')} color={theme.colors.primary} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flex: 1, gap: 8 },
  /** A long list of changes leaves room for the page. */
  sent: { maxHeight: 160 },
});
