import type { SCREEN_NAME } from '#/constants/route-names';
import type { OfPlan } from '#/features/course/learning-plans/of-plan';
import type { Id } from '#/utils/id';

export interface FinishLearningParams {
  turnPlay?: number;
  type_learn?: 'WORD' | 'PHRASE';
  /** The lesson was the review of words that are due. */
  isPractice?: boolean;
  isRelearn?: boolean;
  /** The longest run of right first tries. */
  maxComboCorrect?: number;
  levelId?: Id | null;
  /** For the reward that a new learner gets next; handed on as it is. */
  data?: object;
}

/** The extended part of a lesson that has just been played. */
export interface ExtendedLessonParams extends OfPlan {
  lesson_id?: Id;
  turn_play?: number;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.FINISH_LEARNING_SCREEN]: FinishLearningParams | undefined;
    [SCREEN_NAME.CREATE_ROUTE_SCREEN]: Pick<FinishLearningParams, 'data'> | undefined;
    [SCREEN_NAME.SUMMARY_LEARN_EXTEND_SCREEN]: ExtendedLessonParams | undefined;
    /** The code of a kind of mission that has just opened. */
    [SCREEN_NAME.INTRO_SCREEN]: { type?: string } | undefined;
  }
}
