import { stepFamily } from '#/features/study/study-lessons/step';
import type { Feature } from '#/services/feature';

export const phraseSteps: Feature = {
  steps: stepFamily(
    {
      FLEXIBLE_PHRASE: { needsVoice: true },
      LEARNING_PHRASE_QNA: { needsVoice: true },
      INSTRUCTION_EXTEND_IDEA: { needsVoice: false },
      EXTEND_IDEA_QNA: { needsVoice: true },
    },
    () => import('./steps'),
  ),
};
