import { stepFamily } from '#/features/study/study-lessons/step';
import type { Feature } from '#/services/feature';

export const phraseSteps: Feature = {
  steps: stepFamily(
    {
      FLEXIBLE_PHRASE: {},
      LEARNING_PHRASE_QNA: {},
      INSTRUCTION_EXTEND_IDEA: {},
      EXTEND_IDEA_QNA: {},
    },
    () => import('./steps'),
  ),
};
