import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import type { Id } from '#/utils/id';

import { ExpandableRow } from './ExpandableRow';
import type { ProduceVideoSummary } from './requests';

interface Props {
  summary: ProduceVideoSummary;
  isOpen: boolean;
  /** Undefined if the list always stays open. */
  onToggle?: () => void;
  onRelearn: (lesson_id?: Id) => void;
}

/** The sentences that the learner hasn't managed to say, each with the lesson that teaches it. */
export function FailedAnswers({ summary, isOpen, onToggle, onRelearn }: Props) {
  const answers = summary.summary_data?.wrong_sentence ?? [];
  return (
    <ExpandableRow
      title="Xem lại câu chưa thành công"
      expanded={isOpen}
      onPressExpand={onToggle}
      data={answers}
      renderRow={({ question, lesson_id, completed }) => (
        <View style={styles.answer}>
          <Text size={15} style={styles.text}>
            {question}
          </Text>
          {completed ? (
            <View accessible accessibilityLabel="Đã học lại">
              <Icon name="check-circle" size={ratioW(22)} color={CommonColors.green5} />
            </View>
          ) : (
            !!lesson_id && (
              <Pressable
                label={`Học lại: ${question}`}
                style={styles.pill}
                onPress={() => onRelearn(lesson_id)}
              >
                <Text size={13} weight="semibold" style={styles.pillText}>
                  Học lại
                </Text>
              </Pressable>
            )
          )}
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  answer: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12), minHeight: ratioW(36) },
  text: { flex: 1 },
  pill: {
    paddingVertical: ratioW(8),
    paddingHorizontal: ratioW(14),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.blue1,
  },
  pillText: { color: CommonColors.white },
});
