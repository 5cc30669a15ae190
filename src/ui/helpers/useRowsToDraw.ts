import { useState } from 'react';
import type { ScrollViewProps } from 'react-native';

const batch = 20;

/**
 * How many of a list's rows to draw. There may be hundreds, and a slow phone would stand still while it draws them all:
 * more follow as their end comes near.
 */
export function useRowsToDraw(count: number) {
  const [limit, setLimit] = useState(batch);

  const drawMore: ScrollViewProps['onScroll'] = ({ nativeEvent }) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const below = contentSize.height - contentOffset.y - layoutMeasurement.height;
    if (limit < count && below < 2 * layoutMeasurement.height) setLimit(limit + batch);
  };

  return { limit, scrollProps: { onScroll: drawMore, scrollEventThrottle: 50 } };
}
