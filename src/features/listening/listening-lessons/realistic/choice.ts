import type { DueEvent } from '#/hooks/due-event';

import { scoreAfter, type Scores } from '../parts/scores';

/** The rules that differ between questions. */
export interface ChoiceRules {
  scores: Scores;
  /**
   * Set for questions that end by themselves after a right answer. When the right answer is revealed, the
   * learner's wrong one is deselected.
   */
  isBrisk?: boolean;
  /**
   * Whether an explanation follows the last wrong answer. The learner then continues with the button of the
   * explanation.
   */
  hasTips?: boolean;
}

export interface Choice {
  /**
   * The verdict follows a moment after the check. When no tries are left, the right answer is then revealed.
   */
  phase: 'choosing' | 'checked' | 'judged' | 'revealed' | 'explained';
  /** The place of the answer that the learner has chosen. */
  chosen?: number;
  isRight: boolean;
  wrongCount: number;
  /** Set when the question has ended. */
  score?: number;
  due?: DueEvent<ChoiceEvent>;
}

export type ChoiceEvent =
  | { type: 'choose'; place: number }
  | { type: 'check'; isRight: boolean }
  | { type: 'judge' | 'reveal' | 'explain' | 'retry' | 'end' };

/** How long after a check each of these events follows, in milliseconds. */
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

/** What a press of the button below the answers does now. Undefined while the button is disabled. */
export function nextMove(choice: Choice, rules: ChoiceRules) {
  if (choice.phase === 'choosing') return choice.chosen === undefined ? undefined : 'check';
  if (choice.isRight) return rules.isBrisk ? undefined : 'end';
  if (!isSpent(choice, rules)) return 'retry';
  return choice.phase === 'revealed' && !rules.hasTips ? 'end' : undefined;
}

/** The text of the button, also while it is disabled. */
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

/**
 * Whether an answer shows its meaning. The chosen answer does once it has been checked, the others only when
 * the right answer is revealed.
 */
export const showsMeaning = (choice: Choice, place: number) =>
  isGivenAway(choice) || (choice.phase !== 'choosing' && place === choice.chosen);
