import { useRef } from 'react';

/** The run of right first tries, which the steps count in place, and the longest one of a lesson. */
export function useLongestRun() {
  const totalCorrect = useRef(0);
  const longest = useRef(0);

  return {
    totalCorrect,
    /** Called at the end of each step; gives the longest run so far. */
    noteRun() {
      longest.current = Math.max(longest.current, totalCorrect.current);
      return longest.current;
    },
  };
}
