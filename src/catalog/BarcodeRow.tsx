/*
 * Draws a card with an icon, a label and a small button that starts scanning. It holds no state:
 * the caller decides through `onPress` what a scan means, and the row itself merely puts the
 * keyboard away.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Button, SizeProps } from '@/ui/buttons/Button';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

/** Offers to scan a number in place of typing it. */
export const BarcodeRow = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.row}>
    <Icon name="Barcode" />
    <Text size="h4" face="medium" style={styles.label}>
      {t('home.barcode.label')}
    </Text>
    <Button
      label={t('home.barcode.scanButton')}
      size={SizeProps.small}
      contentStyle={styles.button}
      testID="scanBtn"
      onPress={() => {
        // The caller's handler runs first, so the keyboard stays up if that handler throws.
        onPress();
        Keyboard.dismiss();
      }}
    />
  </View>
);

const { cardStyle } = theme;

/**
 * `cardStyle` is spread first in `row`, so a value set after it wins over the card's own.
 */
const styles = StyleSheet.create({
  row: {
    ...cardStyle,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 48,
    paddingLeft: 16,
    paddingRight: 8,
  },
  label: { flex: 1 },
  button: { paddingHorizontal: 16 },
});
