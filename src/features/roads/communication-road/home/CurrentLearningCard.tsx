import { use, useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Gradient } from '#/components/graphics/Gradient';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { useFlows } from '#/features/course/learn-feed/flows';
import { openLesson } from '#/features/course/learn-feed/open-lesson';
import { resetIndexFocusing } from '#/features/course/learn-feed/store/hand-overs';
import type { SuggestLesson } from '#/features/course/learn-feed/topics';
import { updateShowToolTipMission } from '#/features/course/missions/store/actions';
import { NewLearnContinue } from '#/features/course/retention/components/NewLearnContinue';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { SituationHomeContext } from '../context';
import type { HomeRow } from '../rows';

export interface CurrentLearningHandle {
  /** Called with the rows that the learner sees, whenever these change. */
  handleUpdateShow: (rows: { item: HomeRow }[]) => void;
}

interface Props {
  ref?: Ref<CurrentLearningHandle>;
  /** The height of what covers the bottom of the screen, such as the tab bar, in points. */
  covered: number;
}

/**
 * A bar that appears while the topic of the next lesson is out of sight. It offers this lesson or, in an
 * experiment, invites the learner to create one of their own.
 */
export function CurrentLearningCard({ ref, covered }: Props) {
  const { lesson_suggest_data: lesson } = use(SituationHomeContext);
  const isGreeted = useSelector(({ stage }) => stage.is_show_popup_continue);
  const { isLearningChoiceFlow } = useFlows();
  const hasEntry = useSelector(({ gym }) => gym.is_show_learning_by_choice_entry);
  const isOwnLessonOffered = isLearningChoiceFlow && hasEntry;
  const [isAway, setAway] = useState(false);

  useImperativeHandle(ref, () => ({
    handleUpdateShow(rows) {
      if (!lesson) return;
      setAway(!rows.some(({ item }) => item.type !== 'TITLE' && item.id === lesson.topic_id));
    },
  }));

  if (!lesson || !isAway) return null;
  if (!isOwnLessonOffered && !(lesson.lesson_id && isGreeted)) return null;
  return (
    <View style={{ marginBottom: covered }}>
      {isOwnLessonOffered ? <NewLearnContinue /> : <Card lesson={lesson} />}
    </View>
  );
}

function titleOf({ is_first_lesson, is_continue }: SuggestLesson) {
  if (is_first_lesson) return 'Bài học đầu tiên';
  return is_continue ? 'Bạn đang học' : 'Bài học tiếp theo';
}

function Card({ lesson }: { lesson: SuggestLesson }) {
  const dispatch = useDispatch();

  function handleLearn() {
    dispatch(resetIndexFocusing());
    if (!openLesson(lesson, { isPracticeAlone: true })) return;
    dispatch(updateShowToolTipMission({ data: { showToolTipMission: true } }));
  }

  return (
    <Pressable activeOpacity={0.9} onPress={handleLearn}>
      <Gradient
        colors={[CommonColors.jade_green, CommonColors.jade_green1]}
        locations={[0.25, 0.95]}
        angle={286}
        style={styles.card}
      >
        <View style={styles.texts}>
          <Text weight="medium" style={styles.title}>
            {titleOf(lesson).toUpperCase()}
          </Text>
          <Text numberOfLines={2} weight="semibold" style={styles.name}>
            {lesson.lesson_name}
          </Text>
        </View>
        <View style={styles.button}>
          <Text weight="semibold" style={styles.buttonText}>
            {lesson.is_continue ? 'Tiếp tục' : 'Vào học'}
          </Text>
        </View>
      </Gradient>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 24,
    paddingVertical: ratioH(20),
  },
  texts: { flexShrink: 1, maxWidth: ratioW(244), gap: ratioW(2) },
  title: { fontSize: 10, lineHeight: 14, color: CommonColors.white },
  name: { fontSize: 14, lineHeight: 20, color: CommonColors.white },
  button: {
    borderRadius: ratioW(43),
    paddingVertical: ratioW(8.5),
    paddingHorizontal: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  buttonText: { fontSize: ratioH(12), color: CommonColors.jade_green },
});
