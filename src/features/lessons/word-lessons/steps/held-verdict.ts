import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * Returns a function that passes the verdict on a recording to `take`. If the gap for the answer still shows
 * the last wrong try, the verdict waits until the gap has been cleared.
 */
export function useHeldVerdict(isGapTaken: boolean, take: (isRight: boolean) => void) {
  const held = useRef<boolean>(undefined);

  const release = useEffectEvent(() => {
    const isRight = held.current;
    held.current = undefined;
    if (isRight !== undefined) take(isRight);
  });
  useEffect(() => {
    if (!isGapTaken) release();
  }, [isGapTaken]);

  return (isRight: boolean) => {
    if (isGapTaken) held.current = isRight;
    else take(isRight);
  };
}
