import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { ChipBank } from '#/components/sentences/ChipBank';
import { GlobalJoinWord, type GlobalJoinWordHandle } from '#/components/sentences/GlobalJoinWord';
import { praise, tryAgain } from '#/components/steps/reactions';
import { useStepExit } from '#/components/steps/step-exit';
import { useShuffled } from '#/hooks/shuffled';
import { useTimers } from '#/hooks/timers';
import { ratioH, ratioW } from '#/theme/scale';

import { useToast } from '../parts/FloatingToast';
import { learnLater } from '../parts/reactions';
import { scoreAfter, THREE_TRIES } from '../parts/scores';
import { StepButton } from '../parts/StepButton';
import { FADE_IN } from '../parts/timing';
import { useStepResult, type ListenStepProps } from '../step';
import { StepLayout } from './StepLayout';

interface Settings {
  /** Those for the blanks come first, in their order. */
  words: readonly string[];
  /** What the sentence is heard from. */
  sound: ReactNode;
  /** On the button once there is nothing more to check. */
  lastText: string;
  /** Milliseconds after a right answer. Such a step saves its result when it leaves. */
  leavesAfter?: number;
  /** Of the sentence. */
  textStyle?: StyleProp<TextStyle>;
}

/** A sentence that is heard, whose blanks are filled with the words of a bank. */
export function FillStep({
  words,
  sound,
  lastText,
  leavesAfter,
  textStyle,
  ...step
}: ListenStepProps<{ title?: string; question?: string }> & Settings) {
  const { title, question = '' } = step.data;
  const blanks = question.split('_').length - 1;
  const rightWords = words.slice(0, blanks);
  const bank = useShuffled(words);

  const sentence = useRef<GlobalJoinWordHandle>(null);
  const [placed, setPlaced] = useState(() => Array<string>(blanks).fill(''));
  const [isChecked, setChecked] = useState(false);
  const [isOver, setOver] = useState(false);
  const [wrongCount, setWrongCount] = useState(0);

  const [toast, say] = useToast();
  const after = useTimers();
  const result = useStepResult(step);
  const { leave, fading } = useStepExit(step.onNext, { fadeIn: FADE_IN });

  function finish(wrong: number) {
    if (!leave({ fade: 0 })) return;
    result.count(wrong === 0);
    result.save(scoreAfter(wrong));
  }

  function handleAfterFill(wrong: number, isRight: boolean) {
    setWrongCount(wrong);
    const isLastTry = wrong >= THREE_TRIES.length;
    if (isRight) say(praise());
    else say(isLastTry ? learnLater() : tryAgain());
    if (leavesAfter === undefined) {
      if (isRight || isLastTry) result.save(scoreAfter(wrong));
    } else if (isRight) {
      after(leavesAfter, () => finish(wrong));
    }
  }

  function press() {
    if (isOver) return finish(wrongCount);
    setChecked(!isChecked);
    if (isChecked) sentence.current?.handleTryAgain();
    else sentence.current?.handleSubmit();
  }

  const checkText = isChecked ? 'Làm lại' : 'Kiểm tra';
  return (
    <StepLayout
      fading={fading}
      title={title}
      toast={toast}
      toastStays={1500}
      sound={sound}
      button={
        <StepButton
          text={isOver ? lastText : checkText}
          disabled={placed.includes('')}
          onPress={press}
        />
      }
    >
      <GlobalJoinWord
        ref={sentence}
        content={question}
        rightWord={rightWords}
        historyReplace={placed}
        setHistoryReplace={setPlaced}
        handleAfterFill={handleAfterFill}
        setShowNext={setOver}
        setSubmit={setChecked}
        isDisable={isOver}
        styleTitle={textStyle}
        styleSelected={textStyle}
      />
      <ChipBank
        words={bank}
        placed={placed}
        onFill={(word) => sentence.current?.handleFill(word)}
        style={styles.bank}
      />
    </StepLayout>
  );
}

const styles = StyleSheet.create({
  bank: { marginTop: ratioH(24), paddingHorizontal: ratioW(16) },
});
