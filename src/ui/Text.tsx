import { Platform, Text as SystemText, type TextProps } from 'react-native';

// The browser would fatten a face that is already bold.
const ownFaceOnly = Platform.OS === 'web' ? { fontSynthesis: 'none' } : undefined;

/** The app's text element. It ignores the font size of the phone's settings, which would break the layouts. */
export const Text = ({ style, ...props }: TextProps) => (
  <SystemText {...props} allowFontScaling={false} style={ownFaceOnly ? [ownFaceOnly, style] : style} />
);
