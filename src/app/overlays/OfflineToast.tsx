/*
 * Shows a bar with the offline message while the store says that there is no network, and nothing
 * otherwise. It keeps no state of its own, so unlike the offline dialog it can't be put away by
 * the user.
 */
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppSelector } from '@/core/store/hooks';
import { selectIsConnectedToNetwork } from '@/core/store/networkSlice';
import { t } from '@/core/texts/i18n';
import { Announcement } from '@/ui/layout/Announcement';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

/** A bar below the screens for as long as there is no network. */
export function OfflineToast() {
  const isConnected = useAppSelector(selectIsConnectedToNetwork);
  // Both hooks run before the early return, because React needs the same hooks in the same order
  // at each render. The inset becomes padding that keeps the text clear of the phone's bottom
  // edge.
  const { bottom } = useSafeAreaInsets();
  if (isConnected) return null;

  return (
    <Announcement role="status" text={t('offlineToast.message')} style={[styles.bar, { paddingBottom: bottom }]}>
      <Text size="p" face="medium" color="red" align="center" style={styles.text}>
        {t('offlineToast.message')}
      </Text>
    </Announcement>
  );
}

const { colors } = theme;

/**
 * The negative offset casts the shadow upwards, onto the screens above the bar.
 */
const styles = StyleSheet.create({
  bar: { backgroundColor: colors.white, boxShadow: '0 -4px 16px rgba(0, 0, 0, 0.12)' },
  text: { lineHeight: 64 },
});
