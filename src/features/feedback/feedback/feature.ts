import type { Feature } from '#/services/feature';

import { PopupSurvey } from './PopupSurvey';
import { settingReducer } from './store/slice';

export const feedback: Feature = { slices: { setting: settingReducer }, overlays: [PopupSurvey] };
