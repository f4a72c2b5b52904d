import type { SCREEN_NAME } from '#/constants/route-names';
import type { Id } from '#/utils/id';

declare module '#/services/navigation' {
  interface RouteParams {
    /** Opens the first test if no `test_id` is given. */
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

/**
 * `conversation_id` and `level_test_id` belong to the test that has just ended, `summary_id` to an earlier
 * one.
 */
export interface ExamResultParams {
  conversation_id?: Id;
  level_test_id?: Id;
  summary_id?: Id;
  /** Makes the button "Quay về" go back one screen instead of two. */
  isGoBack?: boolean;
}
