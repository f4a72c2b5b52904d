import { useRef } from 'react';

/**
 * Keeps the longest streak of steps that the learner got right at the first try. `totalCorrect` is the
 * current streak, which the steps update themselves. Both can continue from an earlier part of the lesson.
 */
export function useLongestRun(runBefore = 0, longestBefore = 0) {
  const totalCorrect = useRef(runBefore);
  const longest = useRef(longestBefore);

  return {
    totalCorrect,
    /** Must be called at the end of each step. Returns the longest streak so far. */
    noteRun() {
      longest.current = Math.max(longest.current, totalCorrect.current);
      return longest.current;
    },
  };
}
