import type { Routes } from '../../../core/routes';
import { nudgeSummary } from './summary';

export const friendNudge: Routes = {
  'GET /kivo/api/v1/communicate/nudge_summary_result': nudgeSummary,
  // Reports that the learner has opened the friend's lesson, or has sent the friend a reminder. The friend
  // isn't real, so there is nothing to do.
  'PUT /kivo/api/v1/communicate/nudge_action': () => ({}),
};
