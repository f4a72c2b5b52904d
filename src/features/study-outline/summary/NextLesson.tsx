/*
 * Offers the ways on after a lesson, in one of two layouts. A suggested lesson without an extended
 * part gets a card with its picture and names around the main button. In all other cases the
 * buttons stand alone, the second only where has_learn_extend is set. The main button is built
 * once and used in both layouts.
 */
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import type { Id } from '#/features/learn-feed/store/road';
import type { LessonLearnSummary } from '#/features/study-requests/outline';
import { useLeaveOnce } from '#/hooks/leave-once';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { LessonPicture } from '../LessonPicture';
import { progressOf } from './progress';
import { openExtendedPart, openNextLesson } from './ways';

/**
 * Shared by all renders, so the picture gets the same array each time.
 */
const RINGS = [CommonColors.jade_green6];

/** The ways on: the next lesson, and the extended part of the finished one where it has one. */
export function NextLesson({ summary, finished }: { summary: LessonLearnSummary; finished?: Id }) {
  const { suggest_lesson: next, has_learn_extend } = summary;
  // Both hooks stand above the early return, since hooks must run in the same order whichever
  // layout is chosen.
  const goOn = useLeaveOnce(() => openNextLesson(summary));
  const extend = useLeaveOnce(() => openExtendedPart(summary, finished));

  // Only the label depends on the progress: a nonzero remaining names the next lesson, zero names
  // the role play. Either way the press runs openNextLesson with the whole summary, which is where
  // the destination is chosen.
  const mainButton = (
    <GlobalButton
      isLinear
      text={progressOf(summary).remaining ? 'Học bài tiếp theo' : 'Nhập vai tình huống'}
      containerStyle={styles.button}
      onPress={goOn}
    />
  );

  // With both a next lesson and an extended part the card is left out, and the two buttons are
  // shown instead.
  if (next && !has_learn_extend) {
    return (
      <View style={styles.card}>
        <Text role="heading" size={12} weight="bold" style={styles.heading}>
          BÀI TIẾP THEO
        </Text>
        <View style={styles.lesson}>
          <LessonPicture uri={next.thumbnail} size={60} rings={RINGS} />
          <View style={styles.names}>
            <Text size={16} weight="semibold">
              {next.name_en}
            </Text>
            {!!next.name_vi && (
              <Text size={14} style={styles.meaning}>
                {next.name_vi}
              </Text>
            )}
          </View>
        </View>
        {mainButton}
      </View>
    );
  }

  // Without a suggested lesson and without an extended part, the main button is all that remains
  // here.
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
  card: {
    gap: ratioW(12),
    padding: ratioW(16),
    borderRadius: ratioW(20),
    borderWidth: 1,
    borderColor: CommonColors.gray15,
    backgroundColor: CommonColors.white,
    boxShadow: `0 4px 16px ${CommonColors.shadow}`,
  },
  heading: { letterSpacing: 0.6, color: CommonColors.text8 },
  lesson: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
  names: { flex: 1, gap: ratioW(2) },
  meaning: { color: CommonColors.text8 },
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
