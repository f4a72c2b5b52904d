import { useEffect, useState } from 'react';

/**
 * Whether the right answer shows. It takes the place of the learner's own, which they look back at for
 * so many milliseconds.
 */
export function useRevealed(isShowResult = false, after: number) {
  const [isRevealed, setRevealed] = useState(false);
  useEffect(() => {
    if (!isShowResult) return undefined;
    const timer = setTimeout(setRevealed, after, true);
    return () => clearTimeout(timer);
  }, [isShowResult, after]);
  return isRevealed;
}
