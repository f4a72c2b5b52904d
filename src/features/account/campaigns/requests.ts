import { api } from '#/services/http/client';
import { under } from '#/services/http/paths';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

/** A campaign announces an update of the app, or has a banner that leads to one of the app's screens. */
export interface Campaign {
  /** Identifies the campaign when the app reports it as read. */
  id: Id;
  type?: 'UPDATE' | 'ROUTE';
  version_app_update?: string;
  /** Whether the learner must update the app. If so, they can't put the campaign off. */
  is_required?: boolean;
  is_open?: boolean;
  title?: string;
  content?: string;
  banner_url?: string;
  /** Where the banner leads: to a tab, such as "tab_learnfeed", or to a route. */
  router_button_tab?: string;
  /** The page that the banner of an update opens. */
  post_url?: string;
}

/** Loads the campaign for the start of the app. */
export const getCampaign = request('GET_CAMPAIGN', {
  send: (data: object) => api.authGetLearn<Campaign>('/usersv/api/v1/campaign/1', data),
});

/** Loads the campaign for the club. */
export const getCampaign2 = request('GET_CAMPAIGN_2', {
  send: (data: object) => api.authGetLearn<Campaign>('/usersv/api/v1/campaign/2', data),
});

export const readNotiCampaign = request('READ_NOTI_CAMPAIGN', {
  send: (data: { id: Id }) =>
    api.authPutLearn(under('/usersv/api/v1/noti-campaign', data.id), data),
});
