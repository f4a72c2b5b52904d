import { createAction } from '@reduxjs/toolkit';

import type { IpaType } from '#/constants/pronunciation-codes';
import type { Id } from '#/features/learn-feed/store/road';
import type { ApiResponse } from '#/services/http/types';
import { requestAction } from '#/store/requests';

import type { LessonIpa } from '../lesson-ipa';

/** The content of a mission: a pronunciation lesson, or the video that another one is about. */
export interface MissionContent {
  course_ipa_id?: Id;
  questions?: unknown[];
  turn_play?: number;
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

/** Answered with the whole reply, which the lesson takes as it is. */
export const getQuestionsIPAFromLearnFeed = requestAction<
  { level_mission_user_id: Id },
  ApiResponse<MissionContent | undefined>
>('GET_QUESTION_IPA_FROM_LEARN_FEED');

export const updateIPASelected = createAction<{ info: IpaSelection | LessonIpa }>(
  'UPDATE_IPA_SELECTED',
);
