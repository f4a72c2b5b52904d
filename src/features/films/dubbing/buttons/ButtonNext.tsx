import { useEffect, type ReactNode } from 'react';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { ratioW } from '#/theme/scale';

const WAY = ratioW(10);

/** Sways its content from side to side, to show the learner where to continue. */
export function ButtonNext({ children }: { children: ReactNode }) {
  const x = useSharedValue(0);
  useEffect(() => {
    x.set(withRepeat(withTiming(WAY, { duration: 500 }), -1, true));
    return () => cancelAnimation(x);
  }, [x]);
  const swaying = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }] }));

  return <Animated.View style={swaying}>{children}</Animated.View>;
}
