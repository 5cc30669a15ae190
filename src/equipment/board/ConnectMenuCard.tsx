/*
 * Draws a pressable row with an icon in a disc, a title of at most two lines, an optional count
 * and a chevron. The caller decides what a press does; the card keeps no state of its own and
 * takes only its height from the window.
 */
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Icon, type IconName } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

type Props = {
  /**
   * Doubles as the test id, so whatever looks the card up by that id depends on the wording.
   */
  title: string;
  icon: IconName;
  onPress: () => void;
  /** How many things wait behind the card; nothing is drawn for 0. */
  badge?: number;
  disabled?: boolean;
};

/** One of the few ways on from a connect menu. */
export function ConnectMenuCard({ title, icon, onPress, badge = 0, disabled }: Props) {
  // The hook draws the card anew when the window changes size, as on rotation. A third of the
  // height less 98 is capped at 120: a window of 600 gives 102, one of 654 or more gives 120.
  const { height } = useWindowDimensions();
  return (
    <Pressable
      accessibilityRole="button"
      testID={title}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.card,
        { height: Math.min(height / 3 - 98, 120) },
        pressed && styles.pressed,
        disabled && styles.disabled,
      ]}
    >
      <View style={styles.disc}>
        <Icon name={icon} size={32} />
      </View>
      <Text size="h3" face="medium" style={styles.title} numberOfLines={2}>
        {title}
      </Text>
      {badge > 0 && (
        <View style={styles.badge}>
          <Text size="p" face="bold" color="white">
            {badge}
          </Text>
        </View>
      )}
      <Icon name="chevron-right" size={32} />
    </Pressable>
  );
}

const { colors } = theme;

const styles = StyleSheet.create({
  card: { ...theme.cardStyle, flexDirection: 'row', alignItems: 'center', gap: 20, paddingLeft: 20, paddingRight: 12 },
  pressed: { opacity: 0.9 },
  disabled: { opacity: 0.6 },
  disc: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primaryLight[400],
  },
  title: { flex: 1 },
  badge: {
    minWidth: 19,
    height: 19,
    borderRadius: 9.5,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.red,
  },
});
