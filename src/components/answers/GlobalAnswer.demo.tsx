import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';

import { GlobalAnswer } from './GlobalAnswer';

const QUESTIONS = [
  {
    question: 'She was so ____ that she fell asleep on the bus.',
    right: 'exhausted',
    answers: [
      ['exhausted', 'kiệt sức'],
      ['curious', 'tò mò'],
      ['generous', 'hào phóng'],
      ['nervous', 'lo lắng'],
    ],
  },
  {
    question: 'Could you ____ me a favour?',
    right: 'do',
    answers: [
      ['make', 'làm ra'],
      ['do', 'làm'],
      ['take', 'lấy'],
      ['have', 'có'],
    ],
  },
] as const;

export default function GlobalAnswerDemo() {
  const [turn, setTurn] = useState(0);
  const [wrong, setWrong] = useState(0);
  const { question, right, answers } = QUESTIONS[turn % QUESTIONS.length]!;
  return (
    <>
      <Text size={20} weight="semibold" style={styles.question}>
        {question}
      </Text>
      <View style={styles.cards}>
        {answers.map(([en, vi]) => (
          <GlobalAnswer
            key={en}
            title={en}
            content={vi}
            isCorrect={en === right}
            countWrongAnswer={wrong}
            onPress={(isCorrect) => !isCorrect && setWrong(wrong + 1)}
          />
        ))}
      </View>
      <GlobalButton
        isLinear
        text="Câu tiếp theo"
        containerStyle={styles.next}
        onPress={() => {
          setTurn(turn + 1);
          setWrong(0);
        }}
      />

      <Text size={13}>Cả hàng, nghĩa lên trên sau khi chọn</Text>
      <GlobalAnswer
        title="I'm looking forward to hearing from you."
        content="Tôi mong sớm nhận được tin của bạn."
        isCorrect
        isReverseTitle
        width="100%"
        borderRadius={ratioW(12)}
        containerStyle={{ height: ratioW(65) }}
      />
      <Text size={13}>Chưa bấm được</Text>
      <GlobalAnswer title="borrow" customDisable />
    </>
  );
}

const styles = StyleSheet.create({
  question: { textAlign: 'center' },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: ratioW(12) },
  next: { alignSelf: 'center' },
});
