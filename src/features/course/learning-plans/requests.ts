import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';
import { progressRequest } from '#/store/saves/save-progress';
import { store } from '#/store/store';
import type { Id } from '#/utils/id';

import {
  isSomething,
  type ChoiceAnswer,
  type LearningChoicePlan,
  type LearningChoiceStep,
} from './records';
import { saveLearningChoiceId } from './slice';

type Plan = LearningChoicePlan | undefined;

interface PlanId {
  learning_choice_plan_id: Id | null;
}

/**
 * Stores the id of the latest plan, because later requests are about that one. A reply without a plan changes
 * nothing, because the screen keeps the plan that it has been showing.
 */
function keepId(plan: Plan) {
  if (!isSomething(plan)) return;
  store.dispatch(saveLearningChoiceId({ learningChoiceId: plan.learning_by_choice_id ?? null }));
}

/** All requests that bring a plan replace each other, so that an older plan never overwrites a newer one. */
const latestPlan = { replaces: 'all', family: 'plan', keep: keepId } as const;

export const requestLearningChoiceOptions = request('REQUEST_LEARNING_CHOICE_OPTIONS', {
  send: () => api.get<LearningChoiceStep[]>('learning_by_choice/options', device()),
  // The server must send four questions, because a plan needs four answers.
  shape: (v) =>
    v.pipe(v.array(v.object({ type: v.string(), options: v.array(v.object({})) })), v.length(4)),
  replaces: 'all',
});

export const requestLearningChoicePlans = request('REQUEST_LEARNING_CHOICE_PLANS', {
  send: (choice_answer: ChoiceAnswer[]) =>
    api.post<Plan>('learning_by_choice/plans', { choice_answer, ...device() }),
  ...latestPlan,
});

export const requestLearningChoiceSummary = request('REQUEST_LEARNING_CHOICE_SUMMARY', {
  send: afterSaves((data: PlanId) =>
    api.get<Plan>('learning_by_choice/summary', { ...data, ...device() }),
  ),
  ...latestPlan,
});

/** Requests a new plan, made from the same choices as the plan with this id. */
export const requestLearningChoicePlansAgain = request('REQUEST_LEARNING_PLANS_AGAIN', {
  send: afterSaves((data: PlanId) =>
    api.get<Plan>('learning_by_choice/return_learn', { ...data, ...device() }),
  ),
  ...latestPlan,
});

export const requestLearningChoiceFeedback = progressRequest(
  'REQUEST_LEARNING_FEEDBACK',
  (data: PlanId & { answer?: string }) =>
    api.post('learning_by_choice/feedback', { ...data, ...device() }),
);
