import { createAction } from '@reduxjs/toolkit';

/** A push message that the learner has tapped. */
export interface PushMessage {
  data?: {
    router_button_tab?: string;
    router_button_discovery?: string;
    router_button_discovery_detail?: string | number;
  };
}

/** Keeps a tapped push until the Learn tab can lead to what it is about. */
export const onUpdateNotiAction = createAction<{ data: { notiData: PushMessage } }>(
  'OPEN_NOTI_ACTION',
);
export const onClearNoti = createAction('CLEAR_NOTI');

/** Whether the news hold anything that the learner hasn't seen. */
export interface FeedStatusReply {
  has_unread_post?: boolean;
}

/** The post whose sounds and films may play, by its place among the news; null for none. */
export const updatePlayingIndex = createAction<{ data: { playingIndex: number | null } }>(
  'UPDATE_PLAYING_INDEX',
);

export const updateStatusPost = createAction<{ data: { dataStatus: FeedStatusReply } }>(
  'UPDATE_STATUS_POST',
);
