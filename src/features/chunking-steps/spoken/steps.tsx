import { NextQuestion } from '#/features/study/NextQuestion';
import type { StepPlayers } from '#/features/study/step';

export default {
  ROLE_PLAY: NextQuestion,
  ANSWER_WITH_PICTURE: NextQuestion,
} satisfies StepPlayers;
