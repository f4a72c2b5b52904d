import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { currentPlan, findMode, follow, planChoice, planSummary } from './plan';

export const learningEnergy: Routes = {
  'GET /kivo/api/v1/learning_energy/plans': (call) => {
    const { learner } = call;
    // Replaces a finished plan with one of the same mode that has other lessons.
    follow(learner, currentPlan(learner).mode);
    return planChoice(call);
  },

  'PUT /kivo/api/v1/learning_energy/switch_plan': ({ learner, body }) => {
    const mode = findMode(body.learning_mode);
    if (!mode) throw new Refusal(100, 'Không tìm thấy cách học này.');
    follow(learner, mode);
    return {};
  },

  'GET /kivo/api/v1/learning_energy/summary': planSummary,
};
