import { hideLoading, showLoading } from '#/components/loaders/loading-facade';
import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_NAME } from '#/constants/route-names';
import { asksWhy, closeTalkOfPlan, goOnWithPlan } from '#/features/course/learning-plans/hand-over';
import { isOfPlan, planOf } from '#/features/course/learning-plans/of-plan';
import { goToRetentionFlow } from '#/features/course/retention/hand-over';
import { endTrail } from '#/features/study/study-lessons/leaving';
import { markFront } from '#/services/in-front';
import { closeAboveTabs, replace } from '#/services/navigation';
import { ask } from '#/store/ask';
import { reloadRoad } from '#/store/flags';
import { store } from '#/store/store';
import type { Id } from '#/utils/id';
import { soon } from '#/utils/timing';

import { conversationSummary } from '../result/requests';
import type { AITalkingParams, ResultParams } from '../situations';
import { currentFlows, type Flows } from '#/features/course/learn-feed/flows';
import { trackEnding } from './tracking';

/**
 * A talk on a topic, as it was when it ended. The functions below need nothing else, so the screen that
 * shows the earned points can call them after the talk's screen has closed.
 */
export interface EndedTalk {
  params: Partial<AITalkingParams>;
  conversationId?: Id;
  /** Whether the learner has stopped the talk before its end. */
  isActive: boolean;
}

type FinishWay = 'result' | 'next step' | 'plan' | 'return flow' | 'tabs';

/**
 * Decides what comes right after a talk that has reached its end: the screen of points, the next step of the
 * lesson, or what `finishWayOf` decides. The first rule that applies counts.
 */
export function scoreWayOf({ params }: EndedTalk, flows: Flows): 'finish' | 'next step' | 'points' {
  if (params.isOnboardFlow) return 'finish';
  if (params.isSkipSummaryScreen) return 'next step';
  const { isRetentionFlow, isLearningEnergy, isLearningChoiceFlow } = flows;
  return isRetentionFlow || isLearningEnergy || isLearningChoiceFlow ? 'finish' : 'points';
}

/**
 * Decides what follows a talk, after the screen of points if there was one. The first rule that applies
 * counts.
 */
export function finishWayOf({ params, conversationId }: EndedTalk, flows: Flows): FinishWay {
  if (params.isOnboardFlow) return 'result';
  if (params.isSkipSummaryScreen) return 'next step';
  // A talk in a plan that is made from the learner's own choices shows no result.
  if (flows.isLearningChoiceFlow && params.fromLearningChoice) return 'plan';
  if (params.data?.config?.is_enable_summary && params.id && conversationId) return 'result';
  if (isOfPlan(params, flows)) return 'plan';
  return flows.isRetentionFlow ? 'return flow' : 'tabs';
}

function resultOf({ params, conversationId, isActive }: EndedTalk): ResultParams {
  const { id, data, isFromLearnfeed, lessonData, isOnboardFlow, onNext, lessonId } = params;
  return {
    conversation_id: conversationId,
    id,
    lesson_detail_id: data?.lesson_detail_id,
    isFromLearnfeed,
    is_active_ending: isActive,
    lessonData,
    isOnboardFlow,
    onNext,
    lessonId,
    ...(!isOnboardFlow && planOf(params)),
  };
}

/** Continues the study lesson, which closes the talk's screens itself. */
const toNextStep = ({ params }: EndedTalk) => (params.onNext ? params.onNext() : closeAboveTabs());

/**
 * Leaves a stopped talk that belongs to a plan. Before stopping, the learner was promised that the talk
 * still counts as done. The server counts it when the result is requested, so this requests the result
 * without showing it. If the server refuses, a toast says why the talk doesn't count.
 */
async function leaveStoppedTalk({ params, conversationId }: EndedTalk) {
  if (conversationId === undefined) return closeTalkOfPlan(params);
  const { id } = params;
  const isStillHere = markFront();
  const counted = ask(conversationSummary, {
    conversation_id: conversationId,
    ai_lumora_topic_id: id,
    topic_id: id,
    is_active_ending: true,
  }).catch(showFailure);
  // The plan is requested next, so the server must have counted the talk by then. If the plan first asks a
  // question about the talk, there is no need to wait.
  if (!asksWhy(params)) {
    showLoading();
    await soon(counted).catch(() => {});
    hideLoading();
  }
  return isStillHere() && closeTalkOfPlan(params);
}

/**
 * Leaves the talk for good. Returns or resolves to false if the learner has to stay, because the plan
 * couldn't be loaded.
 */
export function handleFinish(talk: EndedTalk, toReturnFlow = () => goToRetentionFlow()): unknown {
  trackEnding(talk.isActive, talk.params.id);
  // Reloads the road, because the talk may have been one of its lessons.
  store.dispatch(reloadRoad());

  const way = finishWayOf(talk, currentFlows());
  if (way !== 'next step') endTrail();
  switch (way) {
    case 'result':
      return replace(SCREEN_NAME.RESULT_SCREEN, resultOf(talk));
    case 'next step':
      return toNextStep(talk);
    case 'plan':
      return talk.isActive ? leaveStoppedTalk(talk) : goOnWithPlan(talk.params);
    case 'return flow':
      return toReturnFlow();
    case 'tabs':
      return closeAboveTabs();
  }
}

/**
 * Leaves a talk that has reached its end. `scoreWayOf` decides whether the earned league points are shown
 * first.
 */
export function handleGoScore(talk: EndedTalk, toReturnFlow?: () => void): unknown {
  const { params, conversationId } = talk;
  const way = scoreWayOf(talk, currentFlows());
  if (way === 'finish') return handleFinish(talk, toReturnFlow);
  if (way === 'next step') return toNextStep(talk);

  // Done here, because the league's screens may lead home without calling `handleNext`.
  store.dispatch(reloadRoad());
  endTrail();
  return replace(SCREEN_NAME.USER_RANKING_ADD_EXP_SCREEN, {
    id: conversationId,
    typeLearn: params.data?.leaderboard_activity,
    lessonId: params.data?.id,
    lessonData: { ...params.lessonData, isFromLearnfeed: !!params.isFromLearnfeed },
    handleNext: () => handleFinish(talk),
  });
}
