import { useEffect, useState } from 'react';

const SECOND = 1000;

/**
 * Counts down to 0. Returns the seconds that are left, and a function that restarts the countdown. It
 * measures by the clock, because timers stop while the learner reads the code in another app.
 */
export function useCountdown(seconds: number) {
  const [left, setLeft] = useState(seconds);
  const [endsAt, setEndsAt] = useState(() => Date.now() + seconds * SECOND);

  useEffect(() => {
    const timer = setInterval(() => {
      // Timers are never quite on time. Without rounding, the same second could be shown twice.
      const now = Math.max(0, Math.round((endsAt - Date.now()) / SECOND));
      setLeft(now);
      if (now === 0) clearInterval(timer);
    }, SECOND);
    return () => clearInterval(timer);
  }, [endsAt]);

  function restart() {
    setLeft(seconds);
    setEndsAt(Date.now() + seconds * SECOND);
  }

  return [left, restart] as const;
}
