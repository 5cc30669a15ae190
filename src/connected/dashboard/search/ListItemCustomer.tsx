/*
 * Draws a pressable row with the customer's name above the address and the property's name. The
 * lower lines are one joined text, from which a missing part is filtered out so that no blank line
 * stays. What a press does is left to the caller.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { PropertyRecord } from '@/server/connectedSystems/customerQueries';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { customerNameOf } from '../../customerName';
import { addressOf } from './addressText';

/** One home that a search has found. */
export const ListItemCustomer = ({ property, onPress }: { property: PropertyRecord; onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    testID="customer"
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <View style={styles.texts}>
      <Text size="h4" face="medium" color="primaryExtraDark" leading="label">
        {customerNameOf(property)}
      </Text>
      <Text size="h5" color="secondaryDark" numberOfLines={3} ellipsizeMode="head">
        {[addressOf(property), property.propertyName].filter(Boolean).join('\n')}
      </Text>
    </View>
    <Icon name="chevron-right" />
  </Pressable>
);

/**
 * The card's style is spread first, so that what follows wins over it.
 */
const styles = StyleSheet.create({
  row: { ...theme.cardStyle, flexDirection: 'row', alignItems: 'center', gap: 8, padding: 16, paddingRight: 8 },
  pressed: { opacity: 0.7 },
  texts: { flex: 1, gap: 4 },
});
