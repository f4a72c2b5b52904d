import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { screen } from '#/components/screen';
import { ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { PointsPage } from '#/features/league/weekly-league/points/PointsPage';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import { useLessonContent } from '#/features/lessons/lesson-base/lesson-content';
import { useLeaveOnce } from '#/hooks/leave-once';
import { openLearnHome, replace, type ParamsOf } from '#/services/navigation';
import { trackingScreen } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';

import { requestExerciseSummary, type PracticeExerciseSummary } from '../requests';

type Params = ParamsOf<'USER_PRACTICE_ADD_EXP_SCREEN'>;

/** The points that a review has earned, and a button for what the server suggests next. */
function UserPracticeAddExp({ topicId, turnPlay, dataPracticeGpt }: Params) {
  const { lesson, isLoading, isFailed, handleInitData } = useLessonContent(
    requestExerciseSummary,
    { topic_id: topicId, turn_play: turnPlay },
    (reply?: PracticeExerciseSummary) => reply,
  );
  const { activity_score, motivation, buttons } = lesson ?? {};
  const button = buttons?.[0];

  useEffect(() => trackingScreen('com_review_word_lesson'), []);

  const goOn = useLeaveOnce(() => {
    if (button?.type === 'CONVERSATION_FLOW') {
      replace(SCREEN_NAME.PRACTICE_GPT_TAB, { data: dataPracticeGpt });
    } else if (button?.type === 'NEXT_TOPIC') {
      replace(SCREEN_NAME.CHOOSE_OPTIONS_PRACTICE_SCREEN);
    } else {
      // Leads home even if the server suggests nothing, because this screen has no other way out.
      openLearnHome();
    }
  });

  return (
    <View style={styles.screen}>
      <ScreenContent isLoading={isLoading} isFailed={isFailed} onReload={handleInitData}>
        <PointsPage isGain result={{ activity_score, motivation }} />
        <ResultFooter text={button?.button_text || 'Tiếp tục'} onPress={goOn} />
      </ScreenContent>
    </View>
  );
}

// Without a topic there is no review to show points for, so the learner is led home.
export default screen('USER_PRACTICE_ADD_EXP_SCREEN', UserPracticeAddExp, ['topicId']);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
});
