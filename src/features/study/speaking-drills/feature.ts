import { stepFamily } from '#/features/study/study-lessons/step';
import type { Feature } from '#/services/feature';

export const speakingDrills: Feature = {
  steps: stepFamily(
    {
      LOOP_SENTENCE: { needsVoice: true },
      WEAK_CARD: { needsVoice: true },
      REFLEX: { needsVoice: true },
    },
    () => import('./steps'),
  ),
};
