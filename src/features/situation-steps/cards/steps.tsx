import { NextQuestion } from '#/features/study/NextQuestion';
import type { StepPlayers } from '#/features/study/step';

export default {
  OUTLINE_PRACTICE_SPEAK: NextQuestion,
  WATCH_VIDEO: NextQuestion,
  BREAK: NextQuestion,
  INSTRUCTION_FINISH_V2: NextQuestion,
} satisfies StepPlayers;
