import { api } from '#/services/http/client';
import { under } from '#/services/http/paths';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

/** An update of the app, or a banner that leads into it. */
export interface Campaign {
  /** Goes back to the server when the learner has taken notice. */
  id: Id;
  type?: 'UPDATE' | 'ROUTE';
  version_app_update?: string;
  /** The update can't be put off. */
  is_required?: boolean;
  is_open?: boolean;
  title?: string;
  content?: string;
  banner_url?: string;
  /** Where a banner leads: a tab ("tab_learnfeed") or the name of a route. */
  router_button_tab?: string;
  /** The page that the banner of an update opens. */
  post_url?: string;
}

/** What is announced when the app starts. */
export const getCampaign = request('GET_CAMPAIGN', {
  send: (data: object) => api.authGetLearn<Campaign>('/usersv/api/v1/campaign/1', data),
});

/** What is announced in the club. */
export const getCampaign2 = request('GET_CAMPAIGN_2', {
  send: (data: object) => api.authGetLearn<Campaign>('/usersv/api/v1/campaign/2', data),
});

export const readNotiCampaign = request('READ_NOTI_CAMPAIGN', {
  send: (data: { id: Id }) =>
    api.authPutLearn(under('/usersv/api/v1/noti-campaign', data.id), data),
});
