import lottie from 'lottie-web/build/player/lottie_light';
import { type ComponentRef, useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { AnimationProps } from './animation.types';

/** A drawn animation that plays over and over. */
export function Animation({ source, ...view }: AnimationProps) {
  const place = useRef<ComponentRef<typeof View>>(null);

  useEffect(() => {
    // The player writes into the animation that it is given. It can't draw where there is no page, as in tests.
    const player = lottie.loadAnimation?.({
      container: place.current as unknown as Element,
      renderer: 'svg',
      animationData: structuredClone(source),
    });
    return () => player?.destroy();
  }, [source]);

  return <View {...view} ref={place} />;
}
