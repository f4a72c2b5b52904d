import { createReducer } from '@reduxjs/toolkit';

import type { SCREEN_NAME } from '#/constants/route-names';
import type { Id } from '#/features/learn-feed/store/road';
import { guestDevice } from '#/services/device-facts';
import type { Feature } from '#/services/feature';
import { api } from '#/services/http/client';
import { answer, latest } from '#/store/requests';

import type { LessonIpa, OfferedLessonParams } from './lesson-ipa';
import type { IpaLessonParams } from './mission-lesson';
import {
  getQuestionsIPAFromLearnFeed,
  updateIPASelected,
  type IpaSelection,
  type MissionContent,
} from './store/actions';

interface IpaState {
  ipaSeleted: IpaSelection | LessonIpa | null;
}

declare module '#/store/state' {
  interface RootState {
    ipa: IpaState;
  }
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.LEARN_IPA_SCREEN]: IpaLessonParams | OfferedLessonParams;
  }
}

const noLesson: IpaState = { ipaSeleted: null };

const getQuestions = (data: { level_mission_user_id: Id }) =>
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
