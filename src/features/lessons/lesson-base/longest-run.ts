import { useRef } from 'react';

/**
 * Counts how many steps in a row the learner got right at the first try, and remembers the longest such run
 * of the lesson. The steps update `totalCorrect` themselves. Both counts can continue from an earlier part
 * of the lesson.
 */
export function useLongestRun(runBefore = 0, longestBefore = 0) {
  const totalCorrect = useRef(runBefore);
  const longest = useRef(longestBefore);

  return {
    totalCorrect,
    /** Must be called at the end of each step. Returns the longest run so far. */
    noteRun() {
      longest.current = Math.max(longest.current, totalCorrect.current);
      return longest.current;
    },
  };
}
