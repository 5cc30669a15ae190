import { WorkSans_400Regular } from '@expo-google-fonts/work-sans/400Regular';
import { WorkSans_500Medium } from '@expo-google-fonts/work-sans/500Medium';
import { WorkSans_700Bold } from '@expo-google-fonts/work-sans/700Bold';

export const fonts = {
  regular: { fontFamily: 'WorkSans-Regular' },
  medium: { fontFamily: 'WorkSans-Medium' },
  bold: { fontFamily: 'WorkSans-Bold' },
} as const;

/** The files of the three faces, for `useFonts`. They are loaded before the first screen shows, so nothing jumps. */
export const fontFiles = {
  [fonts.regular.fontFamily]: WorkSans_400Regular,
  [fonts.medium.fontFamily]: WorkSans_500Medium,
  [fonts.bold.fontFamily]: WorkSans_700Bold,
};
