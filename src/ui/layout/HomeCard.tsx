/*
 * Lays out an icon, two texts and an arrow in a row that is one single button, so a tap anywhere
 * on it calls `onPress`.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../Icon';
import { Text } from '../Text';
import { theme } from '../theme/theme';

type Props = {
  /**
   * Also the base of the test IDs: a title "Search" gives "Search", "Search_title" and
   * "Search_subtitle". Rewording or translating it changes them.
   */
  title: string;
  description: string;
  icon: IconName;
  onPress: () => void;
  /**
   * Overrides the card's own look, except for the opacity while pressed, which is applied last.
   */
  style?: StyleProp<ViewStyle>;
};

const { colors } = theme;

/** One of the few large ways on from a start page. */
export const HomeCard = ({ title, description, icon, onPress, style }: Props) => (
  <Pressable
    accessibilityRole="button"
    testID={title}
    onPress={onPress}
    style={({ pressed }) => [styles.card, style, pressed && styles.pressed]}
  >
    <Icon name={icon} size={23} />
    <View style={styles.texts}>
      <Text size="h2" face="bold" color="black" style={styles.title} numberOfLines={2} testID={`${title}_title`}>
        {title}
      </Text>
      <Text size="p" color="secondaryDark" numberOfLines={5} testID={`${title}_subtitle`}>
        {description}
      </Text>
    </View>
    <View style={styles.arrow}>
      <Icon name="chevron-right-circle" size={22} color={colors.primaryLight[100]} />
    </View>
  </Pressable>
);

/**
 * The height is a minimum, so the card can grow with its texts, which take the free width and push
 * the arrow to the end.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 14,
    minHeight: 112,
    paddingVertical: 14,
    paddingLeft: 16,
    paddingRight: 12,
    borderRadius: theme.borderRadius,
    backgroundColor: colors.primaryLight[300],
  },
  pressed: { opacity: 0.7 },
  texts: { flex: 1, gap: 4 },
  title: { color: colors.grey[500] },
  arrow: { alignSelf: 'center' },
});
