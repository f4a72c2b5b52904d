/*
 * Defines the requests for the list of plans, the summary of the current plan and the switch to
 * another plan. Both reads are wrapped in `afterSaves`, because saved progress and switches affect
 * what they return.
 */
import { appVersion } from '#/platform/device';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { monitoring } from '#/services/monitoring';
import { isSuccess } from '#/store/answer';
import { asTold } from '#/store/newest-choice';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';
import { progressRequest } from '#/store/saves/save-progress';

import type { LearningEnergyPlan, LearningEnergyPlanList, LearningEnergySummary } from './records';

export const requestLearningEnergy = request('REQUEST_LEARNING_ENERGY', {
  send: afterSaves(
    asTold('energy plan', async () => {
      const reply = await api.get<LearningEnergyPlanList | undefined>('learning_energy/plans');
      // A failure is reported to monitoring but still returned, so that the screen can offer to
      // try again.
      if (!isSuccess(reply)) {
        const { message } = reply;
        monitoring.addError('learning_energy_plans_fail', { message, source: 'network' });
      }
      return reply;
    }),
  ),
});

export const requestSummaryLearningEnergy = request('REQUEST_SUMMARY_LEARNING_ENERGY', {
  send: afterSaves(() => api.get<LearningEnergySummary | undefined>('learning_energy/summary')),
});

/**
 * The name "energy plan" must be the same here and in `asTold` above, since it links the switch to
 * the list that it changes.
 */
export const requestChangeLearningPlan = progressRequest(
  'REQUEST_CHANGE_LEARNING_PLAN',
  (data: Pick<LearningEnergyPlan, 'learning_mode'>) =>
    api.put('learning_energy/switch_plan', { ...data, ...device(), app_v: appVersion }),
  { changes: 'energy plan' },
);
