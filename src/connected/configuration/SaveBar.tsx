import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { theme } from '@/ui/theme/theme';
import { Notice } from './ConfigurationNotices';
import type { Rights } from './mayEdit';

type Props = {
  isSaving: boolean;
  /** They can change while something is staged. */
  rights: Rights;
  /** Reminds the technician to tell the homeowner. */
  hasReminder?: boolean;
  onSave: () => void;
  onCancel: () => void;
};

/** For the `actions` of a page, while changes are staged. */
export const SaveBar = ({ isSaving, rights, hasReminder, onSave, onCancel }: Props) => (
  <View style={styles.bar}>
    <Button
      label={t(isSaving ? 'configuration.savingChanges' : 'configuration.saveChanges')}
      fullWidth
      loading={isSaving}
      disabled={isSaving || rights.isDisconnected || !rights.editConfig || rights.viewOnly}
      onPress={onSave}
    />
    <Button
      label={t('configuration.cancel')}
      type={ButtonType.text}
      size={SizeProps.small}
      fontSize={14}
      disabled={isSaving}
      onPress={onCancel}
    />
    {hasReminder && <Notice text={t('configuration.warningMsg')} color={theme.colors.primary} />}
  </View>
);

const styles = StyleSheet.create({ bar: { flex: 1, gap: 8 } });
