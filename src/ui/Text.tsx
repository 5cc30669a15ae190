// biome-ignore lint/style/noRestrictedImports: this is the element that all others use in place of the system's.
import { Platform, Text as SystemText, type TextProps, type TextStyle } from 'react-native';

// The browser would fatten a face that is already bold.
const ownFaceOnly = Platform.OS === 'web' ? ({ fontSynthesis: 'none' } as TextStyle) : undefined;

/** The app's text element. It ignores the font size of the phone's settings, which would break the layouts. */
export const Text = ({ style, ...props }: TextProps) => (
  <SystemText {...props} allowFontScaling={false} style={[ownFaceOnly, style]} />
);
