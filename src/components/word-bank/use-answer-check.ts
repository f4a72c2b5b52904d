import { useEffect, useEffectEvent, useState } from 'react';

import { Sounds } from '#/assets/sounds';
import { useTimers } from '#/hooks/timers';
import { playAudio } from '#/media/global-audio';

/**
 * `complete` is checked by the bank itself, `submitted` by the screen's wish. `right` and `wrong`
 * are the bank's own results on show; after `done` the words stay as they are.
 */
type Stage = 'answering' | 'complete' | 'submitted' | 'right' | 'wrong' | 'done';

/** The last word comes to rest before the colours appear. */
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
  /** After a check that the screen has asked for. */
  isFail?: () => void;
  /** After a wrong answer that the bank has checked itself. */
  onReset: () => void;
}

/** Takes an answer from its last word to what follows from it. */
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
    /** A second tap on the last word can come before the words are locked. */
    cancel: () => setStage((now) => (now === 'complete' ? 'answering' : now)),
  };
}
