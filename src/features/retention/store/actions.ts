import { createAction } from '@reduxjs/toolkit';

/** One entry of the start-up reply that leads a learner back after a pause. */
export interface HomeEntry {
  screen_type?: string;
  data?: unknown;
}

/** Keeps the summary in a bottle that the start-up has brought; null clears every summary. */
export const saveRetentionSummary = createAction<{ data: HomeEntry | null }>(
  'SAVE_RETENTION_SUMMARY',
);

/** A friend's nudge waits for the learner on the Learn tab. */
export const updateShowIconNoti = createAction<{ data: { isShowIconNoti: boolean } }>(
  'UPDATE_SHOW_ICON_NOTI',
);
export const updateLearnWithModal = createAction<{ data: { isLearnWithModal: boolean } }>(
  'UPDATE_LEARN_WITH_MODAL',
);
