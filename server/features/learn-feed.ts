import type { Routes } from '../routes';

export const learnFeed: Routes = {
  'GET /kivo/api/v1/learnfeed/level': () => ({
    is_completed_on_board: true,
    communicate_onboard_ab_type: 'A',
    levels: [],
  }),
};
