import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { useDueEvent } from '#/hooks/due-event';
import { ratioH, ratioW } from '#/theme/scale';

import { FeedbackButton, type ChoiceProps } from './FeedbackButton';
import { useFeedback } from './use-feedback';

interface Props extends ChoiceProps {
  onPress?: (isCorrect: boolean) => void;
  /**
   * If true, a right button shrinks away after the press, and a wrong one returns to its normal look. If
   * false, the right one stays green, and the wrong one turns pale.
   */
  isAnimateCorrect?: boolean;
  /** How many wrong answers the learner has given to this question. */
  countWrongAnswer?: number;
  /** The number of wrong answers at which the right button reveals itself. */
  maxWrongAnswer?: number;
}

/**
 * The right button reveals itself once the last wrong one has stopped shaking. The delay is in milliseconds.
 */
const REVEAL = { event: 'reveal', after: 1000 } as const;
const SHRINK = { duration: 1000, easing: Easing.bezier(0.02, -0.2, 0.83, 0.67) };

/** One choice of a question that has one right answer. It can be pressed only once. */
export function WordButtonStruct({
  isCorrect,
  onPress,
  isDisable = false,
  isAnimateCorrect = true,
  countWrongAnswer = 0,
  maxWrongAnswer,
  isPause = false,
  styleBody,
  containerStyle,
  ...button
}: Props) {
  const { look, isSpent, isWon, send } = useFeedback(
    { isCorrect, afterShake: isAnimateCorrect ? 'Active' : 'Disable', canRetry: false },
    isPause,
  );
  const isGivenAway = isCorrect && !!maxWrongAnswer && countWrongAnswer >= maxWrongAnswer;
  useDueEvent(isGivenAway ? REVEAL : undefined, send);

  const scale = useSharedValue(1);
  useEffect(() => {
    if (isWon && isAnimateCorrect) scale.set(withTiming(0, SHRINK));
  }, [isWon, isAnimateCorrect, scale]);
  const shrinking = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  return (
    <Animated.View style={[styles.box, containerStyle, shrinking]}>
      <FeedbackButton
        {...button}
        look={look}
        isLocked={isDisable || isSpent}
        borderRadius={ratioW(16)}
        styleBody={[styles.body, styleBody]}
        send={send}
        onPress={() => onPress?.(isCorrect)}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: { width: ratioW(327), alignSelf: 'center' },
  body: { minHeight: ratioH(64) },
});
