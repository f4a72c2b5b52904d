import { NextQuestion } from '#/features/study/NextQuestion';
import type { StepPlayers } from '#/features/study/step';

export default {
  CHOOSE_ANSWER_QNA: NextQuestion,
  TRANSLATE_VA: NextQuestion,
  PICK_IMAGE: NextQuestion,
  CODE_SWITCH_CHOOSE_MEANING: NextQuestion,
} satisfies StepPlayers;
