import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Loading } from '#/components/loaders/Loading';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { showError } from '#/components/toasts/toast-facade';
import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { TYPE_REGISTER } from '#/constants/interface';
import { SCREEN_NAME } from '#/constants/route-names';
import { getInfoLevelAction } from '#/features/course/learn-feed/requests';
import { useLessonContent } from '#/features/lessons/lesson-base/lesson-content';
import { useLeaveOnce } from '#/hooks/leave-once';
import { GlobalVariable } from '#/services/global-variable';
import { replace } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { useSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';
import type { Id } from '#/utils/id';

import type { TopicSummary } from '../records';
import { requestSituationSummary } from '../requests';
import { ComingLessonCard } from './ComingLessonCard';
import { Congratulation } from './Congratulation';
import { offerReminders } from './prompts';

/**
 * Shows the learner's progress towards the role-play of their first situation, after each of its lessons.
 */
export default function FinishStudyRolePlayingScreen() {
  const situation_id = useSelector(({ stage }) => stage.situation_id) ?? undefined;
  const { lesson, isLoading, isFailed, handleInitData } = useLessonContent(
    requestSituationSummary,
    { situation_id },
    (reply: TopicSummary) => reply,
  );

  return (
    <View style={styles.screen}>
      <ScreenContent isLoading={isLoading} isFailed={isFailed} onReload={handleInitData}>
        {lesson && <Progress summary={lesson} />}
      </ScreenContent>
    </View>
  );
}

/**
 * The names of this screen and its button in analytics. `FIRST` applies after the situation's first lesson.
 */
const FIRST = { screen: 'level1/summary', start: 'start_learn' };
const LATER = { screen: 'level2/summary', start: 'start_learn2' };

function Progress({ summary }: { summary: TopicSummary }) {
  const { done_lesson_number, suggest_lesson } = summary;
  const tracked = done_lesson_number === 1 ? FIRST : LATER;
  const { startNext, isStarting } = useNextLevel(summary);
  const { paddingBottom } = useSafeAreaPadding();

  const begin = useEffectEvent(() => {
    trackingScreen(tracked.screen);
    void offerReminders();
  });
  useEffect(() => begin(), []);

  function onPress() {
    if (!GlobalVariable.accessToken) return handleShowPopupRegister(TYPE_REGISTER.REGISTER);
    trackPress(tracked.screen, tracked.start);
    startNext();
  }
  const button = (
    <GlobalButton isLinear text="Học ngay" containerStyle={styles.button} onPress={onPress} />
  );

  return (
    <>
      <ScrollView bounces={false} contentContainerStyle={[styles.content, { paddingBottom }]}>
        <Congratulation summary={summary} onLeave={leaveScreen} />
        <View style={styles.next}>
          {suggest_lesson ? (
            <ComingLessonCard lesson={suggest_lesson}>{button}</ComingLessonCard>
          ) : (
            button
          )}
        </View>
      </ScrollView>
      {isStarting && <Loading />}
    </>
  );
}

/**
 * Opens the first mission of the next level. The next level is the suggested lesson, or the role-play if no
 * lesson is left.
 */
function useNextLevel({ suggest_lesson: next, situation_lesson: situation }: TopicSummary) {
  const [requestLevel, isStarting] = useRequest(getInfoLevelAction);
  const open = useLeaveOnce((level_mission_user_id: Id) =>
    replace(SCREEN_NAME.STUDY_SCREEN, { data: { level_mission_user_id } }),
  );
  const onFail = () => showError({ title: 'Đã có lỗi xảy ra, bạn vui lòng thử lại nhé' });

  const startNext = () =>
    requestLevel({
      data: {
        stage_id: next?.stage_id ?? situation?.stage_id,
        level_id: next?.lesson_id ?? situation?.lesson_id,
        device_id: GlobalVariable.deviceId,
      },
      onSuccess(level) {
        const mission = level?.mission?.[0]?.level_mission_user_id;
        if (mission) open(mission);
        else onFail();
      },
      onFail,
    });
  return { startNext, isStarting };
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: { flexGrow: 1 },
  next: { padding: ratioW(16) },
  button: { width: '100%' },
});
