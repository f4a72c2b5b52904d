import { use, useEffect, useEffectEvent, useState } from 'react';

import { StandsStill } from './timers';

/**
 * Counts down the seconds while `isWanted` is true, and runs `onEnd` instead of showing 0. When it is
 * stopped, or at rest, the last number stays visible. The next countdown starts from the top.
 */
export function useSecondsLeft(seconds: number, isWanted: boolean, onEnd: () => void) {
  const from = !use(StandsStill) && isWanted ? seconds : undefined;
  const [count, setCount] = useState({ from, passed: 0 });
  const end = useEffectEvent(onEnd);

  // This can't be done in an effect: when a new countdown begins, the old number would be visible for a
  // moment.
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
