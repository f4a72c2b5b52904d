import { useEffect, useEffectEvent } from 'react';

import { useTimers } from '#/hooks/timers';

import { useMiniGame } from '../mini-game';

/** How long a verdict is shown and heard before the talk and the music continue, in milliseconds. */
export const AFTER_VERDICT = 500;

/** Silences the world's music while the learner speaks, and until their take has been judged. */
export function useHushedMusic(isListening: boolean) {
  const { music } = useMiniGame();
  const hush = useEffectEvent((isHushed: boolean) => music.hush(isHushed));
  const after = useTimers();

  useEffect(() => {
    if (isListening) {
      hush(true);
      return undefined;
    }
    return after(AFTER_VERDICT, () => hush(false));
  }, [isListening, after]);

  useEffect(() => () => hush(false), []);
}
