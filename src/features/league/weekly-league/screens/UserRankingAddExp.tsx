import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { useLearnHome } from '#/features/course/learn-feed/learn-home';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import { useBlockBack } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { replace } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { listenToLateEarnings } from '#/store/saves/earning';
import { useSelector } from '#/store/selectors';
import { useReply } from '#/store/use-reply';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';

import { UserRankingDual } from '../nudge/UserRankingDual';
import { PointsPage } from '../points/PointsPage';
import type { LearnResult } from '../records';
import { requestLearnBroadResultLearn, requestResultLearn } from '../requests';
import type { UserRankingAddExpParams } from '../route-params';

/**
 * The lesson for which the friend's score is requested. For a talk inside a lesson, the talk's own id is
 * added.
 */
function lessonOf({ id, lessonId, lessonData }: UserRankingAddExpParams) {
  return lessonData?.isFromLearnfeed
    ? {
        lesson_id: lessonData.lesson_id,
        turn_play: lessonData.lesson_turn_play,
        conversation_id: id,
      }
    : { lesson_id: lessonId ?? undefined, turn_play: id };
}

/**
 * Shows the points that an activity has earned for the league. If they fail to load, the learner can still
 * continue, and sees them if they arrive later.
 */
function UserRankingAddExp(params: UserRankingAddExpParams) {
  const goHome = useLearnHome();
  const isLearnWithModal = useSelector(({ reminder }) => reminder.isLearnWithModal);
  // Keeps the flag's first value. The flag is reset when the learner leaves this screen, and without this
  // copy the points would flash up at that moment.
  const [wasNudged] = useState(isLearnWithModal);
  const duel = useReply(requestResultLearn, lessonOf(params), wasNudged);
  const [requestResult] = useRequest(requestLearnBroadResultLearn);
  const [result, setResult] = useState<LearnResult>();

  // Going back is blocked, because the lesson that has just ended may still be below this screen.
  useBlockBack();

  const load = useEffectEvent(() =>
    requestResult({
      data: {
        activity: params.typeLearn || 'HOC_TU',
        activity_turn_play: params.id,
        lesson_id: params.lessonId || undefined,
        conversation_id: params.conversation_id,
      },
      onSuccess: (reply) => setResult(reply ?? {}),
    }),
  );
  useEffect(() => load(), []);
  const hasResult = result !== undefined;
  useEffect(() => (hasResult ? undefined : listenToLateEarnings(() => load())), [hasResult]);

  const handleContinue = useLeaveOnce(() => {
    if (wasNudged) trackPress(SCREEN_TRACKING.NUDGE_FINISH, 'learn_continue');
    if (result?.leaderboard) replace(SCREEN_NAME.USER_RANKING_SCREEN, { data: result });
    else (params.handleNext ?? goHome)();
  });

  // If the friend's score fails to load, the learner's points are shown instead of an empty chart.
  if (wasNudged && (duel.reply || duel.frame.isLoading)) {
    return <UserRankingDual summary={duel.reply} onContinue={handleContinue} />;
  }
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
