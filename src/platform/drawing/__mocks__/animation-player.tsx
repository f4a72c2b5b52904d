import { useEffect, useEffectEvent } from 'react';

import type { AnimationPlayerProps } from '../animation-player';

/** Milliseconds that every animation takes in tests. */
export const PLAYS = 4500;

export function AnimationPlayer({ loop = true, autoPlay = true, onFinish }: AnimationPlayerProps) {
  const finish = useEffectEvent(() => onFinish?.());
  useEffect(() => {
    if (loop || !autoPlay) return undefined;
    const timer = setTimeout(() => finish(), PLAYS);
    return () => clearTimeout(timer);
  }, [loop, autoPlay]);
  return null;
}
