import { guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { under } from '#/services/http/paths';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

import type { FeedResponse, FeedTab, NotiCampaign } from './records';

/** Without a tab, the server tells which one is current, and gives its first page. */
export const requestFeedNoti = request('REQUEST_FEED_NOTI', {
  send: (data: { tab_type?: FeedTab['type']; page?: number }) =>
    api.getLearn<FeedResponse | undefined>('usersv/api/v1/feed', { ...data, ...guestDevice() }),
  replaces: 'none',
});

interface Notices {
  'noti-campaigns'?: NotiCampaign[];
  total_page?: number;
}

export const getNotification = request('GET_NOTIFICATION', {
  send: (data: { page: number }) =>
    api.authGetLearn<Notices | undefined>('/usersv/api/v1/noti-campaigns', data),
});

export const readNotification = (id: Id) =>
  api.authPutLearn(under('/usersv/api/v1/noti-campaign', id), {});
