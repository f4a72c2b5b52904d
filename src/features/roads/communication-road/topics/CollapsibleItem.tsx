import { useIsFocused } from '@react-navigation/native';
import { use } from 'react';
import { StyleSheet, View } from 'react-native';

import { Folding, isUnfolded, type Fold } from '#/components/Folding';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { SituationHomeContext } from '../context';
import type { TopicRow } from '../rows';
import { LessonSkeleton } from './LessonSkeleton';
import { RoadmapLessonItem } from './RoadmapLessonItem';
import { useLessons } from './use-lessons';

interface Props {
  item: TopicRow;
  fold: Fold;
  onFolded: () => void;
  disable: boolean;
  handlePressItem: (isOpening: boolean) => void;
  /** Scrolls the road to a lesson, given the lesson's top and bottom edge in this panel. */
  scrollTo: (top: number, foot: number) => void;
}

/** The panel with a topic's lessons, which unfolds below the topic's card. */
export function CollapsibleItem({
  item,
  fold,
  onFolded,
  disable,
  handlePressItem,
  scrollTo,
}: Props) {
  const isOpen = isUnfolded(fold);
  const isFocused = useIsFocused();
  const { lesson_suggest_data } = use(SituationHomeContext);
  const focusedId = useSelector(
    ({ learnfeedLearning }) => learnfeedLearning.indexFocusing?.lessonId,
  );
  const { lessons, isGuest = false, isMissing, ask } = useLessons(item.id, isOpen, isFocused);

  /**
   * The lesson to scroll to is the suggested one, if it belongs to this topic. Otherwise it is the lesson
   * that the learner opened last.
   */
  const isHere = lessons?.some(({ lesson_id }) => lesson_id === lesson_suggest_data?.lesson_id);
  const shownId = isHere ? lesson_suggest_data?.lesson_id : focusedId;

  /** Whether the road may scroll to a lesson: not while the panel unfolds, and not behind another screen. */
  const isAtRest = isFocused && fold === 'open';

  const drawLessons = () => {
    if (lessons?.length) {
      return lessons.map((lesson) => (
        <RoadmapLessonItem
          key={lesson.lesson_id}
          data={lesson}
          topicId={item.id}
          isGuest={isGuest}
          isSuggested={lesson.lesson_id === lesson_suggest_data?.lesson_id}
          buttonText={lesson_suggest_data?.button_text}
          isToShow={lesson.lesson_id === shownId}
          isAtRest={isAtRest}
          disable={disable}
          handlePressItem={handlePressItem}
          scrollTo={scrollTo}
        />
      ));
    }
    return isMissing ? <Reload onPress={ask} /> : <LessonSkeleton count={item.progress?.length} />;
  };

  return (
    <Folding fold={fold} onFolded={onFolded} style={styles.panel}>
      {fold !== 'closed' && (
        <View style={styles.body} pointerEvents={isOpen ? 'auto' : 'none'}>
          {drawLessons()}
        </View>
      )}
    </Folding>
  );
}

const Reload = ({ onPress }: { onPress: () => void }) => (
  <Pressable style={styles.reload} onPress={onPress}>
    <Text size={14} style={styles.reloadText}>
      Chưa tải được bài học.{' '}
      <Text weight="semibold" style={styles.reloadLink}>
        Tải lại
      </Text>
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  panel: {
    width: ratioW(351),
    borderBottomLeftRadius: 24,
    borderBottomRightRadius: 24,
    backgroundColor: CommonColors.white,
  },
  body: { paddingTop: 24, paddingHorizontal: ratioW(12) },
  reload: { alignItems: 'center', paddingBottom: 24 },
  reloadText: { color: CommonColors.text8 },
  reloadLink: { color: CommonColors.jade_green5 },
});
