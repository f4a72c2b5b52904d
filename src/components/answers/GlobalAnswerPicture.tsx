import { useEffect, useEffectEvent, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Sounds } from '#/assets/sounds';
import { Shimmer } from '#/components/loaders/Shimmer';
import { VOLUME_RIGHT_WRONG } from '#/constants/media';
import { useDueEvent } from '#/hooks/due-event';
import { playSound } from '#/platform/playback/sound';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pressable } from '../Pressable';
import { verdictName } from './AnswerRow';
import { pictureCard, START, type PictureCardEvent } from './picture-card';
import { PictureFace } from './PictureFace';
import { useShake } from './shake';

interface Props {
  uri?: string;
  /** The picture's name for screen readers. */
  label: string;
  /** The text to show if the picture is missing or can't be loaded. */
  words?: string;
  isCorrect?: boolean;
  onPress?: (isCorrect: boolean) => void;
  /** How many wrong answers the learner has given to this question. The screen counts them. */
  countWrongAnswer?: number;
  isDisable?: boolean;
  /** Disables the picture and dims it, because the learner must do something else first. */
  customDisable?: boolean;
  /** Shows a placeholder while the question itself is loading. */
  isLoading?: boolean;
}

/** The number of wrong answers after which the right picture reveals itself. */
const MAX_WRONG = 3;
/** How far a wrong picture swings, in degrees. */
const SWING = 3;
const SHIMMER_MS = 1500;

/** One of the pictures that the learner can choose as an answer. It judges a press itself. */
export function GlobalAnswerPicture({
  uri,
  label,
  words,
  isCorrect = true,
  onPress,
  countWrongAnswer,
  isDisable = false,
  customDisable = false,
  isLoading = false,
}: Props) {
  const [{ look, isDone, due }, send] = useReducer(
    (before: typeof START, event: PictureCardEvent) => pictureCard(before, event, isCorrect),
    START,
  );
  useDueEvent(due, send);
  const shaking = useShake(look === 'faded', SWING);

  const giveAway = useEffectEvent(() => {
    if (isCorrect && countWrongAnswer === MAX_WRONG) send('giveAway');
  });
  useEffect(() => giveAway(), [countWrongAnswer]);

  if (isLoading) {
    return (
      <View style={styles.frame}>
        <Shimmer sweepMs={SHIMMER_MS} />
      </View>
    );
  }

  const isBlocked = isDisable || customDisable || isDone;
  const press = () => {
    // `disabled` doesn't cancel a press that a second finger has already begun.
    if (isBlocked) return;
    send('press');
    playSound(isCorrect ? Sounds.right : Sounds.wrong, { volume: VOLUME_RIGHT_WRONG });
    onPress?.(isCorrect);
  };

  const isJudged = look === 'marked' || look === 'faded';
  const verdict = isCorrect ? 'right' : 'wrong';
  return (
    <Animated.View style={shaking}>
      <Pressable
        label={isJudged ? `${label}: ${verdictName(verdict)}` : label}
        activeOpacity={0.5}
        delayPressIn={0}
        disabled={isBlocked}
        onPressIn={() => send('touch')}
        onPressOut={() => send('touchEnd')}
        onPress={press}
        style={[styles.frame, look === 'held' && styles.held, customDisable && styles.dimmed]}
      >
        <PictureFace
          uri={uri}
          words={words}
          isFaint={isJudged}
          verdict={look === 'marked' ? verdict : undefined}
        />
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: ratioW(158.5),
    height: ratioW(107),
    overflow: 'hidden',
    borderWidth: 2,
    borderColor: CommonColors.transparent,
    borderRadius: ratioW(16),
  },
  held: { borderColor: CommonColors.peri },
  dimmed: { opacity: 0.4 },
});
