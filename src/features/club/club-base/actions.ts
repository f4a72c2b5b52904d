import { createAction } from '@reduxjs/toolkit';

import type { ClubActivityItem } from './records';

export const getActivitySuccess = createAction<{ data: { activities?: ClubActivityItem[] } }>(
  'GET_ACTIVITY_SUCCESS',
);
export const getActivityFail = createAction('GET_ACTIVITY_FAIL');
