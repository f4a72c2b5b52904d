import { useEffect, useEffectEvent } from 'react';

import { useTimers } from '#/hooks/timers';

import { useMiniGame } from '../mini-game';

/** Milliseconds in which a verdict is heard and seen before the world goes on. */
export const AFTER_VERDICT = 500;

/** While the learner speaks and is judged, the world's music falls silent. */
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
