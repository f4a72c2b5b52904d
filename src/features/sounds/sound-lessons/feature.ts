import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

/** The lessons of both pronunciation courses, and the list from which the learner chooses one. */
export const soundLessons: Feature = {
  screens: {
    [SCREEN_NAME.LIST_IPA_SCREEN]: () => import('./course/ListIpaScreen'),
    [SCREEN_NAME.LEARN_IPA_SCREEN]: () => import('./player/IpaScreen'),
    [SCREEN_NAME.TRANSITION_IPA_SCREEN]: () => import('./player/TransitionIpa'),
    [SCREEN_NAME.END_IPA_SCREEN]: () => import('./player/EndIpaScreen'),
    [SCREEN_NAME.OUTLINE_IPA_SCREEN]: () => import('./newer/outline/OutlineIpaScreen'),
    [SCREEN_NAME.IPA_STACK]: () => import('./newer/lesson/IpaStack'),
    [SCREEN_NAME.RESULT_IPA_SCREEN]: () => import('./newer/result/ResultIpaScreen'),
  },
};
