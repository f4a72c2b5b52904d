import { useEffect, useEffectEvent, useState, type Ref } from 'react';

import type { ResultBubblesHandle } from '#/media/speak-panel/use-result-bubbles';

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
   * where none will come: free here what `onMicPressCustom` has locked.
   */
  onAttemptEnd?: () => void;
}

/** "judging" from the end of the speech until the result, or until it is clear that none will come. */
export type Attempt = 'speaking' | 'judging' | undefined;

/** Where an attempt stands. Its end is told also when the button is taken away meanwhile. */
export function useAttempt(onAttemptEnd?: () => void) {
  const [attempt, setAttempt] = useState<Attempt>();
  const isUnderWay = attempt !== undefined;

  const tellEnd = useEffectEvent(() => onAttemptEnd?.());
  useEffect(() => (isUnderWay ? () => tellEnd() : undefined), [isUnderWay]);
  return [attempt, setAttempt] as const;
}
