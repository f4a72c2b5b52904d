import type { DueEvent } from '#/hooks/due-event';

import { scoreAfter, type Scores } from '../parts/scores';

/** Where the questions differ. */
export interface ChoiceRules {
  scores: Scores;
  /** A right answer leads on by itself, and a wrong one is forgotten once the right one shows. */
  isBrisk?: boolean;
  /** The last wrong answer is explained: only the explanation leads on. */
  hasTips?: boolean;
}

export interface Choice {
  /** The verdict follows a check as a second beat; the right answer shows itself after the last. */
  phase: 'choosing' | 'checked' | 'judged' | 'revealed' | 'explained';
  /** The place of the learner's answer. */
  chosen?: number;
  isRight: boolean;
  wrongCount: number;
  /** Once the question has ended. */
  score?: number;
  due?: DueEvent<ChoiceEvent>;
}

export type ChoiceEvent =
  | { type: 'choose'; place: number }
  | { type: 'check'; isRight: boolean }
  | { type: 'judge' | 'reveal' | 'explain' | 'retry' | 'end' };

/** Milliseconds from the check. */
const JUDGE_AT = 150;
const REVEAL_AT = 2150;
const EXPLAIN_AT = 2850;
const LEAVE_AT = 2000;

export const START: Choice = { phase: 'choosing', isRight: false, wrongCount: 0 };

const isSpent = ({ wrongCount }: Choice, { scores }: ChoiceRules) => wrongCount === scores.length;

function afterVerdict(choice: Choice, rules: ChoiceRules): Choice['due'] {
  if (choice.isRight && rules.isBrisk)
    return { event: { type: 'end' }, after: LEAVE_AT - JUDGE_AT };
  if (isSpent(choice, rules)) return { event: { type: 'reveal' }, after: REVEAL_AT - JUDGE_AT };
  return undefined;
}

export function makeChoice(choice: Choice, event: ChoiceEvent, rules: ChoiceRules): Choice {
  switch (event.type) {
    case 'choose':
      return choice.phase === 'choosing' ? { ...choice, chosen: event.place } : choice;
    case 'check':
      if (choice.phase !== 'choosing') return choice;
      return {
        ...choice,
        phase: 'checked',
        isRight: event.isRight,
        wrongCount: choice.wrongCount + (event.isRight ? 0 : 1),
        due: { event: { type: 'judge' }, after: JUDGE_AT },
      };
    case 'judge':
      return { ...choice, phase: 'judged', due: afterVerdict(choice, rules) };
    case 'reveal': {
      const explain = { event: { type: 'explain' }, after: EXPLAIN_AT - REVEAL_AT } as const;
      return { ...choice, phase: 'revealed', due: rules.hasTips ? explain : undefined };
    }
    case 'explain':
      return { ...choice, phase: 'explained', due: undefined };
    case 'retry':
      return { ...START, wrongCount: choice.wrongCount };
    case 'end':
      return { ...choice, score: scoreAfter(choice.wrongCount, rules.scores), due: undefined };
  }
}

/** What a press of the button under the answers does now, if anything. */
export function nextMove(choice: Choice, rules: ChoiceRules) {
  if (choice.phase === 'choosing') return choice.chosen === undefined ? undefined : 'check';
  if (choice.isRight) return rules.isBrisk ? undefined : 'end';
  if (!isSpent(choice, rules)) return 'retry';
  return choice.phase === 'revealed' && !rules.hasTips ? 'end' : undefined;
}

/** What the button says, also while it can't be pressed. */
export function buttonText(choice: Choice, rules: ChoiceRules, wayOn: string) {
  if (choice.phase === 'choosing') return 'Kiểm tra';
  return choice.isRight || isSpent(choice, rules) ? wayOn : 'Thử lại';
}

export type AnswerLook = 'idle' | 'selected' | 'right' | 'wrong';

const isGivenAway = ({ phase }: Choice) => phase === 'revealed' || phase === 'explained';

export function lookOf(
  choice: Choice,
  { isBrisk }: ChoiceRules,
  answer: { place: number; isRight: boolean },
): AnswerLook {
  if (isGivenAway(choice) && answer.isRight) return 'right';
  if (answer.place !== choice.chosen) return 'idle';
  if (choice.phase === 'choosing' || choice.phase === 'checked') return 'selected';
  if (choice.isRight) return 'right';
  return isGivenAway(choice) && isBrisk ? 'idle' : 'wrong';
}

/** The meaning of the learner's answer shows from the check on, that of the others at the end. */
export const showsMeaning = (choice: Choice, place: number) =>
  isGivenAway(choice) || (choice.phase !== 'choosing' && place === choice.chosen);
