import type { ReactNode } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

import { useOutOfSight } from '#/hooks/out-of-sight';

interface Props {
  /** Moves through the fractions between the stages. */
  position: SharedValue<number>;
  stage: number;
  /** The stage with which this part fades in. */
  comesAt: number;
  /** How far below its place it starts. */
  rise?: number;
  /** How far to the right it waits. It moves in one stage earlier, still unseen. */
  aside?: number;
  children: ReactNode;
}

/** A part that has its room from the start, but can't be seen, heard or pressed before its stage. */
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
