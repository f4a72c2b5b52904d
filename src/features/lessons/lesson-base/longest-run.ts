import { useRef } from 'react';

/**
 * The run of right first tries, which the steps count in place, and the longest one of a lesson. Both
 * may go on from an earlier part of the lesson.
 */
export function useLongestRun(runBefore = 0, longestBefore = 0) {
  const totalCorrect = useRef(runBefore);
  const longest = useRef(longestBefore);

  return {
    totalCorrect,
    /** Called at the end of each step; gives the longest run so far. */
    noteRun() {
      longest.current = Math.max(longest.current, totalCorrect.current);
      return longest.current;
    },
  };
}
