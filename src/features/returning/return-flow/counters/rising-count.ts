import { useEffect, useState } from 'react';
import { Easing } from 'react-native-reanimated';

/** How long the number waits before it rises, and how long it takes to rise, in milliseconds. */
const STANDS = 3000;
const RISES = 1000;
const TICK = 25;

/** Returns a number that waits at `from` for a moment and then counts up to `to`. */
export function useRisingCount(from: number, to: number) {
  const [count, setCount] = useState(from);

  useEffect(() => {
    if (to <= from) return undefined;
    let ticking: ReturnType<typeof setInterval>;
    const waiting = setTimeout(() => {
      const startedAt = Date.now();
      ticking = setInterval(() => {
        const share = Math.min((Date.now() - startedAt) / RISES, 1);
        setCount(Math.round(from + (to - from) * Easing.ease(share)));
        if (share === 1) clearInterval(ticking);
      }, TICK);
    }, STANDS);
    return () => {
      clearTimeout(waiting);
      clearInterval(ticking);
    };
  }, [from, to]);

  return count;
}
