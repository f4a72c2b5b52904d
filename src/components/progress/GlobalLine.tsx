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
  /** The number of the current part, counted from 1. */
  getIndexNow(): number;
  isLast(): boolean;
  /**
   * Moves to the next part, or to the part `target`, which may also be an earlier one. Does nothing if the
   * line is full or has no such part.
   */
  onNext(target?: number): void;
  /** Moves `count` parts forward, without checking that the line has that many. */
  onNextAddIndex(count: number): void;
}

interface Props {
  /** How many parts the line has. */
  length?: number;
  ref?: Ref<GlobalLineHandle>;
}

/**
 * The progress line under a lesson's header. It also counts the lesson's steps, each of which is a part of
 * the line.
 */
export function GlobalLine({ length = 1, ref }: Props) {
  // Avoids a division by 0 if the line has no parts.
  const parts = length || 1;
  const index = useRef(1);
  const filled = useSharedValue(1 / parts);

  // When the length changes, the line goes back to one filled part. `index` keeps its value, so the next
  // step continues from there.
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
