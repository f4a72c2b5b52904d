import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { useLeaveOnce } from '#/hooks/leave-once';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import type { Id } from '#/utils/id';

import type { LessonLearnSummary } from '../records';
import { ComingLessonCard } from './ComingLessonCard';
import { progressOf } from './progress';
import { openExtendedPart, openNextLesson } from './ways';

/**
 * The buttons that lead to the next lesson and, if the summary offers it, to the extended part of the
 * finished lesson.
 */
export function NextLesson({ summary, finished }: { summary: LessonLearnSummary; finished?: Id }) {
  const { suggest_lesson: next, has_learn_extend } = summary;
  const goOn = useLeaveOnce(() => openNextLesson(summary));
  const extend = useLeaveOnce(() => openExtendedPart(summary, finished));

  const mainButton = (
    <GlobalButton
      isLinear
      text={progressOf(summary).remaining ? 'Học bài tiếp theo' : 'Nhập vai tình huống'}
      containerStyle={styles.button}
      onPress={goOn}
    />
  );

  if (next && !has_learn_extend) {
    return <ComingLessonCard lesson={next}>{mainButton}</ComingLessonCard>;
  }

  return (
    <View style={styles.buttons}>
      {mainButton}
      {has_learn_extend && (
        <GlobalButton
          text="Học cụm mở rộng"
          containerStyle={[styles.button, styles.second]}
          textStyle={styles.secondText}
          onPress={extend}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: ratioW(12), padding: ratioW(8) },
  button: { width: '100%' },
  second: {
    borderRadius: ratioW(12),
    borderWidth: 1.5,
    borderColor: CommonColors.jade_green,
    backgroundColor: CommonColors.white,
  },
  secondText: { color: CommonColors.jade_green },
});
