/*
 * Loads the summary of a finished practice and shows its points with a single button. The
 * summary's first button decides both the text and the destination. One state value stands for
 * loading, failure or the loaded summary, so these can't contradict each other.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { withParams } from '#/features/accounts/components/with-params';
import { PointsPage } from '#/features/league/points/PointsPage';
import { ResultFooter } from '#/features/lesson-results/components/ResultFooter';
import {
  requestExerciseSummary,
  type PracticeExerciseSummary,
} from '#/features/practice-requests/actions';
import { openLearnHome } from '#/features/way-in/enter-app';
import { useLeaveOnce } from '#/hooks/leave-once';
import { replace, type ParamsOf } from '#/services/navigation';
import { trackingScreen } from '#/services/tracking';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';

type Params = ParamsOf<'USER_PRACTICE_ADD_EXP_SCREEN'>;

/** What a review has earned, and the way on that the server proposes. */
function UserPracticeAddExp({ topicId, turnPlay, dataPracticeGpt }: Params) {
  const [request] = useRequest(requestExerciseSummary);
  // Starts as 'loading', because the request goes out only after the first render.
  const [summary, setSummary] = useState<PracticeExerciseSummary | 'loading' | 'failed'>('loading');

  const load = () =>
    request({
      data: { topic_id: topicId, turn_play: turnPlay },
      // A successful reply without content counts as failed, so the learner gets the chance to
      // reload.
      onSuccess: (reply) => setSummary(reply ?? 'failed'),
      onFail: () => setSummary('failed'),
    });
  const loadFirst = useEffectEvent(load);
  // Tracks the visit and loads once on mounting. A reload calls `load` directly and so isn't
  // tracked as another visit.
  useEffect(() => {
    trackingScreen('com_review_word_lesson');
    loadFirst();
  }, []);

  // While there is no summary, an empty object stands in for it, so the fields below are simply
  // undefined.
  const { activity_score, motivation, buttons }: PracticeExerciseSummary =
    typeof summary === 'string' ? {} : summary;
  // Further buttons in the reply are ignored.
  const button = buttons?.[0];

  // `replace` takes this screen out of the history, so going back from the next one doesn't return
  // to the points.
  const goOn = useLeaveOnce(() => {
    if (button?.type === 'CONVERSATION_FLOW') {
      replace(SCREEN_NAME.PRACTICE_GPT_TAB, { data: dataPracticeGpt });
    } else if (button?.type === 'NEXT_TOPIC') {
      replace(SCREEN_NAME.CHOOSE_OPTIONS_PRACTICE_SCREEN);
    } else {
      // Also where the server proposes nothing: there is no other way out of here.
      openLearnHome();
    }
  });

  return (
    <View style={styles.screen}>
      <ScreenContent
        isLoading={summary === 'loading'}
        isFailed={summary === 'failed'}
        onReload={() => {
          // `load` changes the state only when its reply arrives, so without this the failure
          // would stay on screen during the new request.
          setSummary('loading');
          load();
        }}
      >
        <PointsPage isGain result={{ activity_score, motivation }} />
        <ResultFooter text={button?.button_text || 'Tiếp tục'} onPress={goOn} />
      </ScreenContent>
    </View>
  );
}

export default withParams(UserPracticeAddExp);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
});
