import type { AnimationItem } from 'lottie-web';
import { type ComponentRef, useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { AnimationProps } from './types';

/** A drawn animation that plays over and over. */
export function Animation({ source, ...view }: AnimationProps) {
  const place = useRef<ComponentRef<typeof View>>(null);

  useEffect(() => {
    let player: AnimationItem | undefined;
    let isGone = false;
    import('lottie-web/build/player/lottie_light').then(({ default: lottie }) => {
      if (isGone) return;
      // The player writes into the animation that it is given. It can't draw where there is no page, as in tests.
      player = lottie?.loadAnimation({
        container: place.current as unknown as Element,
        renderer: 'svg',
        animationData: structuredClone(source),
      });
    });
    return () => {
      isGone = true;
      player?.destroy();
    };
  }, [source]);

  return <View {...view} ref={place} />;
}
