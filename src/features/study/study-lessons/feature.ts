/*
 * Registers the lesson player: its two state slices, and its screen, whose code is imported on
 * demand.
 */
import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import { gymReducer, screenLearningReducer } from './store/slice';

export const study: Feature = {
  slices: { gym: gymReducer, screenLearning: screenLearningReducer },
  screens: { [SCREEN_NAME.STUDY_SCREEN]: () => import('./player/StudyScreen') },
};
