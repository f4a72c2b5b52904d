import { use, useEffect, useEffectEvent, useState } from 'react';

import { StandsStill } from './timers';

/**
 * Counts down the seconds while `isWanted` is true, and runs `onEnd` instead of showing 0. While the
 * countdown is stopped or at rest, its last number stays visible. Afterwards it starts again from the top.
 */
export function useSecondsLeft(seconds: number, isWanted: boolean, onEnd: () => void) {
  const from = !use(StandsStill) && isWanted ? seconds : undefined;
  const [count, setCount] = useState({ from, passed: 0 });
  const end = useEffectEvent(onEnd);

  // Resets the count while rendering. In an effect, the old number would be visible for a moment when a new
  // countdown begins.
  if (from !== count.from) setCount({ from, passed: from === undefined ? count.passed : 0 });

  useEffect(() => {
    if (from === undefined) return undefined;
    let ticks = 0;
    const timer = setInterval(() => {
      ticks += 1;
      if (ticks < from) {
        setCount({ from, passed: ticks });
        return;
      }
      clearInterval(timer);
      end();
    }, 1000);
    return () => clearInterval(timer);
  }, [from]);

  return seconds - count.passed;
}
