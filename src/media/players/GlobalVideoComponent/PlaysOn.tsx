import { use, useState, type ReactNode } from 'react';

import { StandsStill } from '#/hooks/timers';

interface Props {
  isPlaying: boolean;
  children: ReactNode;
}

/** Lets a player that is already playing continue under a window, but doesn't let one start there. */
export function PlaysOn({ isPlaying, children }: Props) {
  const isCovered = use(StandsStill);
  const [isStill, setStill] = useState(isCovered);
  const next = isCovered && (isStill || !isPlaying);
  if (next !== isStill) setStill(next);
  return <StandsStill value={next}>{children}</StandsStill>;
}
