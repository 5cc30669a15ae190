import { createContext, use } from 'react';
// biome-ignore lint/style/noRestrictedImports: this is the element that all others use in place of the system's.
import { Platform, StyleSheet, Text as SystemText, type TextProps, type TextStyle } from 'react-native';
import { fonts } from './theme/fonts';

const IsInsideText = createContext(false);

/**
 * The app's text element, in the app's typeface. It ignores the font size of the phone's settings, which would break the
 * layouts.
 */
export function Text({ style, ...props }: TextProps) {
  // A text inside another one keeps the face of that one.
  if (use(IsInsideText)) return <SystemText {...props} allowFontScaling={false} style={style} />;
  return (
    <IsInsideText value={true}>
      <SystemText {...props} allowFontScaling={false} style={[styles.text, style]} />
    </IsInsideText>
  );
}

const styles = StyleSheet.create({
  text: {
    ...fonts.regular,
    // The browser would fatten a face that is already bold.
    ...(Platform.OS === 'web' && ({ fontSynthesis: 'none' } as TextStyle)),
  },
});
