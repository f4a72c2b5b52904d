import { useEffect, useState } from 'react';

/** Milliseconds in which a second tap still belongs to the first. */
const DOUBLE_TAP = 300;

/**
 * Whether something has been in front long enough to be pressed. The second tap of a double tap was
 * meant for what lay there before: it must neither press nor close what the first one has opened.
 * Other things may hold for longer before they count.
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
