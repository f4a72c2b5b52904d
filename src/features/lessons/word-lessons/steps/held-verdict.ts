import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * A recording can be scored while the gap still shows the wrong try before it. Its verdict then
 * waits, and is taken when the gap is free.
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
