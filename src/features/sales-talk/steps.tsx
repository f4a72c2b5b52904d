import { NextQuestion } from '#/features/study/NextQuestion';
import type { StepPlayers } from '#/features/study/step';

export default {
  SALE_CONVERSATION: NextQuestion,
} satisfies StepPlayers;
