/*
 * Draws a red band with an alert icon and one translated message. It takes no props and checks no
 * range, so whoever renders it decides when it appears.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

/** The band over settings of which some lie outside their range. */
export const RangeWarning = () => (
  <View style={styles.band} accessibilityRole="alert">
    <Icon name="alert" color={theme.colors.white} />
    <Text size="h5" face="medium" color="white" style={styles.text}>
      {t('nfc.installerSetup.settingsErrorMessage')}
    </Text>
  </View>
);

/**
 * The text takes the width beside the icon, so a long message wraps.
 */
const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 10,
    backgroundColor: theme.colors.red,
  },
  text: { flex: 1 },
});
