import type { RouteName, SCREEN_NAME } from '#/constants/route-names';
import type { IpaPartInfo } from '#/features/account/accounts/store/sound-lesson';
import type { OfPlan } from '#/features/course/learning-plans/of-plan';
import type { ApiResponse } from '#/services/http/types';
import type { Id } from '#/utils/id';

import type { IpaQuestionSet } from './course';
import type { IpaLessonDetail, IpaOutline } from './newer-course';
import type { SelectedIpa } from './selected-lesson';

/** How a part of a pronunciation lesson is opened. */
export interface IpaLessonParams extends OfPlan {
  /** The part to play. */
  info?: IpaPartInfo;
  infoLession?: SelectedIpa;
  /** A mission's: it plays this part alone, and its questions have come along. */
  isFromHome?: boolean;
  data?: ApiResponse<IpaQuestionSet | undefined>;
  /** The opener's own way on. */
  onNext?: () => void;
  /** The run of right first tries, and the longest one, as the part before has left them. */
  totalCorrect?: number;
  maxComboCorrect?: number;
}

export interface TransitionIpaParams {
  /** Of the part that comes next. */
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
    /** The outline has been loaded by whoever opens it. */
    [SCREEN_NAME.OUTLINE_IPA_SCREEN]: { data?: IpaOutline; lesson_id?: Id };
    [SCREEN_NAME.IPA_STACK]: { data?: IpaLessonDetail };
    [SCREEN_NAME.RESULT_IPA_SCREEN]: { data?: { turn_play?: number; lesson_id?: Id } };
  }
}
