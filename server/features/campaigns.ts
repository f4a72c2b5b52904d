/*
 * Reports campaigns as closed and remembers on the learner which notices they have read.
 */
import type { Routes } from '../routes';

declare module '../learners' {
  interface Learner {
    readCampaigns?: string[];
  }
}

export const campaigns: Routes = {
  // Nothing is being announced.
  'GET /usersv/api/v1/campaign/:group': ({ params }) => ({
    id: Number(params.group),
    type: 'ROUTE',
    is_open: false,
    is_required: false,
  }),

  'PUT /usersv/api/v1/noti-campaign/:id': ({ learner, params }) => {
    // The set keeps an id once, however often the app reports it.
    learner.readCampaigns = [...new Set([...(learner.readCampaigns ?? []), params.id ?? ''])];
    return {};
  },
};
