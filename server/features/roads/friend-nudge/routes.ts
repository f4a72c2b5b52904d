import type { Routes } from '../../../core/routes';
import { nudgeSummary } from './summary';

export const friendNudge: Routes = {
  'GET /kivo/api/v1/communicate/nudge_summary_result': nudgeSummary,
  // The friend needn't hear of it.
  'PUT /kivo/api/v1/communicate/nudge_action': () => ({}),
};
