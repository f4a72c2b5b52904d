import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

import { Sounds } from '#/assets/sounds';
import { Text } from '#/components/Text';
import { VOLUME_RIGHT_WRONG } from '#/constants/media';
import { playSound } from '#/platform/playback/sound';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pressable } from '../Pressable';
import { useShake } from './shake';

interface Props {
  title?: string;
  isCorrect?: boolean;
  /** Whether this answer is the learner's current choice. */
  isSelected?: boolean;
  /** Reveals the result. It never turns back to false, because the next question gets new buttons. */
  showRightAnswer?: boolean;
  /** Set while the answer can't be chosen yet. */
  isDisable?: boolean;
  onPress?: (title: string) => void;
  /** Called for presses while the answer can't be chosen yet. */
  onPressDisable?: () => void;
}

/** An opacity of 18 %, as the last two digits of a hex colour. */
const SHADOW_ALPHA = '2E';

/** How far a wrong choice swings, in degrees. */
const SWING = 4;

const LOOKS = {
  DEFAULT: {
    body: CommonColors.white,
    frame: CommonColors.border,
    shadow: CommonColors.black,
    text: CommonColors.gray2,
  },
  SELECTED: {
    body: CommonColors.white2,
    frame: CommonColors.gray11,
    shadow: CommonColors.gray11,
    text: CommonColors.peri,
  },
  RIGHT: {
    body: CommonColors.green2,
    frame: CommonColors.green,
    shadow: CommonColors.green3,
    text: CommonColors.green,
  },
  WRONG: {
    body: CommonColors.red2,
    frame: CommonColors.red3,
    shadow: CommonColors.red3,
    text: CommonColors.red3,
  },
  DISABLE: {
    body: CommonColors.gray3,
    frame: CommonColors.transparent,
    shadow: CommonColors.gray3,
    text: CommonColors.B_W1,
  },
};

/** One answer of a question that is only judged after the learner has confirmed a choice. */
export function GlobalButtonChoose({
  title = '',
  isCorrect = false,
  isSelected = false,
  showRightAnswer = false,
  isDisable = false,
  onPress,
  onPressDisable,
}: Props) {
  // Whether the answer looks chosen. A press sets this at once, without waiting for the parent to set
  // `isSelected`. It is reset when `isSelected` turns false or `isDisable` changes.
  const [isChosen, setChosen] = useState(isSelected);
  const [before, setBefore] = useState({ isSelected, isDisable });
  if (isSelected !== before.isSelected || isDisable !== before.isDisable) {
    setBefore({ isSelected, isDisable });
    setChosen(isSelected && !before.isSelected);
  }

  const sound = useEffectEvent(() => {
    if (!isSelected) return;
    playSound(isCorrect ? Sounds.right : Sounds.wrong, { volume: VOLUME_RIGHT_WRONG });
  });
  useEffect(() => {
    if (showRightAnswer) sound();
  }, [showRightAnswer]);

  const isJudged = showRightAnswer && (isSelected || isCorrect);
  const shaking = useShake(isJudged && !isCorrect, SWING);

  let look: keyof typeof LOOKS = 'DEFAULT';
  if (isJudged) look = isCorrect ? 'RIGHT' : 'WRONG';
  else if (showRightAnswer || isDisable) look = 'DISABLE';
  else if (isChosen) look = 'SELECTED';

  const press = () => {
    if (isDisable) return onPressDisable?.();
    setChosen(true);
    onPress?.(title);
  };

  const isBlocked = showRightAnswer || (look !== 'DEFAULT' && !onPressDisable);
  const { body, frame, shadow, text } = LOOKS[look];
  return (
    <Animated.View style={[styles.place, shaking]}>
      <Pressable
        role="radio"
        checked={isSelected || isChosen}
        label={isJudged ? `${title}: ${isCorrect ? 'đúng' : 'sai'}` : undefined}
        disabled={isBlocked}
        onPress={press}
        style={[
          styles.button,
          {
            backgroundColor: body,
            borderColor: frame,
            boxShadow: `0 3px 3px ${shadow}${SHADOW_ALPHA}`,
          },
        ]}
      >
        <Text size={16} weight="semibold" style={[styles.title, { color: text }]}>
          {title}
        </Text>
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { marginTop: ratioW(20), alignSelf: 'center' },
  button: {
    width: ratioW(327),
    // A minimum, so that a long answer isn't cut off.
    minHeight: ratioW(80),
    paddingHorizontal: ratioW(16),
    paddingVertical: ratioW(12),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(24),
    borderWidth: 2,
  },
  title: { textAlign: 'center' },
});
