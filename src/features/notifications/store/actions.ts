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
