import type { Call } from '../../../core/call';
import { lessonsLeft } from '../../../core/endings';
import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { makePlan, planReply } from './plan';
import { readIngredients, stepsFor } from './steps';

/**
 * The learner's latest plan. The id in the request is ignored, because an app that was restarted during a
 * lesson no longer knows it.
 */
function planOf({ learner }: Call) {
  if (!learner.choicePlan) throw new Refusal(100, 'Bạn chọn nguyên liệu cho bài học trước nhé.');
  return learner.choicePlan;
}

export const learningChoice: Routes = {
  'GET /kivo/api/v1/learning_by_choice/options': stepsFor,

  'POST /kivo/api/v1/learning_by_choice/plans': (call) =>
    planReply(call, makePlan(call.learner, readIngredients(call.body.choice_answer))),

  'GET /kivo/api/v1/learning_by_choice/summary': (call) => planReply(call, planOf(call)),

  // The learner's opinion of a lesson. It isn't stored, because nothing shows it again.
  'POST /kivo/api/v1/learning_by_choice/feedback': () => ({}),

  // Makes a new plan from the same ingredients. The app may send this again if the reply got lost, so an
  // unfinished plan is returned as it is.
  'GET /kivo/api/v1/learning_by_choice/return_learn': (call) => {
    const { learner } = call;
    const plan = planOf(call);
    return planReply(
      call,
      lessonsLeft(learner, plan).length ? plan : makePlan(learner, plan.ingredients),
    );
  },
};
