import { useEffect, useEffectEvent, useLayoutEffect, useReducer } from 'react';
import { StyleSheet, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { Sounds } from '#/assets/sounds';
import { Text } from '#/components/Text';
import { VOLUME_RIGHT_WRONG } from '#/constants/media';
import { useDueEvent } from '#/hooks/due-event';
import { playSound } from '#/platform/playback/sound';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pressable } from '../Pressable';
import { answerCard, START, type AnswerCardEvent } from './answer-card';
import { useShake } from './shake';

export interface GlobalAnswerProps {
  title?: string;
  /** Shown under the title once the card is revealed. */
  content?: string;
  isCorrect?: boolean;
  onPress?: (isCorrect: boolean, title?: string) => void;
  /** How many wrong answers the learner has given to this question. The screen counts them. */
  countWrongAnswer?: number;
  /** The number of wrong answers after which the right card reveals itself. */
  maxWrongAnswer?: number;
  isDisable?: boolean;
  /** Disables the card, and dims it. */
  customDisable?: boolean;
  /**
   * `false` locks the card. When it changes back to `true`, the card is unlocked, even if a press had locked
   * it.
   */
  canClick?: boolean;
  /** Makes `content` the main line once the card is revealed. */
  isReverseTitle?: boolean;
  /** How far a wrong card swings, in degrees. */
  rotate?: number;
  width?: DimensionValue;
  borderRadius?: number;
  /** The card's style. Its `height` is a minimum, so that a long answer isn't cut off. */
  containerStyle?: StyleProp<ViewStyle>;
  innerStyle?: StyleProp<ViewStyle>;
}

const SWING = 7;

interface Colors {
  body: string;
  frame: string;
  text: string;
  shadow?: string;
}

const LOOKS = {
  idle: {
    body: CommonColors.transparent,
    frame: CommonColors.border,
    text: CommonColors.gray1,
  },
  pressed: { body: CommonColors.white1, frame: CommonColors.gray11, text: CommonColors.blue1 },
  right: {
    body: CommonColors.green2,
    frame: CommonColors.green,
    text: CommonColors.green,
    shadow: CommonColors.green3,
  },
  wrong: {
    body: CommonColors.red2,
    frame: CommonColors.red3,
    text: CommonColors.red3,
    shadow: CommonColors.red3,
  },
  greyed: {
    body: CommonColors.gray3,
    frame: CommonColors.transparent,
    text: CommonColors.B_W1,
  },
} satisfies Record<string, Colors>;

/**
 * One answer of a multiple-choice question. It judges a press itself, and reports the result to the screen.
 */
export function GlobalAnswer({
  title,
  content,
  isCorrect = false,
  onPress,
  countWrongAnswer,
  maxWrongAnswer = 3,
  isDisable = false,
  customDisable = false,
  canClick = true,
  isReverseTitle = false,
  rotate,
  width = ratioW(165.5),
  borderRadius = ratioW(24),
  containerStyle,
  innerStyle,
}: GlobalAnswerProps) {
  const [card, send] = useReducer(
    (before: typeof START, event: AnswerCardEvent) => answerCard(before, event, isCorrect),
    START,
  );
  useDueEvent(card.due, send);

  // A layout effect, so that a new question never shows the look of the previous one, not even for a frame.
  useLayoutEffect(() => send('newQuestion'), [title, content]);
  useLayoutEffect(() => send(canClick ? 'unlock' : 'lock'), [canClick]);

  const giveAway = useEffectEvent(() => {
    if (isCorrect && countWrongAnswer === maxWrongAnswer) send('giveAway');
  });
  useEffect(() => giveAway(), [countWrongAnswer]);

  const isRevealed = card.look === 'revealed' || card.look === 'greyed';
  const shaking = useShake(card.look === 'revealed' && !isCorrect, rotate || SWING);

  const press = () => {
    send('press');
    playSound(isCorrect ? Sounds.right : Sounds.wrong, { volume: VOLUME_RIGHT_WRONG });
    onPress?.(isCorrect, title);
  };

  const judged = isCorrect ? 'right' : 'wrong';
  const colors: Colors = LOOKS[card.look === 'revealed' ? judged : card.look];
  const isSwapped = isRevealed && isReverseTitle && !!content;
  const [main, second] = isSwapped ? [content, title] : [title, content];
  const { height = ratioW(87) } = StyleSheet.flatten(containerStyle) ?? {};
  const isBlocked = isDisable || customDisable || card.isLocked;

  return (
    <Pressable
      label={isRevealed ? `${title}: ${isCorrect ? 'đúng' : 'sai'}` : undefined}
      activeOpacity={1}
      delayPressIn={0}
      disabled={isBlocked}
      onPressIn={() => send('touch')}
      onPressOut={() => send('touchEnd')}
      onPress={press}
      style={[
        { width, borderRadius },
        customDisable && styles.dimmed,
        containerStyle,
        { height: 'auto', minHeight: height },
      ]}
    >
      <Animated.View
        style={[
          styles.body,
          { borderRadius, backgroundColor: colors.body, borderColor: colors.frame },
          colors.shadow && { boxShadow: `0 ${ratioW(3)}px ${ratioW(3)}px ${colors.shadow}2E` },
          innerStyle,
          shaking,
        ]}
      >
        <Text size={16} weight="semibold" style={[styles.main, { color: colors.text }]}>
          {main}
        </Text>
        {isRevealed && !!second && (
          <Text size={14} style={[styles.second, { color: colors.text }]}>
            {second}
          </Text>
        )}
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  dimmed: { opacity: 0.4 },
  body: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: ratioW(8),
    borderWidth: 2,
  },
  main: { textAlign: 'center', maxWidth: '85%' },
  second: { textAlign: 'center', maxWidth: '85%', marginTop: ratioW(2) },
});
