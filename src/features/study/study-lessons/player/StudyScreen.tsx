import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { backToPlan } from '#/features/course/learning-plans/hand-over';
import { isOfPlan, planOf } from '#/features/course/learning-plans/of-plan';
import { useLessonContent } from '#/features/lessons/lesson-base/lesson-content';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';
import { useLeadOn } from '#/hooks/lead-on';
import { useSettled } from '#/hooks/settled';
import { closeAboveTabs, replace } from '#/services/navigation';
import type { RequestPayload } from '#/store/answer';
import { CommonColors } from '#/theme/colors';

import { leaveTrail } from '../leaving';
import { isGuidedPractice, readLesson } from '../logic/lesson';
import type { LessonData } from '../records';
import { requestDataFromLearnFeed, requestLessonDetail } from '../requests';
import type { StudyScreenParams } from '../route-params';
import { noteAction, studyName, watched } from '../watching';
import { openerOf } from './route-steps';
import { StudyPlayer } from './StudyPlayer';
import { useStudyBack, useStudyDrop, useStudyViews } from './use-visit';

function requestLesson({ data: params, ...rest }: RequestPayload<StudyScreenParams, LessonData>) {
  const { lesson_id, learn_type, data: mission } = params ?? {};
  const { level_mission_user_id } = mission ?? {};
  if (level_mission_user_id) {
    const data = { level_mission_user_id, learn_type };
    const name = studyName('_call_api_quest_data_from_learn_feed');
    return requestDataFromLearnFeed(watched(name, { ...rest, data }));
  }
  const data = { lesson_id: lesson_id ?? undefined, learn_type };
  const name = studyName('_call_api_request_lesson_detail');
  return requestLessonDetail(watched(name, { ...rest, data }));
}

/**
 * Shows an error and leaves the screen. Called when a lesson that was requested by its id couldn't be loaded
 * or has no steps.
 */
function sendAway(params: StudyScreenParams) {
  showError({});
  if (isOfPlan(params)) {
    backToPlan(params);
  } else if (leaveTrail()) {
    noteAction(
      'study_screen_do_call_api_update_status_learning_trail_from_fail_on_request_lesson_detail',
    );
  } else {
    closeAboveTabs();
  }
}

interface NoLessonProps {
  isLoading: boolean;
  onLeave: () => void;
  onReload: () => void;
}

function NoLessonYet({ isLoading, ...ways }: NoLessonProps) {
  useStudyBack();
  useStudyDrop();
  return <ScreenContent isLoading={isLoading} isFailed={!isLoading} {...ways} />;
}

/**
 * How long this screen takes to slide in over the tabs, in milliseconds. It opens no other screen before
 * that, because the tabs could show through.
 */
const COVERED_MS = 300;

/**
 * Loads the lesson and plays it. A mission is loaded by the mission's id. Any other lesson is loaded by the
 * lesson's id, unless the screen has received it in `dataSave`.
 */
function Study(params: StudyScreenParams) {
  const isFocused = useIsFocused();
  const isMission = !!params.data?.level_mission_user_id;
  const given = isMission ? undefined : params.dataSave;
  const { lesson, isLoading, isFailed, handleInitData } = useLessonContent(
    requestLesson,
    params,
    (record: LessonData) => readLesson(record),
    given,
  );

  const isCovering = useSettled(true, COVERED_MS);
  // Guided practice has a player of its own. Missions and onboarding lessons stay here all the same, because
  // that player doesn't know what follows them.
  const isPractice =
    !!lesson && !isMission && !lesson.record.is_onboard_lesson && isGuidedPractice(lesson);
  const isReady = !isPractice && (isCovering || !openerOf(lesson?.steps[0]?.type));
  useLeadOn(isPractice && isCovering, () => {
    const lesson_id = lesson?.record.lesson_id ?? params.lesson_id ?? undefined;
    replace(SCREEN_NAME.PRACTICE_STACK, { data: { lesson_id }, ...planOf(params) });
  });

  useStudyViews(isLoading);
  useEffect(() => {
    if (given) noteAction(studyName('_render_data_from_saved_data'), { source: 'params' });
  }, [given]);

  const onFailed = useEffectEvent(() => {
    // A lesson of an energy plan stays open with the error, so that the learner can load it again.
    if (!isMission && !given && isFocused && !params.fromLearningPlan) sendAway(params);
  });
  useEffect(() => {
    if (isFailed) onFailed();
  }, [isFailed]);

  return (
    <View style={styles.screen}>
      {lesson && isReady ? (
        <StudyPlayer lesson={lesson} params={params} />
      ) : (
        <NoLessonYet
          isLoading={isLoading || !!lesson}
          onLeave={() => (isOfPlan(params) ? backToPlan(params) : leaveTrail() || leaveScreen())}
          onReload={handleInitData}
        />
      )}
    </View>
  );
}

export default lessonScreen(SCREEN_NAME.STUDY_SCREEN, Study);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: CommonColors.white } });
