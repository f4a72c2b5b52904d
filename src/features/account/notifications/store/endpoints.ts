/*
 * Wraps the request for the unread status of the news feed, sent with the facts from
 * `guestDevice`.
 */
import { guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';

import type { FeedStatusReply } from './actions';

const endPoints = {
  REQUEST_UNREAD_POST_STATUS: 'usersv/api/v1/feed/post_status',
} as const;

export const notiEndPoints = {
  requestUnreadPostStatus: () =>
    api.getLearn<FeedStatusReply>(endPoints.REQUEST_UNREAD_POST_STATUS, guestDevice()),
};
