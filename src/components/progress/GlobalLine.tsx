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
  /** How many parts are filled; the first one is from the start. */
  getIndexNow(): number;
  isLast(): boolean;
  /** One part on, or to the part `target`, also back. Does nothing once the line is full. */
  onNext(target?: number): void;
  /** `count` parts on. The caller sees to it that they exist. */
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

  // Another lesson length starts the line over; the counter goes on from where it was.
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
