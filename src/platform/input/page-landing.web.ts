import { useEffect, useEffectEvent } from 'react';
import { Animated } from 'react-native';

import type { PagePosition } from './page-landing';

/** How far the learner has to swipe for the next page to count as reached. 1 is a whole page. */
const TURNED = 0.8;

/**
 * After a swipe that began on page `from`, calls `onLand` as soon as another page has been reached. In
 * browsers, the pager itself only reports this when its animation has settled, most of a second later.
 */
export function usePageLanding(
  position: PagePosition,
  from: number | undefined,
  onLand: (index: number) => void,
) {
  const land = useEffectEvent(onLand);

  useEffect(() => {
    if (from === undefined) return undefined;
    // Only an `Animated.Value` can be listened to, so this one follows the position.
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
