import { useDrawerStatus } from '@react-navigation/drawer';
import { StyleSheet, View } from 'react-native';
import { closeDrawer } from '@/core/navigation/navigate';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { FailureNote } from '@/ui/layout/FailureNote';
import { theme } from '@/ui/theme/theme';

/** Stands in a drawer that couldn't be drawn. It fills the screen, so it needs a way out. */
export const DrawerFailure = ({ onRetry }: { onRetry: () => void }) =>
  useDrawerStatus() === 'open' && (
    <View style={styles.page}>
      <FailureNote onRetry={onRetry} />
      <Button label={t('modals.buttonLabel.close')} type={ButtonType.text} onPress={closeDrawer} />
    </View>
  );

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: theme.colors.white },
});
