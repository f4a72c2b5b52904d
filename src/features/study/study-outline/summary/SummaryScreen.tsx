import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';
import { resetToHome } from '#/features/study/study-lessons/leaving';
import { reloadRoad } from '#/store/flags';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';
import type { Id } from '#/utils/id';

import { Congratulation } from './Congratulation';
import { NextLesson } from './NextLesson';
import { useSummary } from './use-summary';

/** Congratulates the learner on a finished lesson, and leads to the next one. */
function Summary({ lesson_id }: { lesson_id?: Id }) {
  const dispatch = useDispatch();
  const { summary, hasFailed, retry } = useSummary(lesson_id);
  const { paddingBottom } = useSafeAreaPadding();

  // The road is marked for reloading now, because the learner can also leave without pressing a button here.
  useEffect(() => void dispatch(reloadRoad()), [dispatch]);

  return (
    <View style={styles.screen}>
      {summary ? (
        <ScrollView bounces={false} contentContainerStyle={[styles.content, { paddingBottom }]}>
          <Congratulation summary={summary} onLeave={resetToHome} />
          <View style={styles.next}>
            <NextLesson summary={summary} finished={lesson_id} />
          </View>
        </ScrollView>
      ) : (
        <ScreenContent isLoading={!hasFailed} isFailed onReload={retry} onLeave={resetToHome} />
      )}
    </View>
  );
}

export default lessonScreen(SCREEN_NAME.SUMMARY_SCREEN, Summary);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: { flexGrow: 1 },
  next: { padding: ratioW(16) },
});
