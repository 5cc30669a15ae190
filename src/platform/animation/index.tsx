import LottieView, { type AnimationObject } from 'lottie-react-native';
import type { AnimationProps } from './types';

/** A drawn animation that plays over and over. */
export const Animation = ({ source, ...view }: AnimationProps) => (
  <LottieView {...view} source={source as AnimationObject} autoPlay loop />
);
