import { SCREEN_NAME } from '#/constants/route-names';
import { stepFamily } from '#/features/study/study-lessons/step';
import type { Feature } from '#/services/feature';

export const studyOutline: Feature = {
  screens: {
    [SCREEN_NAME.OUTLINE_SCREEN]: () => import('./outline/OutlineScreen'),
    [SCREEN_NAME.SUMMARY_SCREEN]: () => import('./summary/SummaryScreen'),
    [SCREEN_NAME.SUMMARY_LEARN_EXTEND_SCREEN]: () => import('./summary/SummaryLearnExtendScreen'),
    [SCREEN_NAME.FINISH_STUDY_ROLE_PLAYING_SCREEN]: () =>
      import('./summary/FinishStudyRolePlayingScreen'),
  },
  steps: stepFamily({ OUTLINE: { hidesHeader: true } }, () => import('./steps')),
};
