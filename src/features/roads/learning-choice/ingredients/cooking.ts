import type { View } from 'react-native';

import type { ChoiceAnswer } from '#/features/course/learning-plans/records';
import type { DueEvent } from '#/hooks/due-event';

export type Side = 'left' | 'right';

export interface Choice {
  answer: ChoiceAnswer;
  /** The arm that keeps still, while the other one swings away. */
  side: Side;
  /** Of the option among its neighbours, from 1. */
  place: number;
  /** What has been pressed: the ingredient flies from there. */
  from: View | null;
}

/** How far the learner has come with the questions. */
export interface Cooking {
  /** The question, from 0. */
  step: number;
  phase: 'arriving' | 'choosing' | 'adding' | 'done';
  choices: Choice[];
}

/** Milliseconds in which both arms come in, one swings away, and then the ingredient flies. */
export const ARRIVAL = 1000;
export const SWING = 800;
export const FLIGHT = 800;

const QUESTIONS = 4;

export const START: Cooking = { step: 0, phase: 'arriving', choices: [] };

type CookingEvent = 'arrived' | 'added' | Choice;

/** What ends a phase by itself. */
export const DUE: Partial<Record<Cooking['phase'], DueEvent<CookingEvent>>> = {
  arriving: { event: 'arrived', after: ARRIVAL },
  adding: { event: 'added', after: SWING + FLIGHT },
};

/** One press is one answer, until the next arms have arrived. */
export function cook(cooking: Cooking, event: CookingEvent): Cooking {
  const { step, phase, choices } = cooking;
  if (event === 'arrived')
    return phase === 'arriving' ? { ...cooking, phase: 'choosing' } : cooking;
  if (event === 'added') {
    if (phase !== 'adding') return cooking;
    if (choices.length === QUESTIONS) return { ...cooking, phase: 'done' };
    return { step: step + 1, phase: 'arriving', choices };
  }
  return phase === 'choosing' ? { step, phase: 'adding', choices: [...choices, event] } : cooking;
}
