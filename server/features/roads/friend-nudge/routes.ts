import type { Routes } from '../../../core/routes';

export const friendNudge: Routes = {
  // The friend needn't hear of it.
  'PUT /kivo/api/v1/communicate/nudge_action': () => ({}),
};
