import { Image, StyleSheet } from 'react-native';

/** The ground of the questions that a new user is asked. */
export const OnboardingGround = () => (
  <Image source={require('@/shared/assets/images/common/onboardingBackground.png')} style={styles.ground} />
);

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', resizeMode: 'cover' },
});
