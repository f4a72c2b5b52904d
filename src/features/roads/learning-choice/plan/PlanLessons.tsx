import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import type { PlanDetail } from '#/features/course/learning-plans/records';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

const GREEN = '#36C9B1';
const LIGHT_GREEN = '#A6E7DC';
const AMBER = '#FFCA7F';

interface Props {
  lessons: PlanDetail[];
  isDone: boolean;
}

/** The lessons of a plan as a list, with the learner's progress. */
export const PlanLessons = ({ lessons, isDone }: Props) =>
  lessons.map((lesson, index) => (
    <View key={index}>
      <View style={styles.line}>
        <Marker lesson={lesson} place={index + 1} isPlanDone={isDone} />
        <Text size={14} weight="bold" style={[styles.title, isDone && styles.done]}>
          {lesson.title?.toUpperCase()}
        </Text>
        <Text size={12} weight="medium" style={styles.duration}>
          {lesson.duration !== undefined && `${lesson.duration} phút`}
        </Text>
      </View>
      <View style={styles.line}>
        <Connector isDone={!!lesson.is_completed} isLast={index + 1 === lessons.length} />
        <View style={styles.sentences}>
          <Text size={14} weight="medium" numberOfLines={1} style={styles.english}>
            {lesson.sentence_en}
          </Text>
          <Text size={12} numberOfLines={1} style={styles.vietnamese}>
            {lesson.sentence_vi}
          </Text>
        </View>
      </View>
    </View>
  ));

interface MarkerProps {
  lesson: PlanDetail;
  place: number;
  isPlanDone: boolean;
}

function Marker({ lesson: { is_completed, is_current }, place, isPlanDone }: MarkerProps) {
  if (is_completed) {
    return (
      <View
        accessible
        role="img"
        aria-label="Đã học xong"
        style={[styles.marker, { backgroundColor: isPlanDone ? AMBER : LIGHT_GREEN }]}
      >
        <Icon name="check" size={ratioW(18)} strokeWidth={3} color={CommonColors.white} />
      </View>
    );
  }
  return (
    <View style={[styles.marker, styles.open, is_current && styles.current]}>
      <Text size={14} weight="bold" style={is_current ? styles.currentPlace : styles.place}>
        {place}
      </Text>
    </View>
  );
}

/** The line from a lesson's marker to the next one. It is dotted until the lesson is done. */
const Connector = ({ isDone, isLast }: { isDone: boolean; isLast: boolean }) => (
  <View style={styles.connector}>
    {!isLast &&
      (isDone ? (
        <View style={styles.path} />
      ) : (
        [1, 2, 3, 4].map((dot) => <View key={dot} style={styles.dot} />)
      ))}
  </View>
);

const MARKER = ratioW(31);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
  title: { flex: 1, lineHeight: ratioW(20), color: CommonColors.jade_green5 },
  done: { color: '#EF6902' },
  duration: { color: CommonColors.text8 },
  sentences: { flex: 1, paddingBottom: ratioW(8) },
  english: { lineHeight: ratioW(20), color: CommonColors.text6 },
  vietnamese: { lineHeight: ratioW(18), color: CommonColors.text8 },
  marker: {
    width: MARKER,
    height: MARKER,
    borderRadius: MARKER / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  open: { borderWidth: 2, borderColor: CommonColors.white, backgroundColor: CommonColors.white5 },
  current: { borderWidth: 3, borderColor: LIGHT_GREEN, backgroundColor: GREEN },
  place: { color: GREEN },
  currentPlace: { color: CommonColors.white },
  connector: {
    alignSelf: 'stretch',
    width: MARKER,
    alignItems: 'center',
    justifyContent: 'space-evenly',
  },
  path: { flex: 1, width: ratioW(4), borderRadius: ratioW(2), backgroundColor: LIGHT_GREEN },
  dot: {
    width: ratioW(4),
    height: ratioW(4),
    borderRadius: ratioW(2),
    backgroundColor: CommonColors.white4,
  },
});
