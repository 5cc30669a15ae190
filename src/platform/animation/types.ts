import type { StyleProp, ViewStyle } from 'react-native';

export type AnimationProps = {
  /** A Lottie animation. */
  source: object;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};
