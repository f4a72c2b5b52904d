/*
 * Shows the practice talk of a task as a card with the lesson's picture, a text and perhaps a
 * button. The button depends on two sources, the practice record from the outline and a flag in
 * the store, and both must allow it. The card doesn't know where the talk leads: `onStart` comes
 * from the outline through `Task`.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { useLeaveOnce } from '#/hooks/leave-once';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { LessonPicture } from '../LessonPicture';
import type { OutlineTaskDetail } from '../records';
import { card, MARGIN } from './look';

interface Props {
  /**
   * The first entry of the task's details, which describes the talk and not a sentence to learn.
   */
  practice: OutlineTaskDetail;
  thumbnail?: string;
  onStart: () => void;
}

/**
 * The talk at the end of a lesson. If the learner is allowed to skip the steps before the talk, a button
 * starts it.
 */
export function PracticeCard({ practice, thumbnail, onStart }: Props) {
  // If this is set, the button is hidden even when `access_disabled` is `false`.
  const haveMissionHidden = useSelector(({ level }) => level.haveMissionHidden);
  const start = useLeaveOnce(onStart);

  // The English text also replaces a Vietnamese one that is an empty string. A missing
  // `access_disabled` hides the button, since only an explicit `false` passes.
  return (
    <View style={[card, styles.card]}>
      <LessonPicture uri={thumbnail} size={64} />
      <View style={styles.beside}>
        <Text size={15} weight="medium" style={styles.text}>
          {practice.sentence_vi || practice.sentence_en}
        </Text>
        {practice.access_disabled === false && !haveMissionHidden && (
          <Pressable activeOpacity={0.6} style={styles.button} onPress={start}>
            <Text size={14} weight="semibold" style={styles.label}>
              Luyện tập
            </Text>
            <Icon name="arrow-right" size={ratioW(16)} color={CommonColors.jade_green5} />
          </Pressable>
        )}
      </View>
    </View>
  );
}

/**
 * The button's radius of 19 is half its height of 38, which makes its ends round.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: MARGIN, padding: MARGIN },
  beside: { flex: 1, alignItems: 'flex-start', gap: ratioW(10) },
  text: { lineHeight: ratioW(22) },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(6),
    height: ratioW(38),
    paddingHorizontal: MARGIN,
    borderRadius: ratioW(19),
    backgroundColor: CommonColors.theme3,
  },
  label: { color: CommonColors.jade_green5 },
});
