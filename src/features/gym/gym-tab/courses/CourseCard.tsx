import { StyleSheet, View } from 'react-native';

import { GlobalImage } from '#/components/loaders/GlobalImage';
import { Pressable } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { CourseTexts, type CourseCardProps } from './CourseTexts';

/** The tall card of a course. */
export const CourseCard = ({ course, isLoading, onPress }: CourseCardProps) => (
  <Pressable
    label={course.name ?? 'Khóa học'}
    busy={isLoading}
    style={styles.card}
    onPress={onPress}
  >
    <View style={styles.frame}>
      {(isLoading || !!course.thumbnail) && (
        <GlobalImage source={course.thumbnail} contentFit="contain" style={styles.picture} />
      )}
    </View>
    <View style={styles.texts}>
      <CourseTexts course={course} isLoading={isLoading} size={14} />
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  card: {
    width: ratioW(156),
    // A card grows if its course's name needs two lines, and the others in the row grow with it.
    minHeight: ratioW(194),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 4px 14px ${CommonColors.shadow}`,
  },
  frame: {
    height: ratioW(128),
    padding: ratioW(10),
    borderTopLeftRadius: ratioW(16),
    borderTopRightRadius: ratioW(16),
    backgroundColor: CommonColors.jade_green9,
  },
  picture: { flex: 1, borderRadius: ratioW(12) },
  texts: { flex: 1, padding: ratioW(12) },
});
