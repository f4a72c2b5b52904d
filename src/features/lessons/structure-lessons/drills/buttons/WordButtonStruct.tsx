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
   * On, a right button shrinks away and a wrong one looks as before. Off, both keep their verdict.
   */
  isAnimateCorrect?: boolean;
  /** How often the learner was wrong with this question; the step counts. */
  countWrongAnswer?: number;
  /** At this count the right button gives itself away. */
  maxWrongAnswer?: number;
}

/** The last wrong press has its shake first. */
const REVEAL = { event: 'reveal', after: 1000 } as const;
const SHRINK = { duration: 1000, easing: Easing.bezier(0.02, -0.2, 0.83, 0.67) };

/** One choice of a question with one right answer. It takes a single press. */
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
