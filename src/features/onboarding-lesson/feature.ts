import type { Feature } from '#/services/feature';
import { stepFamily } from '#/features/study/step';

/** The steps of the first lessons, inside the lesson and on screens of their own. */
export const onboardingLesson: Feature = {
  steps: stepFamily([], () => import('./steps')),
  screens: {},
};
