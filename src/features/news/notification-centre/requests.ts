/*
 * Describes three requests: one for the feed's tabs, one for the notices alone, and one that marks
 * a notice as read. The two that load give a shape for their replies, and name 'news' as what they
 * tell of; the third names 'news' as what it changes.
 */
import { guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { under } from '#/services/http/paths';
import { records } from '#/store/reply-shape';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

import type { FeedResponse, FeedTab, NotiCampaign } from './records';

/**
 * Loads a page of a tab. Without `tab_type`, the server decides which tab opens first, and sends its first
 * page.
 */
export const requestFeedNoti = request('REQUEST_FEED_NOTI', {
  tellsOf: 'news',
  // The device's facts are spread last, so they win over a field of the same name in `data`.
  send: (data: { tab_type?: FeedTab['type']; page?: number }) =>
    api.getLearn<FeedResponse | undefined>('usersv/api/v1/feed', { ...data, ...guestDevice() }),
  // The reply, its `tabs` and the `data` of a tab may each be missing.
  shape: (v) => {
    const page = v.object({ posts: records(v), 'noti-campaigns': records(v) });
    return v.optional(
      v.object({ tabs: v.optional(v.array(v.object({ data: v.optional(page) }))) }),
    );
  },
  replaces: 'none',
});

interface Notices {
  'noti-campaigns'?: NotiCampaign[];
  total_page?: number;
}

export const getNotification = request('GET_NOTIFICATION', {
  tellsOf: 'news',
  send: (data: { page: number }) =>
    api.authGetLearn<Notices | undefined>('/usersv/api/v1/noti-campaigns', data),
  shape: (v) => v.optional(v.object({ 'noti-campaigns': records(v) })),
});

export const readNotification = request('READ_NOTIFICATION', {
  changes: 'news',
  // The id goes into the path, and the body stays empty.
  send: ({ id }: { id: Id }) => api.authPutLearn(under('/usersv/api/v1/noti-campaign', id), {}),
  replaces: 'none',
});
