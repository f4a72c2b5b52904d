import { useEffect, useEffectEvent } from 'react';
import { Animated } from 'react-native';

import type { PagePosition } from './page-landing';

/** The share of a page after which it is as good as turned. */
const TURNED = 0.8;

/** In browsers the pager waits for its spring to rest, most of a second after the page is there. */
export function usePageLanding(
  position: PagePosition,
  from: number | undefined,
  onLand: (index: number) => void,
) {
  const land = useEffectEvent(onLand);

  useEffect(() => {
    if (from === undefined) return undefined;
    // Only a plain value can be listened to, so one follows the position.
    const follower = new Animated.Value(from);
    follower.addListener(({ value }) => {
      if (Math.abs(value - from) > TURNED) land(Math.round(value));
    });
    Animated.timing(follower, { toValue: position, duration: 0, useNativeDriver: false }).start();
    return () => {
      follower.removeAllListeners();
      follower.stopAnimation();
    };
  }, [position, from]);
}
