import { hideLoading, showLoading } from '#/components/loaders/loading-facade';
import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_NAME, STACK_NAME, type RouteName } from '#/constants/route-names';
import { currentFlows, useFlows } from '#/features/course/learn-feed/flows';
import type { Failure } from '#/services/http/types';
import { markFront } from '#/services/in-front';
import { monitoring } from '#/services/monitoring';
import { getCurrentRoute, navigate, navigationRef, popTo, replace } from '#/services/navigation';
import { ask } from '#/store/ask';
import { store } from '#/store/store';
import { soon } from '#/utils/timing';

import type { OfPlan } from './of-plan';
import type { LearningChoicePlan } from './records';
import { requestLearningChoicePlansAgain, requestLearningChoiceSummary } from './requests';

const isSomething = (record: object | null | undefined) =>
  !!record && Object.keys(record).length > 0;

const isFlowOn = () => currentFlows().isLearningChoiceFlow;

/** Whether a plan has a question for a learner who leaves its current lesson. */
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

const { STUDY_PLAN_SCREEN: CHOICE, FINISH_PLAN_SCREEN: PROGRESS } = SCREEN_NAME;

/**
 * Shows a page of the plans by energy in the place of all that a lesson has left open. A learner who turns back
 * from the next lesson would find that. Only the tabs stay, and the choice of plans.
 */
function showPage(name: typeof CHOICE | typeof PROGRESS) {
  const routes: { name: string }[] = navigationRef.getRootState()?.routes ?? [];
  const ground: string[] = [STACK_NAME.BOTTOM_TAB, CHOICE];
  const kept = routes.slice(0, routes.findLastIndex((route) => ground.includes(route.name)) + 1);
  if (kept.at(-1)?.name === name) popTo(name);
  else navigationRef.reset({ index: kept.length, routes: [...kept, { name }] });
}

/**
 * The way from a finished lesson back to its plan, for every kind of lesson and of plan. What a lesson shows of
 * itself, such as the result of a talk, comes before. `onLost` runs where the plan can't be found.
 */
export const goOnWithPlan = ({ fromLearningPlan }: OfPlan, onLost?: OnFail) =>
  fromLearningPlan ? showPage(PROGRESS) : goToLearningChoice(onLost);

/** Whether the plan wants to know why the learner leaves its lesson. */
export const asksWhy = ({ fromLearningChoice }: OfPlan) =>
  !!fromLearningChoice && hasExitQuestion();

/** The same from the result of a talk, by way of the question that the plan may have about it. */
export const leaveTalkOfPlan = (talk: OfPlan, onLost?: OnFail) =>
  asksWhy(talk) ? goToLearningFeedback() : goOnWithPlan(talk, onLost);

/** From a lesson that hasn't been finished back to its plan, which stays as it was. */
export function backToPlan({ fromLearningPlan }: OfPlan) {
  if (fromLearningPlan) showPage(CHOICE);
  else showPlan();
}

/** From a talk that counts as done, for a learner who wants to leave it: a plan that can't be found holds nobody. */
export const closeTalkOfPlan = (talk: OfPlan) =>
  leaveTalkOfPlan(talk, (failure) => {
    showFailure(failure);
    backToPlan(talk);
  });

/** The same by way of the question why, where the plan has one. */
export const leaveLessonOfPlan = (lesson: OfPlan) =>
  asksWhy(lesson) ? goToLearningFeedback() : backToPlan(lesson);

/** A new plan of the ingredients of the one that is done, in its place. */
export const goToLearningChoiceAgain = () =>
  isFlowOn() && findPlan(requestLearningChoicePlansAgain, showPlan, showFailure);

/** Whether the learner makes up plans of their own. */
export function useLearningChoiceFlow() {
  const { isLearningChoiceFlow } = useFlows();
  return { isLearningChoiceFlow };
}
