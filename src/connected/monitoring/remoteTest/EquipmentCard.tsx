/*
 * A readout is drawn as one plate with its name at the left and its value at the right. If it is
 * marked as outside its range, a red icon joins it and the value turns red; the judgement comes
 * with the props and isn't made here.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import type { DiagnosticsParam } from './readouts';

/**
 * The slider and the note on sub-cooling build on this plate too, so a change here reaches them
 * all.
 */
export const readoutPlate = {
  padding: 12,
  borderRadius: theme.borderRadius / 2,
  backgroundColor: theme.colors.grey[100],
};

export const EquipmentCard = ({ paramName, text, isOutside }: Omit<DiagnosticsParam, 'key'>) => (
  <View style={styles.card} testID={`readout ${paramName}`}>
    <Text size="h4" color="secondaryDark" style={styles.name} testID="subtitle">
      {paramName}
    </Text>
    {isOutside && <Icon name="CriticalIcon" size={20} color={theme.colors.red} />}
    <Text size="h4" face="bold" color={isOutside ? 'red' : 'primaryText'} tabular testID="title">
      {text}
    </Text>
  </View>
);

/**
 * The icon's 20 and the padding of 12 above and below make just 44, so the icon doesn't raise the
 * plate when it appears.
 */
const styles = StyleSheet.create({
  card: { ...readoutPlate, flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  name: { flex: 1 },
});
