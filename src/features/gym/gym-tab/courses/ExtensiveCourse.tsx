import { StyleSheet, View } from 'react-native';

import { GlobalImage } from '#/components/loaders/GlobalImage';
import { Pressable } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { CourseTexts, type CourseCardProps } from './CourseTexts';

/** The small card of a course. */
export const ExtensiveCourse = ({ course, isLoading, onPress }: CourseCardProps) => (
  <Pressable
    label={course.name ?? 'Khóa học'}
    busy={isLoading}
    style={styles.card}
    onPress={onPress}
  >
    {(isLoading || !!course.thumbnail) && (
      <GlobalImage source={course.thumbnail} contentFit="contain" style={styles.picture} />
    )}
    <View style={styles.texts}>
      <CourseTexts course={course} isLoading={isLoading} size={12} />
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  card: {
    width: ratioW(112),
    padding: ratioW(8),
    borderRadius: ratioW(14),
    backgroundColor: CommonColors.white,
    boxShadow: `0 4px 14px ${CommonColors.shadow}`,
  },
  picture: { height: ratioW(68), borderRadius: ratioW(10) },
  texts: { minHeight: ratioW(40), marginTop: ratioW(8) },
});
