import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * Returns a press handler that waits while a take is being judged, so that a learner who moves on early
 * doesn't lose the take.
 */
export function usePressAfter(isJudging: boolean, press?: () => void) {
  const isDue = useRef(false);
  const takeEffect = useEffectEvent(() => {
    if (!isDue.current) return;
    isDue.current = false;
    press?.();
  });
  useEffect(() => {
    if (!isJudging) takeEffect();
  }, [isJudging]);

  return () => {
    if (isJudging) isDue.current = true;
    else press?.();
  };
}
