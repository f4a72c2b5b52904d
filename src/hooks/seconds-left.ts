import { use, useEffect, useEffectEvent, useState } from 'react';

import { StandsStill } from './timers';

/**
 * The seconds that are left. In place of 0, `onEnd` runs. Once stopped, also by what stands still, it
 * keeps the last number in sight, and starts from the top the next time.
 */
export function useSecondsLeft(seconds: number, isWanted: boolean, onEnd: () => void) {
  const from = !use(StandsStill) && isWanted ? seconds : undefined;
  const [count, setCount] = useState({ from, passed: 0 });
  const end = useEffectEvent(onEnd);

  // Not from an effect: the old number would show for a moment when a new count begins.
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
