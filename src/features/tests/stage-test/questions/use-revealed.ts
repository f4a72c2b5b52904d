import { useEffect, useState } from 'react';

import { useTimers } from '#/hooks/timers';

/**
 * Whether to show the right answer instead of the learner's own. Becomes true `lookBack` milliseconds after
 * the learner has opened an answered question to look back at it.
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
