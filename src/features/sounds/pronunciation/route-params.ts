import type { RouteName, SCREEN_NAME } from '#/constants/route-names';
import type { IpaPartInfo } from '#/features/account/accounts/store/sound-lesson';
import type { OfPlan } from '#/features/course/learning-plans/of-plan';
import type { ApiResponse } from '#/services/http/types';
import type { Id } from '#/utils/id';

import type { IpaQuestionSet } from './course';
import type { IpaLessonDetail, IpaOutline } from './newer-course';
import type { SelectedIpa } from './selected-lesson';

/** The parameters that open one part of a pronunciation lesson. */
export interface IpaLessonParams extends OfPlan {
  /** The part to play. */
  info?: IpaPartInfo;
  infoLession?: SelectedIpa;
  /** Whether the lesson is a mission. A mission plays only this part, and brings its questions in `data`. */
  isFromHome?: boolean;
  data?: ApiResponse<IpaQuestionSet | undefined>;
  /**
   * Called after the lesson, when the return flow (the screens that sum up the learner's day) has ended.
   * Without `onNext`, and always after a mission, the learner goes home.
   */
  onNext?: () => void;
  /** The streak of right answers with which the previous part ended, and the longest streak so far. */
  totalCorrect?: number;
  maxComboCorrect?: number;
}

export interface TransitionIpaParams {
  /** The title of the next part. */
  title?: string;
  message?: string;
  toScreen?: Extract<RouteName, typeof SCREEN_NAME.LEARN_IPA_SCREEN>;
  paramsToScreen?: IpaLessonParams;
  turnPlay?: number;
  lessonId?: Id;
}

export interface EndIpaParams {
  title?: string;
  message?: string;
  isFromHome?: boolean;
  turnPlay?: number;
  lessonId?: Id;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.LEARN_IPA_SCREEN]: IpaLessonParams;
    [SCREEN_NAME.TRANSITION_IPA_SCREEN]: TransitionIpaParams;
    [SCREEN_NAME.END_IPA_SCREEN]: EndIpaParams;
    /** The screen that opens the outline loads it first, and passes it as `data`. */
    [SCREEN_NAME.OUTLINE_IPA_SCREEN]: { data?: IpaOutline; lesson_id?: Id };
    [SCREEN_NAME.IPA_STACK]: { data?: IpaLessonDetail };
    [SCREEN_NAME.RESULT_IPA_SCREEN]: { data?: { turn_play?: number; lesson_id?: Id } };
  }
}
