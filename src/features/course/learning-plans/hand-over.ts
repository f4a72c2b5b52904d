import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_NAME, type RouteName } from '#/constants/route-names';
import type { Failure } from '#/services/http/types';
import { markFront } from '#/services/in-front';
import { monitoring } from '#/services/monitoring';
import { getCurrentRoute, navigate, navigationRef, popTo, replace } from '#/services/navigation';
import type { RequestPayload } from '#/store/answer';
import { useSelector } from '#/store/selectors';
import { store } from '#/store/store';

import type { LearningChoicePlan } from './records';
import { requestLearningChoicePlansAgain, requestLearningChoiceSummary } from './requests';

const isSomething = (record: object | null | undefined) =>
  !!record && Object.keys(record).length > 0;

const isFlowOn = () => store.getState().level.learning_by_choice_ab_type === 'B';

/** Whether the plan wants to know why a learner leaves its current lesson. */
export const hasExitQuestion = () =>
  isFlowOn() && isSomething(store.getState().learningChoice.learningFeedback);

/**
 * Back to the plan, out of everything that lies above it. Without news of it, it stays as the learner
 * has left it.
 */
export function showPlan(data?: LearningChoicePlan) {
  const routes = navigationRef.getRootState()?.routes ?? [];
  const beneath = routes.findLast(({ name }) => name === SCREEN_NAME.PLAN_PROPOSAL_SCREEN);
  const shown = beneath?.params as { data?: LearningChoicePlan } | undefined;
  popTo(SCREEN_NAME.PLAN_PROPOSAL_SCREEN, { data: data ?? shown?.data });
}

const FAILED = 'study_screen_do_call_api_update_status_learning_choice_summary_fail';

/** The answer moves nobody who has gone elsewhere meanwhile. */
function planAnswer(
  onSuccess: (plan?: LearningChoicePlan) => void,
  onFail: (failure: Failure) => void,
): RequestPayload<never, LearningChoicePlan | undefined> {
  const isStillHere = markFront();
  return {
    onSuccess: (plan) => isStillHere() && onSuccess(plan),
    onFail(failure) {
      monitoring.addAction(FAILED, { service: 'study', interaction_flow: FAILED, source: 'api' });
      if (isStillHere()) onFail(failure);
    },
  };
}

const currentPlan = () => ({
  learning_choice_plan_id: store.getState().learningChoice.learningChoiceId,
});

/**
 * The way from a plan's lesson that is over to the plan, by way of the question that the server has
 * about it. The lesson stays in front when that fails: `onFail` lets the learner try again.
 */
export function goToLearningChoice(onFail: (failure: Failure) => void = showFailure) {
  const show = (plan: LearningChoicePlan = {}) => {
    if (!isSomething(plan.progress_feedback)) return showPlan(plan);
    return replace(SCREEN_NAME.PLAN_FEEDBACK_SCREEN, {
      learningPlans: plan,
      learningChoiceId: plan.learning_by_choice_id,
    });
  };
  store.dispatch(
    requestLearningChoiceSummary({ data: currentPlan(), ...planAnswer(show, onFail) }),
  );
}

/** Asks about the plan's current lesson, above it. Nothing happens where there is no question. */
export function goToLearningFeedback(prevScreen: RouteName | undefined = getCurrentRoute()) {
  if (!hasExitQuestion()) return;
  const { learningChoiceId } = store.getState().learningChoice;
  navigate(SCREEN_NAME.PLAN_FEEDBACK_SCREEN, { prevScreen, learningChoiceId });
}

/** A new plan of the ingredients of the one that is done, in its place. */
export function goToLearningChoiceAgain() {
  if (!isFlowOn()) return;
  store.dispatch(
    requestLearningChoicePlansAgain({
      data: currentPlan(),
      ...planAnswer((plan = {}) => showPlan(plan), showFailure),
    }),
  );
}

/** Whether the learner makes up plans of their own. */
export function useLearningChoiceFlow() {
  const isLearningChoiceFlow = useSelector(({ level }) => level.learning_by_choice_ab_type === 'B');
  return { isLearningChoiceFlow };
}
