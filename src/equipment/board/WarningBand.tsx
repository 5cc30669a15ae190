import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

/** The red band over a board's data when something is wrong with them. */
export const WarningBand = ({ text }: { text: string }) => (
  <View style={styles.band} accessibilityRole="alert">
    <Icon name="alert" color={theme.colors.white} />
    <Text size="h5" face="medium" color="white" style={styles.text}>
      {text}
    </Text>
  </View>
);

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
