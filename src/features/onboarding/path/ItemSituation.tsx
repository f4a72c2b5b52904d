/*
 * Draws one row of a list whose rows take their turns by their `wait`. A single shared value,
 * `step`, drives the whole row: it rests at 1, reaches 2 when the words have their full colour,
 * and ends at 3 with the mark in place. Both animated styles are derived from it, so the words and
 * the mark can't drift apart. With a `wait` of 1000, the row starts after 1 second and is finished
 * 2300 ms later.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  interpolateColor,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

const AnimatedText = Animated.createAnimatedComponent(Text);

/**
 * Otherwise a device set to reduce motion would jump to the end, and the row would be ticked off
 * without being seen at work. It is passed to each part of the animation.
 */
const reduceMotion = ReduceMotion.Never;
/** The stage of a row's way from 1 to 3 at which its mark pops in. */
const DONE = 2.98;

interface Props {
  text?: string;
  /** Milliseconds until it is its turn. */
  wait: number;
}

/** A piece of the learning path: in bold while it is worked on, then ticked off. */
export function ItemSituation({ text, wait }: Props) {
  const step = useSharedValue(1);
  useEffect(() => {
    const working = withSequence(
      reduceMotion,
      withTiming(2, { duration: 500, reduceMotion }),
      withTiming(3, { duration: 1800, reduceMotion }),
    );
    // If `wait` changes, the new sequence replaces the running one and goes on from the current
    // value, not from 1.
    step.set(withDelay(wait, working, reduceMotion));
  }, [step, wait]);

  // The colour blends on the way from 1 to 2 and then stays. The font can't blend, so it switches:
  // semibold as soon as `step` leaves 1, and regular again past `DONE`, just as the mark appears.
  const words = useAnimatedStyle(() => ({
    color: interpolateColor(
      step.value,
      [1, 2, 3],
      [CommonColors.white4, CommonColors.blue1, CommonColors.blue1],
    ),
    ...(step.value === 1 || step.value > DONE
      ? Fonts.BeVietnamProRegular
      : Fonts.BeVietnamProSemiBold),
  }));
  // The mark is flat until 2.98, overshoots to 1.15 at 2.985 and settles at 1. With the default
  // easing, `step` passes 2.98 about 1620 ms into the last 1800, so the pop takes about 180 ms.
  const mark = useAnimatedStyle(() => ({
    transform: [{ scaleY: interpolate(step.value, [1, DONE, 2.985, 3], [0, 0, 1.15, 1]) }],
  }));

  return (
    <View style={styles.row}>
      <View style={styles.place}>
        <Animated.View style={[styles.mark, mark]}>
          <Icon name="check" size={ratioW(14)} color={CommonColors.white} strokeWidth={3} />
        </Animated.View>
      </View>
      <AnimatedText size={16} style={[styles.text, words]}>
        {text}
      </AnimatedText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: ratioW(12) },
  place: {
    width: ratioW(24),
    height: ratioW(24),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.white1,
  },
  mark: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.jade_green1,
  },
  text: { flex: 1, lineHeight: ratioW(24) },
});
