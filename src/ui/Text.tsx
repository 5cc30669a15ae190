import { createContext, use } from 'react';
// biome-ignore lint/style/noRestrictedImports: this is the element that all others use in place of the system's.
import { Platform, StyleSheet, Text as SystemText, type TextProps, type TextStyle } from 'react-native';
import { theme } from './theme/theme';

const { colors, fonts, typography } = theme;

type Colors = typeof colors;
type TextColor = { [Name in keyof Colors]: Colors[Name] extends string ? Name : never }[keyof Colors];

type Props = TextProps & {
  /** `h1` 32 · `h2` 20, a page's heading · `h3` 18, a card's title · `h4` 16, body · `h5` 14, notes · `p` 12, small print */
  size?: 'h1' | 'h2' | 'h3' | 'h4' | 'h5' | 'p';
  /** Each face is a font file of its own, so a `fontWeight` in a style doesn't make a text bold. */
  face?: keyof typeof fonts;
  /** A colour of the theme: `primaryText` unless named; `secondaryDark` for what matters less, `primary` for the brand's. */
  color?: TextColor;
  align?: 'left' | 'center' | 'right';
  /** Room between the lines, together with `size`: `label` for what may wrap in a row or card, `paragraph` for running text. */
  leading?: keyof typeof roomBetweenLines;
  /** All digits are equally wide: for columns of numbers, and for readings that change in place. */
  tabular?: boolean;
};

const roomBetweenLines = { label: 4, paragraph: 6 };

const IsInsideText = createContext(false);

/**
 * The app's text element. It names its looks; `style` is for its place (margins, flex), and wins over the names.
 *
 *     <Text size="h2" face="bold">Faults</Text>
 *     <Text size="h4" color="secondaryDark" leading="paragraph">Hold <Text face="bold">still</Text>.</Text>
 *
 * A text inside another one keeps all that it doesn't name itself. The font size of the phone's settings is ignored,
 * as it would break the layouts.
 */
export function Text({ size, face, color, align, leading, tabular, style, ...props }: Props) {
  const isInside = use(IsInsideText);
  const looks = [
    !isInside && styles.text,
    size && measures(size, leading),
    face && fonts[face],
    color && { color: colors[color] },
    align && { textAlign: align },
    tabular && styles.tabular,
    style,
  ];
  const text = <SystemText {...props} allowFontScaling={false} style={looks} />;
  return isInside ? text : <IsInsideText value={true}>{text}</IsInsideText>;
}

function measures(size: NonNullable<Props['size']>, leading: Props['leading']) {
  const { fontSize, lineHeight } = typography[size];
  return { fontSize, lineHeight: leading ? fontSize + roomBetweenLines[leading] : lineHeight };
}

const styles = StyleSheet.create({
  text: {
    ...fonts.regular,
    color: colors.primaryText,
    // The browser would fatten a face that is already bold.
    ...(Platform.OS === 'web' && ({ fontSynthesis: 'none' } as TextStyle)),
  },
  tabular: { fontVariant: ['tabular-nums'] },
});
