import type { DueEvent } from '#/hooks/due-event';
import { answerText, isSameAnswer } from '#/utils/answers';
import { plainText } from '#/utils/texts';

/** The state of a sentence with gaps: what the learner has put into them, and how it was judged. */
export interface Filling {
  /** The pieces put in so far, in order: letter groups of one word, or whole words. */
  pieces: readonly string[];
  /** Whether the answer was put in as a whole, not chip by chip. Then there is no last chip to take back. */
  isWhole: boolean;
  verdict?: 'right' | 'wrong';
  /** The number of tries that have been judged. */
  attempts: number;
  /** Whether the right answer shows faintly in the gaps, as a hint. */
  isHinted: boolean;
  /** Whether the right answer is shown for good. */
  isRevealed: boolean;
  due?: DueEvent<FillingEvent>;
}

export type FillingEvent =
  | { type: 'add' | 'replace'; text: string }
  | { type: 'takeBack' | 'clear' | 'newSentence' | 'hideHint' | 'retry' | 'reveal' | 'solve' };

export interface FillingRules {
  right: string;
  /** What is between two pieces of the complete answer. */
  separator: '' | ' ';
  isComplete: (pieces: readonly string[]) => boolean;
  /** Returns the event that follows a judged try, if any. Tries are counted from 1. */
  next: (attempt: number, isRight: boolean) => DueEvent<FillingEvent> | undefined;
}

/** Clears a wrong answer for another try, after enough time to compare it with the sentence. */
export const RETRY: DueEvent<FillingEvent> = { event: { type: 'retry' }, after: 2000 };

/** After this many tries, the hint stays visible while the learner fills the gap. */
const TRIES_WITHOUT_HELP = 3;

export const EMPTY: Filling = {
  pieces: [],
  isWhole: false,
  attempts: 0,
  isHinted: false,
  isRevealed: false,
};

/**
 * Whether the pieces are as long as the answer, so that they can be judged. Each of their spaces counts,
 * because a wrong answer may have them all at its end, where `plainText` drops them.
 */
export function isLongEnough(pieces: readonly string[], right: string) {
  const text = pieces.join('');
  const answer = answerText(right);
  const countLetters = (some: string) => plainText(some).replaceAll(' ', '').length;
  const letters = countLetters(text);
  const spaces = text.split(/\s/).length - 1;
  return answer !== '' && letters >= countLetters(answer) && letters + spaces >= answer.length;
}

/** Whether the pieces are the right answer, in this order. */
export const isRightFilling = (
  pieces: readonly string[],
  { right, separator }: Pick<FillingRules, 'right' | 'separator'>,
) => isSameAnswer(pieces.join(separator), right);

function judge(filling: Filling, rules: FillingRules): Filling {
  if (!rules.isComplete(filling.pieces)) return filling;
  const isRight = isRightFilling(filling.pieces, rules);
  const attempts = filling.attempts + 1;
  const due = rules.next(attempts, isRight);
  return {
    ...filling,
    attempts,
    verdict: isRight ? 'right' : 'wrong',
    // A copy, because only a new object restarts the timer. Otherwise a second wrong answer would be cleared
    // at the time that was set for the first one.
    due: due && { ...due },
  };
}

export function fill(filling: Filling, event: FillingEvent, rules: FillingRules): Filling {
  const { attempts, isHinted, isRevealed, pieces, verdict } = filling;
  const empty = { ...EMPTY, attempts };
  const isRevealDue = filling.due?.event.type === 'reveal';
  const isOver = isRevealed || isRevealDue || verdict === 'right';
  // An answer that is put in while a wrong one waits to be cleared belongs to the next try.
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
