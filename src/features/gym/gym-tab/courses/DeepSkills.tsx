import { useRef } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { Text } from '#/components/Text';
import { useDraggedRow } from '#/platform/input/mouse-drag';
import { useShallowEqualSelector } from '#/store/selectors';
import { ratioW } from '#/theme/scale';

import type { GymCourse, GymHub } from '../records';
import { CourseCard } from './CourseCard';
import { ExtensiveCourse } from './ExtensiveCourse';
import { useOpenCourse } from './use-open-course';

interface Props {
  data?: GymHub['course_foundation'];
  isLoading: boolean;
}

const PLACEHOLDERS: GymCourse[] = [{}, {}, {}, {}];

/**
 * The courses of the Gym, in a row. Learners in group A of the experiment `course_combo_ab_type` see smaller
 * cards.
 */
export function DeepSkills({ data, isLoading }: Props) {
  const row = useRef<FlatList<GymCourse>>(null);
  const dragProps = useDraggedRow(row);
  const group = useShallowEqualSelector(({ stage }) => stage.course_combo_ab_type);
  const openCourse = useOpenCourse();

  const Card = group === 'A' ? ExtensiveCourse : CourseCard;
  // The communication course is on the Learn tab instead.
  const courses = (data?.data ?? PLACEHOLDERS).filter(({ type }) => type !== 'GIAO_TIEP');

  return (
    <>
      <Text role="heading" size={16} weight="semibold" style={styles.heading}>
        Khóa học mở rộng
      </Text>
      <FlatList
        ref={row}
        horizontal
        data={courses}
        keyExtractor={({ type }, index) => `${index} ${type}`}
        renderItem={({ item }) => (
          <Card course={item} isLoading={isLoading} onPress={() => openCourse(item)} />
        )}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
        {...dragProps}
      />
    </>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: ratioW(24), marginHorizontal: ratioW(16) },
  // Leaves space for the cards' shadows.
  row: {
    gap: ratioW(12),
    paddingHorizontal: ratioW(16),
    paddingTop: ratioW(12),
    paddingBottom: ratioW(20),
  },
});
