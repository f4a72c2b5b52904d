import { createAction } from '@reduxjs/toolkit';

import type { IpaType } from '#/constants/pronunciation-codes';
import type { IpaLessonItem } from '#/features/account/accounts/store/sound-lesson';
import type { Id } from '#/utils/id';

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
