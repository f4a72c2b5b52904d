import type { DueEvent } from '#/hooks/due-event';

/** What the learner has put into the gaps of a sentence, and what became of it. */
export interface Filling {
  /** The pieces put in so far, in order: letter groups of one word, or whole words. */
  pieces: readonly string[];
  /** Put in at once, not chip by chip: there is no last chip to take back. */
  isWhole: boolean;
  verdict?: 'right' | 'wrong';
  /** Judged tries so far. */
  attempts: number;
  /** The answer stands faintly in the gaps until the learner goes on. */
  isHinted: boolean;
  /** The answer is shown for good. */
  isRevealed: boolean;
  due?: DueEvent<FillingEvent>;
}

export type FillingEvent =
  | { type: 'add' | 'replace'; text: string }
  | { type: 'takeBack' | 'clear' | 'newSentence' | 'hideHint' | 'retry' | 'reveal' | 'solve' };

export interface FillingRules {
  right: string;
  /** What stands between two pieces of the answer. */
  separator: '' | ' ';
  isComplete: (pieces: readonly string[]) => boolean;
  /** What follows a judged try; the first is number 1. */
  next: (attempt: number, isRight: boolean) => DueEvent<FillingEvent> | undefined;
}

/** The wrong answer stays long enough to be compared with the sentence. */
export const RETRY: DueEvent<FillingEvent> = { event: { type: 'retry' }, after: 2000 };

/** After this many tries the hint stays while the learner fills the gap. */
const TRIES_WITHOUT_HELP = 3;

export const EMPTY: Filling = {
  pieces: [],
  isWhole: false,
  attempts: 0,
  isHinted: false,
  isRevealed: false,
};

function judge(filling: Filling, { right, separator, isComplete, next }: FillingRules): Filling {
  if (!isComplete(filling.pieces)) return filling;
  const isRight = filling.pieces.join(separator) === right;
  const attempts = filling.attempts + 1;
  const due = next(attempts, isRight);
  return {
    ...filling,
    attempts,
    verdict: isRight ? 'right' : 'wrong',
    // A copy, so that each wrong answer stays for its own time and not for the rest of the last one's.
    due: due && { ...due },
  };
}

export function fill(filling: Filling, event: FillingEvent, rules: FillingRules): Filling {
  const { attempts, isHinted, isRevealed, pieces, verdict } = filling;
  const empty = { ...EMPTY, attempts };
  const isRevealDue = filling.due?.event.type === 'reveal';
  const isOver = isRevealed || isRevealDue || verdict === 'right';
  // What comes while a wrong answer waits to be cleared belongs to the next try.
  const isNewTry = verdict === 'wrong' && !!filling.due;

  switch (event.type) {
    case 'add':
    case 'replace': {
      if (isOver) return filling;
      const isWhole = event.type === 'replace';
      const before = isWhole || isNewTry ? [] : pieces;
      const keepsHint = isHinted && attempts >= TRIES_WITHOUT_HELP;
      return judge(
        { ...empty, pieces: [...before, event.text], isWhole, isHinted: keepsHint },
        rules,
      );
    }
    case 'takeBack':
      if (isOver || filling.isWhole || !pieces.length) return filling;
      return { ...empty, pieces: pieces.slice(0, -1), isHinted };
    case 'clear':
      return { ...empty, isRevealed, due: isRevealDue ? filling.due : undefined };
    case 'newSentence':
      return empty;
    case 'hideHint':
      return { ...filling, isHinted: false };
    case 'retry':
      return { ...empty, isHinted: true };
    case 'reveal':
      return { ...empty, isRevealed: true };
    case 'solve':
      return judge({ ...empty, pieces: [rules.right], isWhole: true }, rules);
  }
}
