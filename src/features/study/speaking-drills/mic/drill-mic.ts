import { useEffect, useEffectEvent, useState, type Ref } from 'react';

import type { ResultBubblesHandle } from '#/media/speak-panel/use-result-bubbles';

/** The props that all record buttons of the drills have in common. */
export interface MicProps {
  /** Shows the bubbles above the button: the guide, and the drill's comments on an attempt. */
  ref?: Ref<ResultBubblesHandle>;
  /**
   * Ignores presses. A hidden button needs this, too, because a phone's hardware home key also presses it.
   */
  isDisable?: boolean;
  /** Called when an attempt begins. The microphone is about to open, so the drill has to stop its sounds. */
  onMicPressCustom?: () => void;
  /**
   * Called once at the end of each attempt, with or without a result. If there is one, `handleSend` is
   * called first. Whatever `onMicPressCustom` has locked can be unlocked here.
   */
  onAttemptEnd?: () => void;
}

/**
 * "judging" lasts from the end of the speech until the result, or until it is clear that there won't be one.
 */
export type Attempt = 'speaking' | 'judging' | undefined;

/** The state of the current attempt. Its end is reported even if the button unmounts during the attempt. */
export function useAttempt(onAttemptEnd?: () => void) {
  const [attempt, setAttempt] = useState<Attempt>();
  const isUnderWay = attempt !== undefined;

  const tellEnd = useEffectEvent(() => onAttemptEnd?.());
  useEffect(() => (isUnderWay ? () => tellEnd() : undefined), [isUnderWay]);
  return [attempt, setAttempt] as const;
}
