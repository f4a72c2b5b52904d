import { useEffect, useState } from 'react';

/** How long a second tap counts as part of a double tap, in milliseconds. */
const DOUBLE_TAP = 300;

/**
 * Whether something has been in front long enough to be pressed. The second tap of a double tap was meant
 * for what was there before, so it must neither press nor close what the first tap has opened. `after` sets
 * another delay, in milliseconds.
 */
export function useSettled(isInFront: boolean, after = DOUBLE_TAP) {
  const [isSettled, setSettled] = useState(false);

  useEffect(() => {
    if (!isInFront) return undefined;
    const timer = setTimeout(() => setSettled(true), after);
    return () => {
      clearTimeout(timer);
      setSettled(false);
    };
  }, [isInFront, after]);

  return isInFront && isSettled;
}
