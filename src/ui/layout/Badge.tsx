/*
 * Centres one line of bold text on a plate of fixed height; longer text is cut off, not wrapped.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '../Text';
import { testConstants } from '../testConstants';
import { theme } from '../theme/theme';

type Props = {
  text: string;
  /**
   * Applied after `style`, so a background colour given there has no effect. The default holds
   * only while this is undefined.
   */
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

const { colors } = theme;

/** A short word on a coloured plate. */
export const Badge = ({ text, backgroundColor = colors.configLightGray, style, textStyle }: Props) => (
  <View testID={testConstants.BADGE_WRAPPER} style={[styles.plate, style, { backgroundColor }]}>
    <Text numberOfLines={1} size="p" face="bold" color="black" style={textStyle}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  plate: { height: 24, paddingHorizontal: 8, borderRadius: 4, alignItems: 'center', justifyContent: 'center' },
});
