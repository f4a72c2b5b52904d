import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalAnswer } from '#/components/answers/GlobalAnswer';
import { ratioW } from '#/theme/scale';

import { CustomJointTextVocal } from './CustomJointTextVocal';
import type { JointTextHandle } from './joint-text-handle';

const WORDS = { reliable: 'đáng tin', stubborn: 'bướng bỉnh', shy: 'nhút nhát', rude: 'thô lỗ' };
const RIGHT = 'reliable';

export default function CustomJointTextVocalDemo() {
  const handle = useRef<JointTextHandle>(null);
  const [wrong, setWrong] = useState(0);
  return (
    <>
      <CustomJointTextVocal
        ref={handle}
        content="You can count on Minh. He's very ________."
        right={RIGHT}
      />
      <View style={styles.answers}>
        {Object.entries(WORDS).map(([word, meaning]) => (
          <GlobalAnswer
            key={word}
            title={word}
            content={meaning}
            isCorrect={word === RIGHT}
            countWrongAnswer={wrong}
            onPress={(isRight) => {
              handle.current?.handleFillPracticeWords(word);
              if (!isRight) setWrong(wrong + 1);
            }}
          />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  answers: { flexDirection: 'row', flexWrap: 'wrap', gap: ratioW(12), marginTop: ratioW(24) },
});
