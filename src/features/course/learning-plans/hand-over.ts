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
import { isSomething, type LearningChoicePlan } from './records';
import { requestLearningChoicePlansAgain, requestLearningChoiceSummary } from './requests';

const isFlowOn = () => currentFlows().isLearningChoiceFlow;

/** Whether the plan has a question for a learner who leaves its current lesson. */
export const hasExitQuestion = () =>
  isFlowOn() && isSomething(store.getState().learningChoice.learningFeedback);

/**
 * Returns to the plan's screen and closes everything above it. If `data` is missing or empty, the screen
 * keeps the plan that it has been showing.
 */
export function showPlan(data?: LearningChoicePlan) {
  const routes = navigationRef.getRootState()?.routes ?? [];
  const beneath = routes.findLast(({ name }) => name === SCREEN_NAME.PLAN_PROPOSAL_SCREEN);
  const shown = beneath?.params as { data?: LearningChoicePlan } | undefined;
  popTo(SCREEN_NAME.PLAN_PROPOSAL_SCREEN, { data: isSomething(data) ? data : shown?.data });
}

const FAILED = 'study_screen_do_call_api_update_status_learning_choice_summary_fail';

type OnFail = (failure: Failure) => void;

/**
 * Requests the plan while the loader is shown, and passes it to `open`. If the learner has gone elsewhere
 * meanwhile, neither `open` nor `onFail` runs. Resolves to false if the request has failed.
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
      (plan) => {
        if (isStillHere()) open(plan ?? {});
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
 * Leads from a finished lesson back to the learner's own plan. If the plan has a question about the lesson,
 * that comes first. If the plan can't be loaded, `onFail` runs. By default, it only shows an error, and the
 * learner can try again.
 */
export const goToLearningChoice = (onFail: OnFail = showFailure) =>
  findPlan(requestLearningChoiceSummary, openAfterLesson, onFail);

/**
 * Asks why the learner leaves the plan's current lesson, on a screen above the lesson. Does nothing if the
 * plan has no such question.
 */
export function goToLearningFeedback(prevScreen: RouteName | undefined = getCurrentRoute()) {
  if (!hasExitQuestion()) return;
  const { learningChoiceId } = store.getState().learningChoice;
  navigate(SCREEN_NAME.PLAN_FEEDBACK_SCREEN, { prevScreen, learningChoiceId });
}

const { STUDY_PLAN_SCREEN: CHOICE, FINISH_PLAN_SCREEN: PROGRESS } = SCREEN_NAME;

/**
 * Shows one of the two pages for plans that fit the learner's energy: the choice of plans, or the progress
 * of a plan. Only the tabs and the choice of plans stay open beneath it, so that going back never leads into
 * an earlier lesson.
 */
function showPage(name: typeof CHOICE | typeof PROGRESS) {
  const routes: { name: string }[] = navigationRef.getRootState()?.routes ?? [];
  const ground: string[] = [STACK_NAME.BOTTOM_TAB, CHOICE];
  const kept = routes.slice(0, routes.findLastIndex((route) => ground.includes(route.name)) + 1);
  if (kept.at(-1)?.name === name) popTo(name);
  else navigationRef.reset({ index: kept.length, routes: [...kept, { name }] });
}

/**
 * Leads from a finished lesson of any kind back to its plan. Call it after the lesson's own last screens,
 * such as the result of a talk. `onLost` runs if the plan can't be loaded.
 */
export const goOnWithPlan = ({ fromLearningPlan }: OfPlan, onLost?: OnFail) =>
  fromLearningPlan ? showPage(PROGRESS) : goToLearningChoice(onLost);

/** Whether the lesson belongs to a plan that asks why the learner leaves. */
export const asksWhy = ({ fromLearningChoice }: OfPlan) =>
  !!fromLearningChoice && hasExitQuestion();

/**
 * Leads from the result of a talk back to its plan. If the plan asks why the learner leaves, that question
 * opens instead.
 */
export const leaveTalkOfPlan = (talk: OfPlan, onLost?: OnFail) =>
  asksWhy(talk) ? goToLearningFeedback() : goOnWithPlan(talk, onLost);

/**
 * Leads from an unfinished lesson back to the learner's own plan, which stays as it was, or to the choice of
 * plans that fit their energy.
 */
export function backToPlan({ fromLearningPlan }: OfPlan) {
  if (fromLearningPlan) showPage(CHOICE);
  else showPlan();
}

/**
 * Like `leaveTalkOfPlan`, for a learner who closes a talk that counts as done. They can leave it even if its
 * plan can't be loaded.
 */
export const closeTalkOfPlan = (talk: OfPlan) =>
  leaveTalkOfPlan(talk, (failure) => {
    showFailure(failure);
    backToPlan(talk);
  });

/** Like `backToPlan`, but if the plan asks why the learner leaves, that question opens instead. */
export const leaveLessonOfPlan = (lesson: OfPlan) =>
  asksWhy(lesson) ? goToLearningFeedback() : backToPlan(lesson);

/** Requests a new plan, made from the same choices as the finished one, and shows it. */
export const goToLearningChoiceAgain = () =>
  isFlowOn() && findPlan(requestLearningChoicePlansAgain, showPlan, showFailure);

/** Whether the learner can put together plans of their own. */
export function useLearningChoiceFlow() {
  const { isLearningChoiceFlow } = useFlows();
  return { isLearningChoiceFlow };
}
