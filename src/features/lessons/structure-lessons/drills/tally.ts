import { useRef, useState } from 'react';

/** The places of the answers that were picked, in the order of the picks. */
export interface Tally {
  right: readonly number[];
  wrong: readonly number[];
}

interface Rules {
  /** From then on no pick counts. */
  isDecided: (tally: Tally) => boolean;
  /** A wrong answer counts each time it is picked, not only the first. */
  canRetry?: boolean;
}

/**
 * The picks of a drill. Two fingers can answer before anything is drawn anew, so each pick is held
 * against those before it at once, and not by disabling the buttons.
 */
export function useTally({ isDecided, canRetry = false }: Rules) {
  const [tally, setTally] = useState<Tally>({ right: [], wrong: [] });
  const latest = useRef(tally);

  return {
    tally,
    isDecided: isDecided(tally),
    /** Gives the tally with this pick, or nothing when it doesn't count. */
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
