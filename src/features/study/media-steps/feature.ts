import { stepFamily } from '#/features/study/study-lessons/step';
import type { Feature } from '#/services/feature';

export const mediaSteps: Feature = {
  steps: stepFamily(
    {
      INTERACTIVE_VIDEO: { needsVoice: false },
      SURVEY: { needsVoice: false },
      INSTRUCTION_INTRODUCE: { needsVoice: false },
      INSTRUCTION_FINISH: { needsVoice: false },
    },
    () => import('./steps'),
  ),
};
