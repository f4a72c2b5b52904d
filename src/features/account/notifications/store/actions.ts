import { createAction } from '@reduxjs/toolkit';

/** A push message that the learner has tapped. */
export interface PushMessage {
  data?: {
    router_button_tab?: string;
    router_button_discovery?: string;
    router_button_discovery_detail?: string | number;
  };
}

/** Stores a tapped push until the Learn tab can open what it is about. */
export const onUpdateNotiAction = createAction<{ data: { notiData: PushMessage } }>(
  'OPEN_NOTI_ACTION',
);
export const onClearNoti = createAction('CLEAR_NOTI');

/** Whether there is news that the learner hasn't seen. */
export interface FeedStatusReply {
  has_unread_post?: boolean;
}

/** Sets which post of the news can play its sounds and films, by its index. Null stops all posts. */
export const updatePlayingIndex = createAction<{ data: { playingIndex: number | null } }>(
  'UPDATE_PLAYING_INDEX',
);

export const updateStatusPost = createAction<{ data: { dataStatus: FeedStatusReply } }>(
  'UPDATE_STATUS_POST',
);
