import { useState, type ComponentProps } from 'react';

import { praise, tryAgain } from '#/components/steps/reactions';
import { useStepExit } from '#/components/steps/step-exit';
import { useTimers } from '#/hooks/timers';

import { useToast } from '../parts/FloatingToast';
import { learnLater } from '../parts/reactions';
import { scoreAfter, THREE_TRIES } from '../parts/scores';
import { FADE_IN } from '../parts/timing';
import { useStepResult, type ListenStepProps } from '../step';
import { FillSentence } from './FillSentence';

type Settings = Pick<ComponentProps<typeof FillSentence>, 'sound' | 'lastText' | 'textStyle'> & {
  /** All words of the word bank. Those for the blanks come first, in order. */
  words: readonly string[];
  /**
   * If set, the step ends by itself this many milliseconds after a right answer, unless the learner presses
   * the button first. The result is then saved when the step ends, not right after the check.
   */
  leavesAfter?: number;
};

/** A step with a sentence to fill. It reacts to each check, and scores and saves the result. */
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

  function handleCheck(wrong: number, isRight: boolean) {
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

  return (
    <FillSentence
      {...{ title, question, words, sound, lastText, textStyle, fading }}
      toast={toast}
      toastStays={1500}
      rightWords={words.slice(0, blanks)}
      onCheck={handleCheck}
      onFinish={() => finish(wrongCount)}
    />
  );
}
