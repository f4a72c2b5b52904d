import { SCREEN_NAME } from '#/constants/route-names';
import { stepFamily } from '#/features/study/study-lessons/step';
import type { Feature } from '#/services/feature';

export const freeTalk: Feature = {
  screens: {
    [SCREEN_NAME.FREE_TALK_SCREEN]: () => import('./FreeTalkRoute'),
    [SCREEN_NAME.CHECK_PRONUNCIATION_SCREEN]: () => import('./practice/CheckPronunciationScreen'),
  },
  steps: stepFamily(
    {
      MINI_PRODUCE: { hidesHeader: true },
      PRACTICE: { hidesHeader: true },
    },
    () => import('./steps'),
  ),
};
