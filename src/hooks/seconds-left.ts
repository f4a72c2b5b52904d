import { useEffect, useEffectEvent, useState } from 'react';

/** The seconds that are left. In place of 0, `onEnd` runs. Once stopped, it starts from the top. */
export function useSecondsLeft(seconds: number, isRunning: boolean, onEnd: () => void) {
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
