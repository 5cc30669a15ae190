import { StyleSheet } from 'react-native';
import { Icon } from '@/ui/Icon';
import { Announcement } from '@/ui/layout/Announcement';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

/** The red band at the top of a screen: what is wrong with a board's data, or what the technician must not do now. */
export const WarningBand = ({ text, testID }: { text: string; testID?: string }) => (
  <Announcement text={text} style={styles.band} testID={testID}>
    <Icon name="alert" color={theme.colors.white} />
    <Text size="h5" face="medium" color="white" style={styles.text}>
      {text}
    </Text>
  </Announcement>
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
