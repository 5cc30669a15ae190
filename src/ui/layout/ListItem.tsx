import type { ReactNode } from 'react';
import { Image, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../Icon';
import { Text } from '../Text';
import { theme } from '../theme/theme';

type Props = {
  title: string;
  /** An element, or the name of an icon. */
  icon?: ReactNode | IconName;
  /** Address of a picture, for rows without an icon. */
  image?: string;
  titleColor?: string;
  /** Style of the title's area in rows with one line. */
  titleStyle?: StyleProp<ViewStyle>;
  subTitle?: string | null;
  subDetails?: string | null;
  showRightArrow?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Style of the title's area in every row. */
  spaceIconTitle?: StyleProp<ViewStyle>;
  onPress?: () => void;
};

const { cardStyle, colors } = theme;

/** A row on a card of its own, with up to three lines of text. */
export function ListItem({
  title,
  icon,
  image,
  titleColor = colors.black,
  titleStyle,
  subTitle,
  subDetails,
  showRightArrow = true,
  disabled = false,
  style,
  spaceIconTitle,
  onPress,
}: Props) {
  const isOneLine = subTitle == null || subDetails === '';
  return (
    <Pressable
      accessibilityRole={onPress && 'button'}
      testID="listItem"
      disabled={disabled || !onPress}
      onPress={onPress}
      style={({ pressed }) => [styles.row, style, pressed && styles.pressed, disabled && styles.disabled]}
    >
      {typeof icon === 'string' ? <Icon name={icon as IconName} color={colors.primaryLight[100]} /> : icon}
      {!icon && !!image && (
        <Image source={{ uri: image }} resizeMode="contain" style={styles.image} testID="imageView" />
      )}
      <View style={[styles.texts, isOneLine && titleStyle, spaceIconTitle]}>
        <Text size="h4" face="medium" leading="label" style={{ color: titleColor }}>
          {title}
        </Text>
        {[subTitle, subDetails].map(
          (text, line) =>
            !!text && (
              <Text key={line} size="p" face="medium" color="secondaryDark" testID="subtitle">
                {text}
              </Text>
            ),
        )}
      </View>
      {showRightArrow && <Icon name="chevron-right" />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { ...cardStyle, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 60, padding: 12 },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.3 },
  image: { width: 70, height: 70, marginHorizontal: 16 },
  texts: { flex: 1, gap: 2 },
});
