/*
 * Draws an announced line with an alert icon and the shop's general error text, plus a small retry
 * button if the caller passes `onRetry`.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { Icon } from '@/ui/Icon';
import { Announcement } from '@/ui/layout/Announcement';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

/** Says that a part of the page couldn't be loaded, while the rest goes on working. */
export const ErrorBox = ({ onRetry }: { onRetry?: () => void }) => (
  <Announcement text={t('shopMarlo.error')} style={styles.row} testID={t('shopMarlo.error')}>
    <Icon name="alert-circle" size={20} color={theme.colors.red} />
    <Text size="p" color="red" style={styles.text}>
      {t('shopMarlo.error')}
    </Text>
    {onRetry && (
      <Button
        label={t('modals.buttonLabel.retry')}
        type={ButtonType.secondary}
        size={SizeProps.small}
        onPress={onRetry}
      />
    )}
  </Announcement>
);

/**
 * The text takes the width that icon and button leave over, so a long translation wraps instead of
 * pushing the button out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1 },
});
