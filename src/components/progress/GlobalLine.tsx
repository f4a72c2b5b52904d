import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { gradientStyle } from '#/platform/drawing/gradient';
import { CommonColors } from '#/theme/colors';
import { ratioH } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { linearGradient } from '../graphics/Gradient';

const MOVE_MS = 100;

export interface GlobalLineHandle {
  /** The number of filled parts. The first part is filled from the start. */
  getIndexNow(): number;
  isLast(): boolean;
  /**
   * Moves to the next part, or to the part `target`, which may also be an earlier one. Does nothing once the
   * line is full.
   */
  onNext(target?: number): void;
  /** Moves `count` parts forward. The caller makes sure that the line has that many. */
  onNextAddIndex(count: number): void;
}

interface Props {
  /** How many parts the lesson has. */
  length?: number;
  ref?: Ref<GlobalLineHandle>;
}

/** The progress line under a lesson's header, and the counter of the lesson's steps. */
export function GlobalLine({ length = 1, ref }: Props) {
  // A lesson that is still loading has no parts yet.
  const parts = length || 1;
  const index = useRef(1);
  const filled = useSharedValue(1 / parts);

  // When the length changes, the line shows its first part again, but the counter keeps its value.
  useEffect(() => {
    filled.value = 1 / parts;
  }, [filled, parts]);

  useImperativeHandle(ref, () => {
    const moveTo = (next: number) => {
      index.current = next;
      filled.value = withTiming(next / parts, { duration: MOVE_MS });
    };
    return {
      getIndexNow: () => index.current,
      isLast: () => index.current >= parts,
      onNext: (target) => {
        const next = target || index.current + 1;
        if (index.current < parts && next <= parts) moveTo(next);
      },
      onNextAddIndex: (count) => moveTo(index.current + count),
    };
  }, [filled, parts]);

  const fill = useAnimatedStyle(() => ({ width: filled.value * CommonSize.srcWidth }));

  return (
    <View style={styles.track}>
      <Animated.View testID="global-line-fill" style={[styles.fill, fill]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    width: CommonSize.srcWidth,
    height: ratioH(4),
    backgroundColor: CommonColors.border,
    overflow: 'hidden',
  },
  fill: {
    height: '100%',
    ...gradientStyle(
      linearGradient({
        colors: [CommonColors.jade_green1, CommonColors.jade_green],
        locations: [0, 0.6],
        angle: 137,
      }),
    ),
  },
});
