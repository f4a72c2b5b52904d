import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * A press that counts, but takes effect only when no take is being judged any more: whoever moves on early
 * doesn't lose it.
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
