/*
 * Registers four media step types whose components come from one module behind a dynamic import.
 */
import { stepFamily } from '#/features/study/study-lessons/step';
import type { Feature } from '#/services/feature';

export const mediaSteps: Feature = {
  steps: stepFamily(
    {
      INTERACTIVE_VIDEO: {},
      SURVEY: {},
      INSTRUCTION_INTRODUCE: {},
      INSTRUCTION_FINISH: {},
    },
    () => import('./steps'),
  ),
};
