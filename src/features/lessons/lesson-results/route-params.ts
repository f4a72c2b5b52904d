import type { SCREEN_NAME } from '#/constants/route-names';
import type { OfPlan } from '#/features/course/learning-plans/of-plan';
import type { Id } from '#/utils/id';

export interface FinishLearningParams {
  turnPlay?: number;
  type_learn?: 'WORD' | 'PHRASE';
  /** Whether the lesson was a review of due words. */
  isPractice?: boolean;
  isRelearn?: boolean;
  /** The longest streak of exercises that were right at the first try. */
  maxComboCorrect?: number;
  levelId?: Id | null;
  /** The parameters of the reward screens, which a new learner sees next. Passed on unchanged. */
  data?: object;
}

/** The optional second part of a study lesson, which the learner has just finished. */
export interface ExtendedLessonParams extends OfPlan {
  lesson_id?: Id;
  turn_play?: number;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.FINISH_LEARNING_SCREEN]: FinishLearningParams | undefined;
    [SCREEN_NAME.CREATE_ROUTE_SCREEN]: Pick<FinishLearningParams, 'data'> | undefined;
    [SCREEN_NAME.SUMMARY_LEARN_EXTEND_SCREEN]: ExtendedLessonParams | undefined;
    /** The code of the kind of mission that has just been unlocked. */
    [SCREEN_NAME.INTRO_SCREEN]: { type?: string } | undefined;
  }
}
