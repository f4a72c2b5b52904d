import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { useLearnHome } from '#/features/course/learn-feed/learn-home';
import { updateLearnWithModal } from '#/features/course/retention/store/actions';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import { useBlockBack } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { replace } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { useSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';

import { PointsPage } from '../points/PointsPage';
import type { LearnResult } from '../records';
import { requestLearnBroadResultLearn } from '../requests';
import type { UserRankingAddExpParams } from '../route-params';

/** The league points for an activity. Where they don't come, the learner goes on without them. */
function UserRankingAddExp(params: UserRankingAddExpParams) {
  const dispatch = useDispatch();
  const goHome = useLearnHome();
  const wasNudged = useSelector(({ reminder }) => reminder.isLearnWithModal);
  const [requestResult] = useRequest(requestLearnBroadResultLearn);
  const [result, setResult] = useState<LearnResult>();

  // Beneath may lie the lesson that has just ended.
  useBlockBack();

  const load = useEffectEvent(() =>
    requestResult({
      data: {
        activity: params.typeLearn || 'HOC_TU',
        activity_turn_play: params.id,
        lesson_id: params.lessonId || undefined,
        conversation_id: params.conversation_id,
      },
      onSuccess: setResult,
    }),
  );
  useEffect(() => load(), []);

  const handleContinue = useLeaveOnce(() => {
    if (wasNudged) {
      trackPress(SCREEN_TRACKING.NUDGE_FINISH, 'learn_continue');
      dispatch(updateLearnWithModal({ data: { isLearnWithModal: false } }));
    }
    if (result?.leaderboard) replace(SCREEN_NAME.USER_RANKING_SCREEN, { data: result });
    else (params.handleNext ?? goHome)();
  });

  return (
    <View style={styles.screen}>
      <PointsPage result={result} isPractice={params.is_practice} />
      <ResultFooter text="Tiếp tục" onPress={handleContinue} />
    </View>
  );
}

export default screen('USER_RANKING_ADD_EXP_SCREEN', UserRankingAddExp);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
});
