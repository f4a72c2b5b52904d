import { SCREEN_NAME } from '#/constants/route-names';
import { goOnWithPlan } from '#/features/course/learning-plans/hand-over';
import { isOfPlan, planOf, type OfPlan } from '#/features/course/learning-plans/of-plan';
import { closeScreensAbove, endTrail, resetToHome } from '#/features/study/study-lessons/leaving';
import type { LearnTypeOutline } from '#/features/study/study-lessons/records';
import { requestSaveResult, updateLessonLearn } from '#/features/study/study-lessons/requests';
import { GlobalVariable } from '#/services/global-variable';
import { navigate, navigationRef, replace } from '#/services/navigation';
import { store } from '#/store/store';
import type { Id } from '#/utils/id';

import type { LessonOutline, OutlineTaskDetail } from '../records';
import { partsOf } from './parts';

/** The lesson whose outline is open, and the plan, mission or onboarding lesson that has led there. */
export interface Visit extends OfPlan {
  lesson_id?: Id;
  init_tab_bar?: LearnTypeOutline;
  /** The mission, if the outline is one of its steps. */
  level_mission_user_id?: Id;
  /** Leads to the next step, if the outline is a step of an onboarding lesson. */
  toNextModule?: () => void;
}

/** Starts the part of the given tab, without waiting for the requests that report it. */
export function startPart(visit: Visit, outline: LessonOutline, tab: number) {
  const { lesson_id = visit.lesson_id, lesson_turn_play } = outline;
  const { lesson_detail_id, learn_type } = partsOf(outline)[tab] ?? {};
  const device_id = GlobalVariable.deviceId;

  store.dispatch(updateLessonLearn({ data: { lesson_id } }));
  store.dispatch(
    requestSaveResult({
      data: { lesson_id, lesson_turn_play, lesson_detail_id, device_id },
      isQuiet: true,
    }),
  );
  if (visit.toNextModule) return visit.toNextModule();
  replace(SCREEN_NAME.STUDY_SCREEN, {
    lesson_id,
    learn_type,
    isCountScore: tab === 0,
    ...planOf(visit),
  });
}

/** Starts the talk of a practice task, and skips the steps before it. */
export function startPractice(visit: Visit, outline: LessonOutline, practice: OutlineTaskDetail) {
  const { lesson_id = visit.lesson_id, lesson_turn_play, is_onboard_lesson } = outline;
  const lesson_detail_id = practice.mark_lesson_detail_id;

  function endPractice() {
    endTrail();
    if (visit.level_mission_user_id) resetToHome();
    else if (isOfPlan(visit)) return goOnWithPlan(visit);
    else replace(SCREEN_NAME.SUMMARY_SCREEN, { lesson_id });
    return undefined;
  }

  if (practice.lesson_detail_type === 'GPT_PRODUCE') {
    const data: object = { ...practice.quibo_topic, lesson_detail_id };
    const outlineKey = navigationRef.getRootState()?.routes.at(-1)?.key;
    navigate(SCREEN_NAME.SITUATION_OUTLINE_FROM_LEARNFEED, {
      item: { lesson_id, lesson_turn_play, lesson_details: [{ data }] },
      notNeedCallApi: true,
      isFromLearnfeed: true,
      isOnboardFlow: is_onboard_lesson,
      lessonId: lesson_id,
      isResetStack: false,
      isSkipSummaryScreen: true,
      ...planOf(visit),
      onNext() {
        // The next screen replaces the topmost one, which must be the outline and not a screen of the talk.
        if (outlineKey) closeScreensAbove(outlineKey);
        endPractice();
      },
    });
  } else {
    replace(SCREEN_NAME.FREE_TALK_SCREEN, {
      lesson_detail_id,
      lesson_id,
      turnPlay: lesson_turn_play,
      isOnboardFlow: is_onboard_lesson,
      ...planOf(visit),
      toNextModule: endPractice,
    });
  }
}
