import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import type { Readout } from './readouts';

export const readoutPlate = {
  padding: 12,
  borderRadius: theme.borderRadius / 2,
  backgroundColor: theme.colors.grey[100],
};

export const EquipmentCard = ({ name, text, isOutside }: Omit<Readout, 'key'>) => (
  <View style={styles.card} testID={`readout ${name}`}>
    <Text size="h4" color="secondaryDark" style={styles.name} testID="subtitle">
      {name}
    </Text>
    {isOutside && <Icon name="CriticalIcon" size={20} color={theme.colors.red} />}
    <Text size="h4" face="bold" color={isOutside ? 'red' : 'primaryText'} tabular testID="title">
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { ...readoutPlate, flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  name: { flex: 1 },
});
