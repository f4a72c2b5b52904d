import { useEffect, useEffectEvent, useRef, useState, type Ref } from 'react';

import type { ResultBubblesHandle } from '#/media/speak-panel/use-result-bubbles';
import { useSelector } from '#/store/selectors';

/** What the drills' record buttons share, whatever scores the learner. */
export interface MicProps {
  /** Shows the bubbles above the button: the guide, and the verdicts that the owner gives. */
  ref?: Ref<ResultBubblesHandle>;
  /** No press is taken. A button out of sight needs this too: a headset's key presses as well. */
  isDisable?: boolean;
  /** An attempt begins: the microphone is being opened, so silence your sounds. */
  onMicPressCustom?: () => void;
  /**
   * That attempt is over. It runs once for each, after `handleSend` where there was a result, and also
   * where none will come: free here what `onMicPressCustom` has locked. It tells how many attempts have
   * now ended in a row without a word heard.
   */
  onAttemptEnd?: (unheard: number) => void;
}

/** From so many unheard attempts in a row on, the microphone or the scoring seems out of order. */
const MOST_UNHEARD = 2;

/** Whether the learner may pass without a word, since nobody can hear them. */
export function useMayPass() {
  const [isUnheard, setUnheard] = useState(false);
  const isShut = useSelector(({ micPermission: { permissionStatusMic: status } }) =>
    ['blocked', 'unavailable'].includes(status ?? ''),
  );

  return {
    mayPass: isUnheard || isShut,
    /** To be told after each attempt. */
    noteUnheard(unheard: number) {
      if (unheard >= MOST_UNHEARD) setUnheard(true);
    },
  };
}

/** "judging" from the end of the speech until the result, or until it is clear that none will come. */
export type Attempt = 'speaking' | 'judging' | undefined;

/**
 * Where an attempt stands. Its end is told also when the button is taken away meanwhile. The third value
 * is to be called once the learner has been heard.
 */
export function useAttempt(onAttemptEnd?: (unheard: number) => void) {
  const [attempt, setAttempt] = useState<Attempt>();
  const isUnderWay = attempt !== undefined;
  const unheard = useRef(0);

  const tellEnd = useEffectEvent(() => onAttemptEnd?.(unheard.current));
  useEffect(() => {
    if (!isUnderWay) return undefined;
    unheard.current += 1;
    return () => tellEnd();
  }, [isUnderWay]);
  const noteHeard = () => {
    unheard.current = 0;
  };
  return [attempt, setAttempt, noteHeard] as const;
}
