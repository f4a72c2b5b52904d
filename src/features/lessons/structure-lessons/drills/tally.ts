import { useRef, useState } from 'react';

/** The places of the picked answers, in the order in which they were picked. */
export interface Tally {
  right: readonly number[];
  wrong: readonly number[];
}

interface Rules {
  /** Whether the drill is over. No more picks count then. */
  isDecided: (tally: Tally) => boolean;
  /** Whether a wrong answer counts each time it is picked, not only the first time. */
  canRetry?: boolean;
}

/**
 * Keeps the picks of a drill. Two fingers can pick answers before the next render disables the buttons, so
 * each pick is checked against the earlier ones immediately.
 */
export function useTally({ isDecided, canRetry = false }: Rules) {
  const [tally, setTally] = useState<Tally>({ right: [], wrong: [] });
  const latest = useRef(tally);

  return {
    tally,
    isDecided: isDecided(tally),
    /** Adds a pick. Returns the new tally, or undefined if the pick doesn't count. */
    pick(place: number, isCorrect: boolean) {
      const before = latest.current;
      const side = isCorrect ? 'right' : 'wrong';
      const isRepeated = before[side].includes(place) && (isCorrect || !canRetry);
      if (isRepeated || isDecided(before)) return undefined;

      const after: Tally = { ...before, [side]: [...before[side], place] };
      latest.current = after;
      setTally(after);
      return { ...after, isDecided: isDecided(after) };
    },
  };
}
