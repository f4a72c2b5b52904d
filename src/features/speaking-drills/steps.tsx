/*
 * Maps three kinds of step to one and the same player.
 */
import { NextQuestion } from '#/features/study/NextQuestion';
import type { StepPlayers } from '#/features/study/step';

export default {
  LOOP_SENTENCE: NextQuestion,
  WEAK_CARD: NextQuestion,
  REFLEX: NextQuestion,
} satisfies StepPlayers;
