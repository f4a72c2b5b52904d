import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

/** Lessons in which the learner listens, reacts and tells a story, together with the tutor. */
export const guidedPractice: Feature = {
  screens: { [SCREEN_NAME.PRACTICE_STACK]: () => import('./PracticeStack') },
};
