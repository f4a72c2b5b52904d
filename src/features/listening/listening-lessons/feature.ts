/*
 * Registers the listening course with the app: a `listen` slice that remembers which stage was
 * greeted last, and four screens, each imported when its loader is called.
 */
import { createReducer } from '@reduxjs/toolkit';

import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';
import { takeFields } from '#/store/fields';

import { onUpdateLastIndex, type ListenState } from './greeted-stage';

/**
 * Gives selectors the type of the slice. The key has to match the one under `slices`.
 */
declare module '#/store/state' {
  interface RootState {
    listen: ListenState;
  }
}

/**
 * Null means that no stage has been greeted, since 0 is already the first stage.
 */
const noneGreeted: ListenState = { lastIndex: null };

/** The listening course: its lessons, and the screens where the learner chooses them. */
export const listeningLessons: Feature = {
  slices: {
    listen: createReducer(noneGreeted, (builder) => {
      builder.addCase(onUpdateLastIndex, takeFields(noneGreeted)('lastIndex'));
    }),
  },
  screens: {
    [SCREEN_NAME.LIST_LISTEN_SCREEN]: () => import('./course/LearnListeningScreen'),
    [SCREEN_NAME.LIST_LEVEL_SCREEN]: () => import('./course/ListLevelScreen'),
    [SCREEN_NAME.LISTENING_SCREEN]: () => import('./player/ListeningScreen'),
    [SCREEN_NAME.FINISH_LISTEN_SCREEN]: () => import('./result/FinishListenScreen'),
  },
};
