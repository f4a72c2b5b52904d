import { createAction } from '@reduxjs/toolkit';

import type { IpaType } from '#/constants/pronunciation-codes';
import type { ApiResponse } from '#/services/http/types';
import { requestAction } from '#/store/requests';
import type { Id } from '#/utils/id';

import type { IpaLessonItem, IpaLessonList, IpaQuestionSet, IpaResultPayload } from '../course';
import type {
  IpaDetailResult,
  IpaLessonDetail,
  IpaLessonSummary,
  IpaOutline,
} from '../newer-course';

/** The content of a mission: a pronunciation lesson, or the video that another one is about. */
export interface MissionContent extends IpaQuestionSet {
  id?: Id;
  video?: { id?: Id };
}

/** The lesson that is being learned, as a mission opens it. */
export interface IpaSelection {
  isFromHome: true;
  type_learn: IpaType;
  id?: Id;
  level_mission_user_id: Id;
}

/** A lesson of the course, or a mission's. Empty when it has ended. */
export type SelectedIpa = IpaLessonItem & Partial<IpaSelection>;

export const updateIPASelected = createAction<{ info: SelectedIpa }>('UPDATE_IPA_SELECTED');

export const getListIPA = requestAction<void, IpaLessonList>('GET_LIST_IPA');

export const getQuestionsIPA = requestAction<
  { lesson_id?: Id; type_learn?: IpaType },
  IpaQuestionSet
>('GET_QUESTION_IPA');

/** Answered with the whole reply, which the lesson takes as it is. */
export const getQuestionsIPAFromLearnFeed = requestAction<
  { level_mission_user_id: Id },
  ApiResponse<MissionContent | undefined>
>('GET_QUESTION_IPA_FROM_LEARN_FEED');

export const submitIPAResult = requestAction<IpaResultPayload>('SUBMIT_IPA_RESULT');

interface LessonId {
  lesson_id?: Id;
}

export const getOutlineIpa = requestAction<LessonId, IpaOutline>('GET_OUTLINE_IPA');

export const getDetailLessonIpa = requestAction<LessonId, IpaLessonDetail>('GET_DETAIL_LESSON_IPA');

export const saveResultIpa = requestAction<IpaDetailResult>('SAVE_RESULT_IPA');

export const getSummaryIpaExtend = requestAction<LessonId, IpaLessonSummary>('SUMMARY_IPA_EXTEND');
