import { NextQuestion } from '#/features/study/NextQuestion';
import type { StepPlayers } from '#/features/study/step';

export default {
  OPEN_DIALOGUE: NextQuestion,
  CHOOSE_PICTURE: NextQuestion,
  WARM_UP: NextQuestion,
  WRAP_UP_KNOWLEDGE: NextQuestion,
  CONVERSATION_COMPLETED: NextQuestion,
} satisfies StepPlayers;
