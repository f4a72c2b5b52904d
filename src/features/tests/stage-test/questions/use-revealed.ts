import { useEffect, useState } from 'react';

import { useTimers } from '#/hooks/timers';

/**
 * Whether the right answer shows. It takes the place of the learner's own, which they look back at for
 * so many milliseconds.
 */
export function useRevealed(isShowResult = false, lookBack: number) {
  const [isRevealed, setRevealed] = useState(false);
  const after = useTimers();
  useEffect(
    () => (isShowResult ? after(lookBack, () => setRevealed(true)) : undefined),
    [isShowResult, lookBack, after],
  );
  return isRevealed;
}
