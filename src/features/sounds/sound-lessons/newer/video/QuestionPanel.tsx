import { ScrollView, StyleSheet } from 'react-native';

import { Text } from '#/components/Text';
import type { SoundAnswer, VideoQuestion } from '#/features/sounds/pronunciation/newer-course';
import { useShuffled } from '#/hooks/shuffled';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { ItemAnswerVideo } from './ItemAnswerVideo';

interface Props {
  question: VideoQuestion;
  chosen?: SoundAnswer;
  onPick: (answer: SoundAnswer) => void;
}

export function QuestionPanel({ question, chosen, onPick }: Props) {
  const answers = useShuffled(question.answers);

  return (
    <ScrollView
      bounces={false}
      accessibilityLiveRegion="polite"
      style={styles.panel}
      contentContainerStyle={styles.content}
    >
      <Text size={16} weight="semibold" style={styles.question}>
        {question.question}
      </Text>
      {answers.map((answer, index) => (
        <ItemAnswerVideo
          key={index}
          data={answer}
          isChosen={answer === chosen}
          disable={chosen !== undefined}
          onPress={() => onPick(answer)}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  panel: { flexGrow: 0, backgroundColor: 'rgba(0, 0, 0, 0.85)' },
  content: { gap: ratioW(12), padding: ratioW(16), paddingBottom: ratioW(24) },
  question: { marginBottom: ratioW(4), textAlign: 'center', color: CommonColors.white },
});
