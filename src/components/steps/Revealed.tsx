import type { ReactNode } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

import { useOutOfSight } from '#/hooks/out-of-sight';

interface Props {
  /** `stage` as an animated value, which passes through fractions on its way to the next stage. */
  position: SharedValue<number>;
  stage: number;
  /** The stage at which this part has faded in. */
  comesAt: number;
  /** How far below its place the part starts. */
  rise?: number;
  /**
   * How far to the right of its place the part waits. It moves into place one stage early, while it is still
   * invisible.
   */
  aside?: number;
  children: ReactNode;
}

/**
 * One part of a step that reveals its parts one after another, in stages. The part takes up its space from
 * the start. Before its stage, it is invisible, can't be pressed, and isn't read by screen readers.
 */
export function Revealed({ position, stage, comesAt, rise = 0, aside = 0, children }: Props) {
  const outOfSight = useOutOfSight(stage < comesAt);
  const coming = useAnimatedStyle(() => {
    const wayTo = (goal: number) => Math.min(Math.max(goal - position.value, 0), 1);
    return {
      opacity: 1 - wayTo(comesAt),
      transform: [
        { translateX: aside * wayTo(comesAt - 1) },
        { translateY: rise * wayTo(comesAt) },
      ],
    };
  });

  return (
    <View {...outOfSight}>
      <Animated.View style={coming}>{children}</Animated.View>
    </View>
  );
}
