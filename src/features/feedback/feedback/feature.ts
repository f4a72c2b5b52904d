/*
 * Registers the setting reducer and a popup module that is imported on demand.
 */
import type { Feature } from '#/services/feature';

import { settingReducer } from './store/slice';

export const feedback: Feature = {
  slices: { setting: settingReducer },
  popups: () => import('./PopupSurvey'),
};
