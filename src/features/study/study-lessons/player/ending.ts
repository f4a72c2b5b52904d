import { leaveScreen } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { currentFlows } from '#/features/course/learn-feed/flows';
import { updateMissionHidden } from '#/features/course/learn-feed/store/actions';
import { goOnWithPlan } from '#/features/course/learning-plans/hand-over';
import { isOfPlan, planOf } from '#/features/course/learning-plans/of-plan';
import { goToRetentionFlow } from '#/features/course/retention/hand-over';
import { GlobalVariable } from '#/services/global-variable';
import { closeAboveTabs, getPreviousRoute, popToTop } from '#/services/navigation';
import { store } from '#/store/store';

import { resetToHome, show } from '../leaving';
import type { LessonData, StepRecord } from '../records';
import type { StudyScreenParams } from '../route-params';
import { noteAction } from '../watching';
import { isNewNextAction } from './route-steps';

/**
 * The facts that decide what follows a step, as they were when it ended. The functions below use these
 * instead of hooks, because they may run after the lesson's screen has closed.
 */
export function momentOf(record: LessonData, step: StepRecord, params: StudyScreenParams) {
  const { level } = store.getState();
  const isOnboarding = !!record.is_onboard_lesson;
  return {
    record,
    step,
    params,
    isOnboarding,
    isMission: !!params.data?.level_mission_user_id,
    countsScore: !!GlobalVariable.accessToken && params.isCountScore !== false && !isOnboarding,
    ...currentFlows(),
    /**
     * Whether the learner returns to a plan after the lesson. The return flow, which sums up the learner's
     * day, is skipped then.
     */
    isOfPlan: isOfPlan(params),
    hiddenMission: level.haveMissionHidden ? { type: level.type_learn_symbol } : undefined,
    isFirstSituation: level.is_first_situation && params.isFromLearnFeed !== false,
  };
}
export type Moment = ReturnType<typeof momentOf>;

type Way = () => void;

const noteTurn = (name: string) => noteAction(name, { source: 'navigation' });

/**
 * Shows the league's points if the lesson has earned some, and then runs `next`. Learners who get the return
 * flow or plans don't see the points.
 */
export function checkAndGoUserRanking(at: Moment, next: Way, source: string) {
  if (!at.countsScore || at.isRetentionFlow) {
    noteAction(`study_screen_do_handle_next_after_checking_user_ranking_from_${source}`);
    return next();
  }
  noteAction(`study_screen_do_navigate_to_user_ranking_from_${source}`);
  if (at.isLearningEnergy || at.isLearningChoiceFlow) return next();
  return show(SCREEN_NAME.USER_RANKING_ADD_EXP_SCREEN, {
    id: at.record.lesson_turn_play,
    typeLearn: 'HOC_GIAO_TIEP',
    lessonId: at.record.lesson_id,
    handleNext: next,
  });
}

function afterOnboarding(at: Moment) {
  const { next_lesson } = at.record;
  if (!next_lesson) {
    noteAction('study_screen_do_reset_action_from_onboarding_flow');
    // Goes back to the first open screen, which is usually the tabs. If no screen is open below the lesson,
    // or if the learner gets the return flow, opens the Learn tab from scratch instead.
    return at.isRetentionFlow || !getPreviousRoute() ? resetToHome() : popToTop();
  }
  const { lesson_id, has_outline } = next_lesson;
  if (has_outline) return show(SCREEN_NAME.OUTLINE_SCREEN, { lesson_id });
  const openNext = () => show(SCREEN_NAME.STUDY_SCREEN, { lesson_id });
  // The return flow is only due after a step that has saved itself. For any other step, `endLesson` has
  // taken care of it.
  const isFlowDue = at.isRetentionFlow && isNewNextAction(at.step, at);
  return isFlowDue ? goToRetentionFlow(openNext) : openNext();
}

/** Leads on from a finished lesson. `onLost` runs if the lesson belongs to a plan that can't be loaded. */
export function handleNextCustom(at: Moment, onLost?: Way): unknown {
  if (at.isOnboarding) return afterOnboarding(at);
  const { record, step, params } = at;
  const lesson_id = record.lesson_id ?? params.lesson_id ?? undefined;

  if (params.learn_type === 'EXTEND') {
    const turn_play = record.lesson_turn_play;
    return show(SCREEN_NAME.SUMMARY_LEARN_EXTEND_SCREEN, {
      lesson_id,
      turn_play,
      ...planOf(params),
    });
  }
  const isVideo = step.type === 'INTERACTIVE_VIDEO' || step.type === 'WATCH_VIDEO';
  if (isVideo && params.learn_type !== 'BASIC') return resetToHome();
  if (at.isOfPlan) return goOnWithPlan(params, onLost);
  return show(SCREEN_NAME.SUMMARY_SCREEN, { lesson_id });
}

/**
 * Leads on from a finished mission. If it has revealed a hidden mission, that one is introduced. In the
 * learner's first situation, a screen shows their progress towards its role-play. Otherwise the learner goes
 * home.
 */
export function endMission(at: Moment) {
  const { hiddenMission } = at;
  if (hiddenMission) {
    noteAction('study_screen_do_call_api_update_mission_hidden');
    store.dispatch(updateMissionHidden());
    const introduce = () => show(SCREEN_NAME.INTRO_SCREEN, hiddenMission);
    return checkAndGoUserRanking(at, introduce, 'hidden_mission');
  }
  noteTurn('study_screen_check_and_go_user_ranking_from_save_request');
  const showProgress = () => show(SCREEN_NAME.FINISH_STUDY_ROLE_PLAYING_SCREEN);
  const isProgressDue = at.isFirstSituation && at.step.type !== 'CONVERSATION';
  return checkAndGoUserRanking(
    at,
    isProgressDue ? showProgress : resetToHome,
    'learning_from_feed',
  );
}

/**
 * Leads on when a lesson that isn't a mission has ended. `ownWay` is the way on that its last step has
 * passed to `onNext`, if any.
 */
export function endLesson(at: Moment, ownWay?: Way, onLost?: Way) {
  const { type } = at.step;
  const goOn = () =>
    checkAndGoUserRanking(at, () => handleNextCustom(at, onLost), 'from_speak_not_trial');

  if (!at.isRetentionFlow || at.isOfPlan || type === 'WATCH_VIDEO' || type === 'CONVERSATION') {
    noteTurn('study_screen_do_handle_success_from_speak');
    if (type !== 'CONVERSATION' || at.isOfPlan) return (ownWay ?? goOn)();
    closeAboveTabs();
    return ownWay?.();
  }
  if (at.isOnboarding) {
    noteTurn('study_screen_do_go_to_request_end_flow_from_speak');
    return goToRetentionFlow(goOn);
  }
  if (type === 'INTERACTIVE_VIDEO') {
    noteAction('study_screen_do_go_to_retention_from_interactive_video_on_save_result_on_speak');
    return goToRetentionFlow(goOn);
  }
  noteTurn('study_screen_do_go_to_retention_from_non_video_on_save_result_on_speak');
  return goToRetentionFlow(leaveScreen);
}
