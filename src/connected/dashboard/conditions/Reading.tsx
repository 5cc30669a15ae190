/*
 * Draws one value with its unit, for the single condition lines as well as for the cells of the
 * zone table. `isPlausible` alone decides whether the value or "--" appears; the unit follows in
 * both cases.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Range } from '@/server/connectedSystems/controlConfigParams';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { isPlausible, type Value } from './readings';

type Props = { value: Value; range: Range; unit: string; color?: ComponentProps<typeof Text>['color'] };

/** A value as it was reported, or "--" with a warning sign when it is missing or can't be true. */
export function Reading({ value, range, unit, color }: Props) {
  // With a range of 0 to 100, both 0 and "45" are shown as they came, while null, undefined, 101
  // or a word give "--" and the icon.
  const isShown = isPlausible(value, range);
  return (
    <View style={styles.reading}>
      {!isShown && <Icon name="Warning" size={16} color={theme.colors.red} testID="outOfRange" />}
      <Text size="h4" face="bold" color={color} tabular>
        {isShown ? value : '--'}
        <Text face="regular" color="secondaryDark">
          {unit}
        </Text>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ reading: { flexDirection: 'row', alignItems: 'center', gap: 4 } });
