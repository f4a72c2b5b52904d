import { StyleSheet, View } from 'react-native';

import { Shimmer } from '#/components/loaders/Shimmer';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { GymCourse } from '../records';

export interface CourseCardProps {
  /** An empty object until the courses have loaded for the first time. */
  course: GymCourse;
  isLoading: boolean;
  onPress: () => void;
}

interface Props extends Pick<CourseCardProps, 'course' | 'isLoading'> {
  size: number;
}

/** The name of a course, with its number of lessons below. */
export function CourseTexts({ course: { name, total_quantity }, isLoading, size }: Props) {
  const line = { height: ratioW(size * 1.4) };
  if (isLoading) {
    return (
      <View style={styles.texts}>
        <View style={[styles.bar, line]}>
          <Shimmer />
        </View>
        <View style={[styles.bar, styles.short, line]}>
          <Shimmer />
        </View>
      </View>
    );
  }
  return (
    <View style={styles.texts}>
      <Text size={size} weight="semibold" numberOfLines={2}>
        {name}
      </Text>
      {total_quantity !== undefined && (
        <Text size={size - 1} style={styles.count}>
          {total_quantity} bài học
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { gap: ratioW(4) },
  bar: { width: '90%' },
  short: { width: '55%' },
  count: { color: CommonColors.text8 },
});
