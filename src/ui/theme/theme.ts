import { Platform, type TextStyle, type ViewStyle } from 'react-native';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { getColors } from './brandColors';
import { fonts } from './fonts';

const colors = getColors(buildConfiguration.APP_NAME);

const size = (fontSize: number, lineHeight: number) => ({ ...fonts.regular, fontSize, lineHeight });

// A weight alone keeps the regular face: a text that is to look bold also takes the family `fonts.bold`.
const weights = Platform.select({
  android: {
    regular: { fontWeight: 'normal' },
    medium: { fontWeight: '500' },
    bold: { fontWeight: 'bold' },
    semiBold: { fontWeight: 'bold' },
    extraBold: { fontWeight: 'bold' },
  },
  default: {
    regular: { fontWeight: '400' },
    medium: { fontWeight: '500' },
    bold: { fontWeight: '700' },
    semiBold: { fontWeight: '600' },
    extraBold: { fontWeight: '800' },
  },
} satisfies Record<string, Record<string, TextStyle>>);

/** Fonts, colours and sizes of the whole app, in the brand of this build. */
export const theme = {
  fonts,
  colors,
  /** The layout unit: margins, paddings and heights are multiples or fractions of it. */
  spacing: 8,
  borderRadius: 8,
  cardStyle: {
    backgroundColor: colors.white,
    borderRadius: 8,
    shadowColor: colors.black,
    shadowOffset: { width: 0, height: 4 },
    shadowRadius: 16,
    shadowOpacity: 0.0795455,
    elevation: 8,
  } satisfies ViewStyle,
  /** What is typed in or read line by line doesn't get wider than this on a tablet. */
  columnStyle: { width: '100%', maxWidth: 600, alignSelf: 'center' } satisfies ViewStyle,
  /** Merge a size, a weight and a component's own style, in this order. */
  typography: {
    h1: size(32, 32),
    h2: { ...size(20, 24), color: colors.black },
    h3: size(18, 24),
    h4: size(16, 18),
    h5: size(14, 20),
    p: size(12, 16),
    ...weights,
  },
  /** The shadow of dialog cards. */
  modalStyle: {
    shadowColor: colors.black,
    shadowOffset: { width: 0, height: 8 },
    shadowRadius: 12,
    shadowOpacity: 0.25,
    elevation: 8,
  } satisfies ViewStyle,
  boxShadow: {
    shadowColor: colors.black,
    shadowOffset: { width: 4, height: 16 },
    shadowRadius: 8,
    shadowOpacity: 0.12,
    elevation: 16,
  } satisfies ViewStyle,
};
