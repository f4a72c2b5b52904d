import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { useTimers } from '#/hooks/timers';
import { ratioW } from '#/theme/scale';

import { FeedbackButton, type ChoiceProps } from './FeedbackButton';
import { hopDelay } from './hop';
import { useFeedback } from './use-feedback';

interface Props extends ChoiceProps {
  /** The sentence's place in the column, counted from 0 at the top. */
  index: number;
  onPress?: (isCorrect: boolean, index: number) => void;
  /** The place of the sentence that was found last. */
  selectedIndex?: number;
  /** Whether the sentence at each place has been found. */
  notSelectedArray?: readonly boolean[];
}

const GAP = ratioW(12);
/**
 * How a found sentence vanishes. It starts slowly, because its green verdict can only be seen during this
 * animation. For the same reason, the animation also plays for learners who prefer reduced motion.
 */
const VANISH = {
  duration: 400,
  easing: Easing.bezier(0, -0.03, 1, -0.3),
  reduceMotion: ReduceMotion.Never,
};
const CLOSE = { duration: 200 };
const HOP = { duration: 200, easing: Easing.bezier(0.4, 0, 0.2, 1) };

/**
 * One sentence in a column with several right ones. A right sentence leaves the column when it is pressed. A
 * wrong one can be pressed again.
 */
export function WordItemStruct({
  index,
  isCorrect,
  onPress,
  isDisable = false,
  selectedIndex,
  notSelectedArray = [],
  isPause = false,
  styleBody,
  containerStyle,
  ...button
}: Props) {
  const { look, isSpent, isWon, send } = useFeedback(
    { isCorrect, afterShake: 'Active', canRetry: true },
    isPause,
  );
  const after = useTimers();
  const [isGone, setGone] = useState(false);
  const height = useSharedValue(0);
  const presence = useSharedValue(1);
  const closed = useSharedValue(0);
  const lift = useSharedValue(0);

  useEffect(() => {
    if (!isWon) return undefined;
    presence.set(withTiming(0, VANISH));
    return after(VANISH.duration, () => {
      setGone(true);
      closed.set(withTiming(1, CLOSE));
    });
  }, [isWon, after, presence, closed]);

  const hop = useEffectEvent((foundLast: number) => {
    const delay = hopDelay(index, foundLast, notSelectedArray);
    if (delay === undefined) return;
    lift.set(withDelay(delay, withSequence(withTiming(-GAP, HOP), withTiming(0, HOP))));
  });
  useEffect(() => {
    if (selectedIndex !== undefined) hop(selectedIndex);
  }, [selectedIndex]);

  const moving = useAnimatedStyle(() => ({
    opacity: presence.get(),
    transform: [{ translateY: lift.get() }, { scale: presence.get() }],
    // A negative margin closes the space that a found sentence leaves. Animating the height would require a
    // fixed height, but sentences can be of any length.
    marginBottom: GAP - closed.get() * (height.get() + GAP),
  }));

  return (
    <Animated.View
      aria-hidden={isGone}
      onLayout={({ nativeEvent }) => height.set(nativeEvent.layout.height)}
      style={[containerStyle, moving]}
    >
      <FeedbackButton
        {...button}
        look={look}
        isLocked={isDisable || isSpent}
        borderRadius={12}
        styleBody={[styles.body, styleBody]}
        send={send}
        onPress={() => onPress?.(isCorrect, index)}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ body: { minHeight: ratioW(48) } });
