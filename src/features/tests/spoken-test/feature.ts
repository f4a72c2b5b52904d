import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const spokenTest: Feature = {
  screens: {
    [SCREEN_NAME.OUTLINE_TEST_SCREEN]: () => import('./outline/OutlineTestScreen'),
    [SCREEN_NAME.AI_TEST_SCREEN]: () => import('./talk/AiTestScreen'),
    [SCREEN_NAME.EXAM_RESULT_SCREEN]: () => import('./result/ExamResultScreen'),
    [SCREEN_NAME.EXAM_HISTORY_SCREEN]: () => import('./result/ExamHistoryScreen'),
  },
};
