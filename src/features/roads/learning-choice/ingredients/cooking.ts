import type { View } from 'react-native';

import type { ChoiceAnswer } from '#/features/course/learning-plans/records';
import type { DueEvent } from '#/hooks/due-event';

export type Side = 'left' | 'right';

export interface Choice {
  answer: ChoiceAnswer;
  /** The mascot's arm that stays in place. The other arm swings away. */
  side: Side;
  /** The number of the option within its question, from 1. */
  place: number;
  /** The view that was pressed. The ingredient flies into the pan from there. */
  from: View | null;
}

/** How far the learner has come with the questions. */
export interface Cooking {
  /** The index of the current question. */
  step: number;
  phase: 'arriving' | 'choosing' | 'adding' | 'done';
  choices: Choice[];
}

/**
 * How long each part of the animation takes, in milliseconds: the mascot's arms come in, one of them swings
 * away, and an ingredient flies into the pan.
 */
export const ARRIVAL = 1000;
export const SWING = 800;
export const FLIGHT = 800;

const QUESTIONS = 4;

export const START: Cooking = { step: 0, phase: 'arriving', choices: [] };

type CookingEvent = 'arrived' | 'added' | Choice;

/** The events that end a phase after some time, without a press. */
export const DUE: Partial<Record<Cooking['phase'], DueEvent<CookingEvent>>> = {
  arriving: { event: 'arrived', after: ARRIVAL },
  adding: { event: 'added', after: SWING + FLIGHT },
};

/**
 * The reducer for the questions. It takes one answer to each question, and ignores presses while anything
 * moves.
 */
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
