import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';
import { useBlockBack } from '#/hooks/back-press';
import { newEventLog } from '#/services/tracking';
import { reloadRoad } from '#/store/flags';
import { CommonColors } from '#/theme/colors';

import type { ResultParams } from '../situations';
import { BodyOnboard } from './BodyOnboard';
import { Judging } from './Judging';
import { RegularBody } from './RegularBody';
import { conversationSummary } from './requests';
import { useSummary } from './use-summary';

/** The request's data: which talk the server is to judge, and how it ended. */
const toRequest = (talk: Partial<ResultParams>) => ({
  conversation_id: talk.conversation_id,
  ai_lumora_topic_id: talk.id,
  topic_id: talk.id,
  is_active_ending: talk.is_active_ending,
  fromCreateSituation: talk.fromCreateSituation,
  is_default_topic: talk.is_default_topic,
  onboard_lesson_id: talk.isOnboardFlow ? talk.lessonId : undefined,
});

/** Has the server judge a talk with the tutor, and shows the result. */
function Result(talk: Partial<ResultParams>) {
  const { isOnboardFlow, lesson_detail_id, isFromLearnfeed } = talk;
  const dispatch = useDispatch();
  const { summary, ...judging } = useSummary(conversationSummary, toRequest(talk), () => {
    if (isFromLearnfeed) dispatch(reloadRoad());
  });
  const Body = isOnboardFlow ? BodyOnboard : RegularBody;

  useBlockBack();
  useEffect(() => {
    if (isOnboardFlow && lesson_detail_id && typeof lesson_detail_id === 'string') {
      newEventLog(lesson_detail_id);
    }
  }, [isOnboardFlow, lesson_detail_id]);

  return (
    <View style={styles.screen}>
      <ScreenContent isLoading={!summary} waiting={<Judging />}>
        {summary && <Body talk={talk} summary={summary} {...judging} />}
      </ScreenContent>
    </View>
  );
}

export default lessonScreen(SCREEN_NAME.RESULT_SCREEN, Result);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
});
