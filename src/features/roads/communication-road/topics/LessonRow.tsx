/*
 * Lays out a lesson as a picture with texts beside it, below an optional group heading. The row
 * decides about layout and fading, while the caller supplies the finished picture, icon, heading
 * and number, and handles the press. It keeps no state, so it changes only when its props do.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { STATUS_LEARN } from '#/constants/server-codes';
import type { TopicLesson } from '#/features/course/learn-feed/topics';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Separator } from './LessonParts';

/**
 * The nodes come ready-made, so the row doesn't need to know about guests or groups.
 */
interface Props {
  lesson: TopicLesson;
  /**
   * May be empty, in which case the line above the name shows the description without a number.
   */
  number: string;
  /** The title of the group that begins with this lesson. */
  tag: ReactNode;
  image: ReactNode;
  icon: ReactNode;
  /**
   * Is called for locked lessons too, since a lock just fades the row. The caller has to decide
   * what such a press does.
   */
  onPress: () => void;
}

/** A lesson in a topic's panel. The suggested lesson is a `StartLearning` card instead. */
export const LessonRow = ({ lesson, number, tag, image, icon, onPress }: Props) => {
  // The status icon sits in the line with the number and the description. If both of these are
  // empty, the line is left out and the icon with it.
  const { description, name_en, type, status } = lesson;
  return (
    <Pressable
      style={[styles.block, status === STATUS_LEARN.LOCK && styles.locked]}
      onPress={onPress}
    >
      {tag}
      <View style={styles.row}>
        {image}
        <View style={styles.texts}>
          {(description || number) && (
            <View style={styles.line}>
              {number && (
                <Text size={12} style={styles.small}>
                  {number}
                </Text>
              )}
              <Separator />
              <Text numberOfLines={1} size={12} style={styles.small}>
                {description}
              </Text>
              <View style={styles.icon}>{icon}</View>
            </View>
          )}
          <Text size={14} weight="semibold" style={[styles.name, SPOKEN.has(type) && styles.lower]}>
            {name_en}
          </Text>
        </View>
      </View>
    </Pressable>
  );
};

/** The types of lessons in which the learner talks freely. */
const SPOKEN = new Set<TopicLesson['type']>(['PRODUCE', 'GPT_PRODUCE', 'SALE_PRODUCE']);

/**
 * The spacing adds up between rows: 8 of padding, 20 of margin and the next row's 8 of padding
 * leave 36 points between their contents, if no heading comes between. `flexShrink` lets a long
 * description be cut short instead of pushing the icon out of the line.
 */
const styles = StyleSheet.create({
  block: { paddingVertical: 8, marginBottom: 20 },
  locked: { opacity: 0.8 },
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, minHeight: ratioW(60), marginLeft: ratioW(12), justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'center', marginBottom: 2 },
  small: { flexShrink: 1, color: CommonColors.text8 },
  icon: { marginLeft: 5 },
  name: { maxWidth: ratioW(217), lineHeight: ratioW(20), color: CommonColors.text1 },
  lower: { marginTop: 2 },
});
