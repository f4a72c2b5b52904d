import { createReducer } from '@reduxjs/toolkit';

import type { SCREEN_NAME } from '#/constants/route-names';
import { guestDevice } from '#/services/device-facts';
import type { Feature } from '#/services/feature';
import { api } from '#/services/http/client';
import type { ApiResponse } from '#/services/http/types';
import { answer, latest } from '#/store/requests';

import {
  getQuestionsIPAFromLearnFeed,
  updateIPASelected,
  type IpaSelection,
  type MissionContent,
} from './store/actions';

interface IpaState {
  ipaSeleted: IpaSelection | null;
}

type LessonReply = ApiResponse<MissionContent | undefined>;

/** How a pronunciation lesson is opened. */
export interface IpaLessonParams {
  /** Its `data` holds the questions. */
  data: LessonReply;
  info: LessonReply & IpaSelection;
  infoLession: IpaSelection;
  /** The questions have come along, and need not be fetched. */
  isFromHome: true;
}

declare module '#/store/state' {
  interface RootState {
    ipa: IpaState;
  }
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.LEARN_IPA_SCREEN]: IpaLessonParams;
  }
}

const noLesson: IpaState = { ipaSeleted: null };

const getQuestions = (data: { level_mission_user_id: number | string }) =>
  api.get<MissionContent | undefined>('/learnfeed/level/learn-extend', {
    ...data,
    ...guestDevice(),
  });

export const pronunciation: Feature = {
  slices: {
    ipa: createReducer(noLesson, (builder) => {
      builder.addCase(updateIPASelected, (state, { payload: { info } }) => {
        state.ipaSeleted = info;
      });
    }),
  },
  worker: latest(getQuestionsIPAFromLearnFeed, answer(getQuestions, { give: (reply) => reply })),
};
