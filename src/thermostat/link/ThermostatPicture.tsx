/*
 * Draws the thermostat with an animated ring laid over the key to press.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Animation } from '@/platform/animation';

/**
 * `scale` sizes picture and ring alike: at 0.6 the picture is 120 by 176.4 and the ring 66 across.
 */
type Props = { isInstructions?: boolean; scale?: number };

/** The thermostat with a ring around the key to press: the down arrow for `isInstructions`, else the fan button. */
export const ThermostatPicture = ({ isInstructions = false, scale = 1 }: Props) => (
  <View testID="thermostat-container">
    <Image
      source={require('@/shared/assets/images/common/thermostat.png')}
      style={{ width: 200 * scale, height: 294 * scale }}
      testID="thermostat-image"
    />
    <Animation
      source={require('@/shared/assets/images/common/animations/thermostatRing.json')}
      style={[
        styles.ring,
        { width: 110 * scale, height: 110 * scale },
        isInstructions ? styles.onDownArrow : styles.onFanButton,
      ]}
      testID={isInstructions ? 'instructions-overlay' : 'overlay'}
    />
  </View>
);

/**
 * The ring is placed against the picture's container. The arrow's 20% moves with the scale, while
 * the fan button's -12 stays the same at any size.
 */
const styles = StyleSheet.create({
  ring: { position: 'absolute', opacity: 0.7 },
  onDownArrow: { alignSelf: 'center', bottom: '20%' },
  onFanButton: { right: -12, bottom: -12 },
});
