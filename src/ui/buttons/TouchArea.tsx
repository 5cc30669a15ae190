import { StyleSheet, View } from 'react-native';

/** First child of a pressable that is drawn smaller: makes it 44 points high and wide to a finger, and moves nothing. */
export const TouchArea = () => <View style={styles.area} />;

const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: '100%',
    minWidth: 44,
    height: 44,
    transform: [{ translateX: '-50%' }, { translateY: '-50%' }],
  },
});
