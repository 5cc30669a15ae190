/*
 * Shows a picture in a clipped box and lets pinch, drag and double tap change one shared value
 * that holds zoom and offset. The gestures work out the next view from the current one, keep it
 * within the limits of the box, and the animated style draws it without a React render. The box
 * has to be laid out first, since the limits come from its measured size.
 */
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import {
  GestureDetector,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import Animated, { clamp, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

type Props = {
  address: string;
  onProgress?: () => void;
  onLoad?: () => void;
  onFail?: () => void;
  style?: StyleProp<ViewStyle>;
};

const maxZoom = 10;
/**
 * A pinch settles on a multiple of this when the fingers lift: 2.4 / 0.25 = 9.6 rounds to 10,
 * which gives 2.5.
 */
const step = 0.25;

/** A picture that two fingers enlarge and one moves. A double tap enlarges it, too, and sets it back. */
export function ZoomablePicture({ address, onProgress, onLoad, onFail, style }: Props) {
  // Until the first layout both sides are 0, which leaves no room to move.
  const size = useSharedValue({ width: 0, height: 0 });
  const view = useSharedValue({ zoom: 1, x: 0, y: 0 });

  /** The picture never leaves a gap at the sides of its box. */
  const within = (zoom: number, x: number, y: number) => {
    'worklet';
    // Half of what sticks out: a box 400 wide at zoom 2.5 allows 300 either way, and at zoom 1
    // nothing, so the picture is centred again.
    const roomX = (size.value.width * (zoom - 1)) / 2;
    const roomY = (size.value.height * (zoom - 1)) / 2;
    return { zoom, x: clamp(x, -roomX, roomX), y: clamp(y, -roomY, roomY) };
  };

  /** The point under the fingers stays under them. */
  const zoomedAt = (wanted: number, pointX: number, pointY: number) => {
    'worklet';
    const { zoom: old, x, y } = view.value;
    const zoom = clamp(wanted, 1, maxZoom);
    const fromCentreX = pointX - size.value.width / 2;
    const fromCentreY = pointY - size.value.height / 2;
    // Taken from the clamped zoom, not the wanted one: at the limit it is 1, and further pinching
    // doesn't shift the picture.
    const factor = zoom / old;
    // In a box 400 wide, a double tap at 300 is 100 from the centre; going from zoom 1 to 2.5
    // gives 100 - 100 * 2.5 = -150, within the 300 allowed.
    return within(zoom, fromCentreX - (fromCentreX - x) * factor, fromCentreY - (fromCentreY - y) * factor);
  };

  const pinch = usePinchGesture({
    onUpdate: ({ scaleChange, focalX, focalY }) => {
      view.value = zoomedAt(view.value.zoom * scaleChange, focalX, focalY);
    },
    onDeactivate: ({ focalX, focalY }) => {
      view.value = withTiming(zoomedAt(Math.round(view.value.zoom / step) * step, focalX, focalY), { duration: 100 });
    },
  });
  const pan = usePanGesture({
    onUpdate: ({ changeX, changeY }) => {
      view.value = within(view.value.zoom, view.value.x + changeX, view.value.y + changeY);
    },
  });
  const doubleTap = useTapGesture({
    numberOfTaps: 2,
    onActivate: ({ x, y }) => {
      view.value = withTiming(zoomedAt(view.value.zoom > 1 ? 1 : 2.5, x, y));
    },
  });
  // Together, so that two fingers can enlarge and move at once; each update starts from the latest
  // shared view.
  const gestures = useSimultaneousGestures(pinch, pan, doubleTap);

  // Moving comes before scaling in the list, so the offsets count in units of the box and aren't
  // multiplied by the zoom.
  const placed = useAnimatedStyle(() => ({
    transform: [{ translateX: view.value.x }, { translateY: view.value.y }, { scale: view.value.zoom }],
  }));

  return (
    <GestureDetector gesture={gestures}>
      <View
        style={[styles.box, style]}
        onLayout={({ nativeEvent }) => {
          size.value = nativeEvent.layout;
        }}
      >
        <Animated.View style={[styles.picture, placed]}>
          <Image
            source={{ uri: address }}
            resizeMode="contain"
            style={styles.picture}
            testID="imageView"
            onProgress={onProgress}
            onLoad={onLoad}
            onError={onFail}
          />
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', height: 500, maxHeight: '100%', overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});
