/*
 * Declares three step types, whose players are imported through a function instead of up front.
 */
import { stepFamily } from '#/features/study/study-lessons/step';
import type { Feature } from '#/services/feature';

export const speakingDrills: Feature = {
  steps: stepFamily(
    {
      LOOP_SENTENCE: {},
      WEAK_CARD: {},
      REFLEX: {},
    },
    () => import('./steps'),
  ),
};
