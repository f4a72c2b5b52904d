import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { screen } from '#/components/screen';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { openLesson } from '#/features/course/learn-feed/open-lesson';
import { goOnWithPlan } from '#/features/course/learning-plans/hand-over';
import { isOfPlan } from '#/features/course/learning-plans/of-plan';
import { FinishedPhrases } from '#/features/lessons/lesson-results/components/FinishedPhrases';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import {
  KnownMark,
  WordFinishItem,
} from '#/features/lessons/lesson-results/components/WordFinishItem';
import type { ExtendedLessonParams } from '#/features/lessons/lesson-results/route-params';
import { useLessonContent } from '#/features/lessons/lesson-base/lesson-content';
import { useLeaveOnce } from '#/hooks/leave-once';
import { openLearnHome } from '#/services/navigation';
import { reloadRoad } from '#/store/flags';
import { CommonColors } from '#/theme/colors';

import type { ExtendedLessonResult } from '../records';
import { requestLessonExtendResult } from '../requests';

/**
 * The end of a lesson's extended part. It lists the phrases that the part has taught, and leads to the next
 * lesson.
 */
function Summary({ lesson_id, turn_play, ...plan }: ExtendedLessonParams) {
  const dispatch = useDispatch();
  const { lesson, isLoading, isFailed, handleInitData } = useLessonContent(
    requestLessonExtendResult,
    { lesson_id, turn_play },
    (reply: ExtendedLessonResult = {}) => reply,
  );
  const close = useLeaveOnce(leaveScreen);
  const goOn = useLeaveOnce(() => {
    const next = lesson?.next_lesson;
    if (isOfPlan(plan)) return goOnWithPlan(plan);
    if (!next?.lesson_id) return openLearnHome();
    return openLesson(next, { how: 'replace', isPracticeAlone: true });
  });

  useEffect(() => void dispatch(reloadRoad()), [dispatch]);

  return (
    <View style={styles.screen}>
      <ScreenContent isLoading={isLoading} isFailed={isFailed} onReload={handleInitData}>
        <GlobalNewHeader iconLeft={<Icon name="x" />} labelLeft="Đóng" onPressLeft={close} />
        <FinishedPhrases
          title="Các cụm bạn đã học xong"
          phrases={lesson?.phrases}
          renderPhrase={({ word_data: { word, word_vi, audio } = {} }) => (
            <WordFinishItem
              data={{ word_data: { word, meaning_vi: word_vi, audio } }}
              right={<KnownMark />}
            />
          )}
        />
        <ResultFooter text="Tiếp tục" onPress={goOn} />
      </ScreenContent>
    </View>
  );
}

export default screen(SCREEN_NAME.SUMMARY_LEARN_EXTEND_SCREEN, Summary, ['lesson_id']);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
});
