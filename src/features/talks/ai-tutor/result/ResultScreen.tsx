import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { lessonScreen } from '#/features/lessons/lessons/lesson-screen';
import { useBlockBack } from '#/hooks/back-press';
import { newEventLog } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';

import type { ResultParams } from '../situations';
import { BodyOnboard } from './BodyOnboard';
import { Judging } from './Judging';
import { RegularBody } from './RegularBody';
import { useSummary } from './use-summary';

/** Has a talk with the tutor judged, and leads on from it. */
function Result(talk: Partial<ResultParams>) {
  const { isOnboardFlow, lesson_detail_id } = talk;
  const { summary, isFailed } = useSummary(talk);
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
        {summary && <Body talk={talk} summary={summary} isFailed={isFailed} />}
      </ScreenContent>
    </View>
  );
}

export default lessonScreen(SCREEN_NAME.RESULT_SCREEN, Result);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
});
