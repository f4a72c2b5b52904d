import { use, useEffect, useEffectEvent, useState } from 'react';

import { StandsStill } from './timers';

/**
 * The seconds that are left. In place of 0, `onEnd` runs. Once stopped, also by what stands still, it
 * starts from the top.
 */
export function useSecondsLeft(seconds: number, isWanted: boolean, onEnd: () => void) {
  const isRunning = !use(StandsStill) && isWanted;
  const [passed, setPassed] = useState(0);
  const end = useEffectEvent(onEnd);

  useEffect(() => {
    if (!isRunning) return undefined;
    let ticks = 0;
    const timer = setInterval(() => {
      ticks += 1;
      if (ticks < seconds) {
        setPassed(ticks);
        return;
      }
      clearInterval(timer);
      end();
    }, 1000);
    return () => {
      clearInterval(timer);
      setPassed(0);
    };
  }, [seconds, isRunning]);

  return seconds - passed;
}
