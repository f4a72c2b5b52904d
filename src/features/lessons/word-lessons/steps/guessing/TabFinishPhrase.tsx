import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { StepFrame } from '#/components/steps/StepFrame';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { useTimers } from '#/hooks/timers';

import type { StepProps } from '../../exercise';
import { ContinueBar } from '../ContinueBar';
import { LetterKeyboard } from '../letters/LetterKeyboard';
import { useLetterInput } from '../letters/use-letter-input';
import { QuestionPlaceholder } from '../QuestionPlaceholder';
import { useSavePractice } from '../save-practice';
import { SpeakComponent } from '../speak/SpeakComponent';
import { SentenceMeaning } from './SentenceMeaning';
import { useSpellingEnd } from './spelling-end';
import { SpellingQuestion } from './SpellingQuestion';
import { TypingArea, useTypingToast } from './TypingArea';

export type TabFinishPhraseProps = StepProps<
  'isLoading' | 'isTyping' | 'isPractice' | 'turnPlay' | 'levelMissionId' | 'type'
> & {
  /**
   * Ends the step after the word's recording. Otherwise the translation appears, and the learner presses a
   * button to continue.
   */
  endsByItself?: boolean;
};

/** The number of wrong tries after which the translation appears as a hint. */
const TRIES_WITHOUT_MEANING = 2;
/**
 * How long the keyboard takes to slide out, in milliseconds. It is slow enough that a finger on its way to a
 * key doesn't hit the button that replaces the keyboard.
 */
const KEYBOARD_EXIT = 600;

/** The learner completes a sentence by typing or saying the missing word. */
export const TabFinishPhrase = ({ isLoading, ...exercise }: TabFinishPhraseProps) =>
  isLoading ? <QuestionPlaceholder /> : <Exercise {...exercise} />;

function Exercise({
  data = {},
  onNext,
  isTyping = true,
  endsByItself = false,
  ...practice
}: TabFinishPhraseProps) {
  const { leave, fading, onDone, handleAudio } = useSpellingEnd(data.audio, onNext, {
    endsByItself,
  });
  const after = useTimers();
  const savePractice = useSavePractice({ data, ...practice });
  const [toast, react] = useTypingToast();
  const [wrongTries, setWrongTries] = useState(0);
  const [isKeyboardGone, setKeyboardGone] = useState(false);

  const exit = useSharedValue(0);
  const sliding = useAnimatedStyle(() => ({
    opacity: 1 - exit.get(),
    transform: [{ translateY: `${exit.get() * 100}%` }],
  }));
  function removeKeyboard() {
    const duration = isTyping ? KEYBOARD_EXIT : 0;
    exit.set(withTiming(1, { duration, easing: Easing.in(Easing.quad) }));
    after(duration, () => setKeyboardGone(true));
  }

  const letters = useLetterInput({
    word: data.word,
    isTyping,
    onSubmit(isRight, wrongCount) {
      react(isRight, wrongCount);
      if (wrongCount) setWrongTries(wrongCount);
      if (!isRight) return;
      if (endsByItself) onDone();
      else removeKeyboard();
    },
  });
  const isWaiting = letters.isDone && !endsByItself;
  const keys = useOutOfSight(isWaiting);

  function close() {
    if (leave()) savePractice(wrongTries === 0);
  }

  function footer() {
    const goOn = <ContinueBar isOffered onPress={close} />;
    if (!isTyping) {
      return isWaiting ? (
        goOn
      ) : (
        <SpeakComponent word={letters.word} onSpeakFinish={letters.takeSpoken} />
      );
    }
    return (
      <TypingArea toast={toast}>
        {/* The keyboard's space stays reserved, so that the sentence and the toast don't move. */}
        <View style={styles.keyboardRoom}>
          <Animated.View {...keys} style={sliding}>
            <LetterKeyboard {...letters.keyboard} />
          </Animated.View>
          {isKeyboardGone && <View style={styles.inItsPlace}>{goOn}</View>}
        </View>
      </TypingArea>
    );
  }

  const [textBegin, ...rest] = (data.question ?? '').split('_');
  return (
    <StepFrame fading={fading} footer={footer()}>
      <SpellingQuestion
        {...letters.view}
        instruction={data.description ?? 'Hoàn thành câu sau'}
        isPractice={practice.isPractice}
        isTyping={isTyping}
        data={{
          word: letters.word,
          // If the question has no "_" for the gap, the gap comes after it.
          textBegin: textBegin && rest.length === 0 ? `${textBegin} ` : textBegin,
          textAfter: rest.at(-1),
        }}
        isRandomInit={false}
        handleAudio={handleAudio}
      >
        {data.sentence_vi ? (
          <SentenceMeaning
            text={data.sentence_vi}
            isShown={isWaiting || wrongTries >= TRIES_WITHOUT_MEANING}
          />
        ) : null}
      </SpellingQuestion>
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  keyboardRoom: { overflow: 'hidden' },
  inItsPlace: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
