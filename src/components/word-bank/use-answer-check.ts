import { useEffect, useEffectEvent, useState } from 'react';

import { Sounds } from '#/assets/sounds';
import { useTimers } from '#/hooks/timers';
import { playAudio } from '#/media/global-audio';

/**
 * The stage that the answer has reached. `complete`: all words are placed, and the bank is about to check
 * them. `submitted`: the screen has asked for a check. `right` and `wrong`: the bank shows the result of its
 * own check. `done`: the words can't be moved any more.
 */
type Stage = 'answering' | 'complete' | 'submitted' | 'right' | 'wrong' | 'done';

/** The check waits this many milliseconds, while the last word moves towards its place. */
const CHECK_AFTER = 130;
const SHOWN_FOR = 1500;

const DUE: Partial<Record<Stage, number>> = {
  complete: CHECK_AFTER,
  submitted: CHECK_AFTER,
  right: SHOWN_FOR,
  wrong: SHOWN_FOR,
};

interface Check {
  isSubmit?: boolean;
  isRight: () => boolean;
  showToast?: (isRight: boolean) => void;
  handleNext?: () => void;
  /** Called when a check that the screen asked for finds a wrong answer. */
  isFail?: () => void;
  /** Called after the bank has checked a wrong answer by itself and has shown the result. */
  onReset: () => void;
}

/** Checks the finished answer, shows the result, and then continues or lets the learner try again. */
export function useAnswerCheck(check: Check) {
  const { isSubmit = false } = check;
  const [stage, setStage] = useState<Stage>('answering');
  const after = useTimers();

  const [wasSubmit, setWasSubmit] = useState(false);
  if (isSubmit !== wasSubmit) {
    setWasSubmit(isSubmit);
    if (isSubmit) setStage('submitted');
  }

  function judge() {
    const isRight = check.isRight();
    playAudio(isRight ? Sounds.right : Sounds.wrong);
    check.showToast?.(isRight);
    return isRight;
  }

  const moveOn = useEffectEvent(() => {
    switch (stage) {
      case 'complete':
        return setStage(judge() ? 'right' : 'wrong');
      case 'submitted':
        setStage('done');
        return judge() ? check.handleNext?.() : check.isFail?.();
      case 'right':
        setStage('done');
        return check.handleNext?.();
      case 'wrong':
        setStage('answering');
        return check.onReset();
    }
  });

  useEffect(() => {
    const due = DUE[stage];
    return due === undefined ? undefined : after(due, () => moveOn());
  }, [stage, after]);

  return {
    isLocked: stage !== 'answering',
    isResultShown: stage === 'right' || stage === 'wrong' || stage === 'done',
    start: () => setStage('complete'),
    /**
     * Cancels a check that is still to come, because the learner has taken a word out of the answer just
     * before the words were locked.
     */
    cancel: () => setStage((now) => (now === 'complete' ? 'answering' : now)),
  };
}
