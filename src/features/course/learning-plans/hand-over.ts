import { hideLoading, showLoading } from '#/components/loaders/loading-facade';
import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_NAME, type RouteName } from '#/constants/route-names';
import type { Failure } from '#/services/http/types';
import { markFront } from '#/services/in-front';
import { monitoring } from '#/services/monitoring';
import { getCurrentRoute, navigate, navigationRef, popTo, replace } from '#/services/navigation';
import { ask } from '#/store/ask';
import { useSelector } from '#/store/selectors';
import { store } from '#/store/store';
import { soon } from '#/utils/timing';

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

type OnFail = (failure: Failure) => void;

/**
 * Asks the server for the plan, under the loader, and tells whether the learner has been led there.
 * The answer moves nobody who has gone elsewhere meanwhile.
 */
function findPlan(
  creator: typeof requestLearningChoiceSummary,
  open: (plan: LearningChoicePlan) => void,
  onFail: OnFail,
) {
  const isStillHere = markFront();
  const learning_choice_plan_id = store.getState().learningChoice.learningChoiceId;
  showLoading();
  return soon(ask(creator, { learning_choice_plan_id }))
    .then(
      (plan = {}) => {
        if (isStillHere()) open(plan);
        return true;
      },
      (failure: Failure) => {
        monitoring.addAction(FAILED, { service: 'study', interaction_flow: FAILED, source: 'api' });
        if (isStillHere()) onFail(failure);
        return false;
      },
    )
    .finally(hideLoading);
}

function openAfterLesson(plan: LearningChoicePlan) {
  if (!isSomething(plan.progress_feedback)) return showPlan(plan);
  return replace(SCREEN_NAME.PLAN_FEEDBACK_SCREEN, {
    learningPlans: plan,
    learningChoiceId: plan.learning_by_choice_id,
  });
}

/**
 * The way from a plan's lesson that is over to the plan, by way of the question that the server has
 * about it. Where that fails, the lesson stays in front, and can try again.
 */
export const goToLearningChoice = (onFail: OnFail = showFailure) =>
  findPlan(requestLearningChoiceSummary, openAfterLesson, onFail);

/** Asks about the plan's current lesson, above it. Nothing happens where there is no question. */
export function goToLearningFeedback(prevScreen: RouteName | undefined = getCurrentRoute()) {
  if (!hasExitQuestion()) return;
  const { learningChoiceId } = store.getState().learningChoice;
  navigate(SCREEN_NAME.PLAN_FEEDBACK_SCREEN, { prevScreen, learningChoiceId });
}

/** From the result of a plan's talk: to the question about it, or else to the plan. */
export const leaveTalkOfPlan = () =>
  hasExitQuestion() ? goToLearningFeedback() : goToLearningChoice();

/** A new plan of the ingredients of the one that is done, in its place. */
export const goToLearningChoiceAgain = () =>
  isFlowOn() && findPlan(requestLearningChoicePlansAgain, showPlan, showFailure);

/** Whether the learner makes up plans of their own. */
export function useLearningChoiceFlow() {
  const isLearningChoiceFlow = useSelector(({ level }) => level.learning_by_choice_ab_type === 'B');
  return { isLearningChoiceFlow };
}
