/*
 * Draws a card with the picture and names of the coming lesson, above whatever the caller passes
 * as children. The card itself doesn't react to presses, so opening the lesson is left to that
 * button.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { LessonPicture } from '../LessonPicture';
import type { ComingLesson } from '../records';

interface Props {
  /**
   * Only the thumbnail and the two names are read, not `title`. The Vietnamese name is left out if
   * it is missing or empty.
   */
  lesson: ComingLesson;
  /** The button that opens the lesson. */
  children: ReactNode;
}

/**
 * Created once, outside the component, so that the picture gets the same array on each render.
 */
const RINGS = [CommonColors.jade_green6];

/** A card that shows the next lesson after a finished one. */
export const ComingLessonCard = ({ lesson, children }: Props) => (
  <View style={styles.card}>
    <Text role="heading" size={12} weight="bold" style={styles.heading}>
      BÀI TIẾP THEO
    </Text>
    <View style={styles.lesson}>
      <LessonPicture uri={lesson.thumbnail} size={60} rings={RINGS} />
      <View style={styles.names}>
        <Text size={16} weight="semibold">
          {lesson.name_en}
        </Text>
        {!!lesson.name_vi && (
          <Text size={14} style={styles.meaning}>
            {lesson.name_vi}
          </Text>
        )}
      </View>
    </View>
    {children}
  </View>
);

/**
 * `names` takes the width left beside the picture, so that long names wrap within the card.
 */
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
});
