import type { SCREEN_NAME } from '#/constants/route-names';
import type { Id } from '#/utils/id';

declare module '#/services/navigation' {
  interface RouteParams {
    /** Without a test it is the first one. */
    [SCREEN_NAME.OUTLINE_TEST_SCREEN]: { data?: { test_id?: Id } } | undefined;
    [SCREEN_NAME.AI_TEST_SCREEN]: AiTestParams;
    [SCREEN_NAME.EXAM_RESULT_SCREEN]: ExamResultParams;
  }
}

export interface AiTestParams {
  test_id: Id;
  imgBackground?: string;
  character?: { avatar?: string };
}

/** The test that has just ended, or an earlier one. */
export interface ExamResultParams {
  conversation_id?: Id;
  level_test_id?: Id;
  summary_id?: Id;
  /** The way back is one screen long, and not two. */
  isGoBack?: boolean;
}
