/*
 * Steps through a list of sentences and lets the learner pick the picture that fits each one. The
 * turn counter chooses the sentence and is also the key of `Pictures`, so a new turn discards the
 * wrong count, the found flag and the state of each card together. Two further cards show the
 * dimmed and the loading state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';

import { WEATHER } from './demo-pictures';
import { GlobalAnswerPicture } from './GlobalAnswerPicture';

const QUESTIONS: [string, keyof typeof WEATHER][] = [
  ['Take an umbrella with you!', 'raining'],
  ["Let's build a snowman!", 'snowing'],
  ["Don't forget your sunglasses!", 'sunny'],
  ['Turn on the light, please.', 'dark'],
];

export default function GlobalAnswerPictureDemo() {
  const [turn, setTurn] = useState(0);
  // The remainder wraps round the list: turn 5 gives 5 % 4 = 1, the snowman.
  const [sentence, right] = QUESTIONS[turn % QUESTIONS.length]!;
  return (
    <>
      <Text size={20} weight="semibold" style={styles.sentence}>
        {sentence}
      </Text>
      <Pictures key={turn} right={right} />
      <GlobalButton
        isLinear
        text="Câu tiếp theo"
        containerStyle={styles.next}
        onPress={() => setTurn(turn + 1)}
      />

      <Text>Phải nghe trước, và câu hỏi đang tải</Text>
      <View style={styles.grid}>
        <GlobalAnswerPicture uri={WEATHER.sunny} label="Hình 1" customDisable />
        <GlobalAnswerPicture label="Hình 2" isLoading />
      </View>
    </>
  );
}

function Pictures({ right }: { right: string }) {
  // Each card receives this count. At 3 the right card reveals itself without calling `onPress`,
  // so `isFound` stays false and the separate check for 3 has to block the other cards.
  const [wrong, setWrong] = useState(0);
  const [isFound, setFound] = useState(false);
  return (
    <View style={styles.grid}>
      {Object.entries(WEATHER).map(([weather, uri], place) => (
        <GlobalAnswerPicture
          key={weather}
          uri={uri}
          label={`Hình ${place + 1}`}
          isCorrect={weather === right}
          countWrongAnswer={wrong}
          isDisable={isFound || wrong === 3}
          onPress={(isCorrect) => (isCorrect ? setFound(true) : setWrong(wrong + 1))}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  sentence: { textAlign: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: ratioW(10) },
  next: { alignSelf: 'center' },
});
