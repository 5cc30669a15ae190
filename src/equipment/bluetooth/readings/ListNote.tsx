import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

type Props = {
  text: string;
  /** A button for another try, when the unit has refused to tell what should stand here. */
  retry?: ReactNode;
};

/** Stands where a list would be. */
export const ListNote = ({ text, retry }: Props) => (
  <View style={styles.note}>
    <Icon name={retry ? 'Error' : 'CheckInCircle'} size={24} color={retry ? theme.colors.red : theme.colors.green} />
    <Text size="h4" face="medium" style={styles.text}>
      {text}
    </Text>
    {retry}
  </View>
);

const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: theme.borderRadius,
    backgroundColor: theme.colors.grey[150],
  },
  text: { flex: 1 },
});
