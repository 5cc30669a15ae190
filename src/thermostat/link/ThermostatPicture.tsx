import { Image, StyleSheet, View } from 'react-native';
import { Animation } from '@/platform/animation';

/** The thermostat with a ring around the key to press: the down arrow for `isInstructions`, else the fan button. */
export const ThermostatPicture = ({ isInstructions = false }: { isInstructions?: boolean }) => (
  <View testID="thermostat-container">
    <Image
      source={require('@/shared/assets/images/common/thermostat.png')}
      style={styles.image}
      testID="thermostat-image"
    />
    <Animation
      source={require('@/shared/assets/images/common/animations/thermostatRing.json')}
      style={[styles.ring, isInstructions ? styles.onDownArrow : styles.onFanButton]}
      testID={isInstructions ? 'instructions-overlay' : 'overlay'}
    />
  </View>
);

const styles = StyleSheet.create({
  image: { width: 200, height: 294 },
  ring: { position: 'absolute', width: 110, height: 110, opacity: 0.7 },
  onDownArrow: { alignSelf: 'center', bottom: '20%' },
  onFanButton: { right: -12, bottom: -12 },
});
