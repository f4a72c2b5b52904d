/*
 * Builds what the outline's two buttons do: begin the talk, or open the sentence patterns. Both
 * hand the outline, the lesson's ids and the learning plan to the next screen. Whether the talk
 * may begin is decided in `useStartTalk`, whose popup is returned as `notice` and must be rendered
 * by the caller.
 */
import { useDispatch } from 'react-redux';

import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { DD_RUM_SERVICE, GESTURE, WIDGET } from '#/constants/tracking';
import { planOf } from '#/features/course/learning-plans/of-plan';
import { updateLessonLearn } from '#/features/study/study-lessons/requests';
import { monitoring } from '#/services/monitoring';
import { navigate } from '#/services/navigation';
import { trackingData } from '#/services/tracking';
import { snakeCaseContent } from '#/utils/texts';

import type { SituationOutlineParams } from '../situations';
import type { Situation } from './use-situation';
import { useStartTalk } from './use-start-talk';

/**
 * The actions of the two buttons below a situation's outline, and the popup that says why a talk can't begin
 * yet.
 */
export function useWaysOn(
  params: Partial<SituationOutlineParams>,
  { outline, lessonData }: Partial<Situation>,
  onJoined: () => void,
) {
  const { item, isFromLearnfeed, isOnboardFlow, lessonId, onNext, isSkipSummaryScreen } = params;
  const dispatch = useDispatch();
  // During onboarding the plan is looked up from an empty object, so plan details in the
  // parameters are ignored.
  const plan = planOf(isOnboardFlow ? {} : params);

  const [startTalk, notice] = useStartTalk({
    lock: outline?.popup,
    texts: outline,
    onJoined,
    isReplacing: isOnboardFlow,
    // Runs when the talk opens, not on render. `plan` is spread last, so its fields win over those
    // above with the same name.
    getTalk: () => ({
      id: outline?.id,
      data: outline ?? {},
      lessonData: lessonData ?? {},
      isFromLearnfeed,
      isOnboardFlow,
      onNext,
      lessonId,
      isSkipSummaryScreen,
      ...plan,
    }),
  });

  const noteTap = (widget_name: string) =>
    trackingData({
      screen_name: SCREEN_TRACKING.OUTLINE_AI,
      gesture: GESTURE.TAP,
      widget_type: WIDGET.BUTTON,
      widget_name,
      entry_area_name: snakeCaseContent(item?.title),
    });

  // The monitoring action and the lesson update come before `startTalk` checks the lock, so they
  // are sent even if the learner then gets only a popup. The action's `type` records that lock.
  function handleStart() {
    monitoring.addAction('bat_dau_outline', {
      service: DD_RUM_SERVICE.QUIBO_GPT,
      interaction_reason: 'bat_dau_outline',
      source: 'quibo_outline',
      type: outline?.popup,
      lesson_id: lessonId,
    });
    dispatch(updateLessonLearn({ data: { lesson_id: lessonId } }));
    startTalk();
    noteTap('bat_dau');
  }

  function handleSentencePattern() {
    // This screen opens whatever the lock is. The lock goes along as `type`, with an empty one
    // turned into null, and so do the texts of its popup.
    const { id, popup, popup_title, popup_description } = outline ?? {};
    navigate(SCREEN_NAME.SENTENCE_PATTERN_SCREEN, {
      data: {
        topic_id: id,
        type: popup || null,
        data_screen: outline ?? {},
        lessonData: lessonData ?? {},
        popup: { popup_title, popup_description },
      },
      isFromLearnfeed,
      isOnboardFlow,
      onNext,
      isSkipSummaryScreen,
      ...plan,
    });
    noteTap('mau_cau_nen_dung');
  }

  return { handleStart, handleSentencePattern, notice };
}
