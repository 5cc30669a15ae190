/*
 * Shows one thermostat as a radio button in a list. The row keeps no state: the parent says
 * whether it is selected and changes that in `onPress`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { RadioMark } from '@/ui/inputs/Radio';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import type { BlePeripheral } from './bleService';

type Props = { thermostat: BlePeripheral; isSelected: boolean; onPress: () => void };

/** The advertised name stands below where it says something else: it is all that tells nameless thermostats apart. */
export const ThermostatRow = ({ thermostat: { name, localName }, isSelected, onPress }: Props) => (
  <Pressable
    accessibilityRole="radio"
    aria-checked={isSelected}
    onPress={onPress}
    style={[styles.card, isSelected && styles.selected]}
  >
    <View style={styles.names}>
      <Text size="h4" face="medium" leading="label">
        {name}
      </Text>
      {localName && localName !== name ? (
        <Text size="h5" color="secondaryDark" leading="label">
          {localName}
        </Text>
      ) : null}
    </View>
    <RadioMark isSelected={isSelected} />
  </Pressable>
);

/**
 * A minimum height and not a fixed one, so that a second name or large text can stretch the row.
 * `names` takes the free width, which keeps the radio mark at the right edge.
 */
const styles = StyleSheet.create({
  card: {
    ...theme.cardStyle,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  selected: { backgroundColor: theme.colors.lightBlue },
  names: { flex: 1 },
});
