import { createAction } from '@reduxjs/toolkit';

import type { IpaType } from '#/constants/pronunciation-codes';
import type { IpaLessonItem } from '#/features/account/accounts/store/sound-lesson';
import type { Id } from '#/utils/id';

/** The pronunciation lesson of the mission that the learner has opened. */
export interface IpaSelection {
  isFromHome: true;
  type_learn: IpaType;
  id?: Id;
  level_mission_user_id: Id;
}

/** The lesson that the learner opened last. Empty once they have left its end screen. */
export type SelectedIpa = IpaLessonItem & Partial<IpaSelection>;

export const updateIPASelected = createAction<{ info: SelectedIpa }>('UPDATE_IPA_SELECTED');
