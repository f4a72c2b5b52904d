import { useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BrokenPart } from '#/components/failures/BrokenPart';
import { GlobalImage } from '#/components/loaders/GlobalImage';
import { ItemChooseArrange } from '#/components/sentences/ItemChooseArrange';
import { RemoveKey } from '#/components/word-bank/RemoveKey';
import { QuestionFrame } from '#/features/tests/stage-test/parts/QuestionFrame';
import { JoinWord } from '#/features/tests/stage-test/questions/JoinWord';
import { LessonVideoView } from '#/media/players/LessonVideoView';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { shuffle } from '#/utils/lists';

import type { LevelTestQuestion, LevelTestTabProps } from '../records';
import { splitAtBlanks } from './blanks';
import { fill, isFilled, wordsIn, type Filling } from './filling';
import { areRightWords } from './verdicts';
import { wayOn } from './way-on';

const startFilling = ({
  question,
  answer_obfuscate = [],
  answer_right = [],
}: LevelTestQuestion): Filling => ({
  bank: shuffle([...answer_obfuscate.keys()]),
  blanks: splitAtBlanks(question)
    .slice(1)
    .map(() => undefined),
  due: answer_right.length,
});

/**
 * A picture or a clip, and a sentence about it. The learner fills the sentence's blanks from a word bank.
 */
export function Knowledge1(test: LevelTestTabProps) {
  const { question_id, description, question, answer_obfuscate } = test.data;
  const words = answer_obfuscate ?? [];
  const [filling, send] = useReducer(fill, test.data, startFilling);
  const filled = wordsIn(filling);
  /** The height of the full word bank. The bank keeps it, so that nothing moves as the bank empties. */
  const [bankHeight, setBankHeight] = useState(0);

  const answer = () => ({
    fields: {},
    isRight: areRightWords(
      test.data,
      filled.map((word) => words[word]!),
    ),
  });

  return (
    <QuestionFrame
      step={{ ...wayOn(test), data: { question_id } }}
      answer={isFilled(filling) ? answer : undefined}
      banner={<Scene {...test.data} />}
      caption={description}
      question={
        <JoinWord
          content={splitAtBlanks(question).join('_')}
          historyReplace={filling.blanks.map((word) => (word === undefined ? '' : words[word]!))}
          onTakeOut={(blank) => send({ type: 'takeOut', blank })}
          chipStyle={styles.filled}
        />
      }
    >
      <View
        style={[styles.bank, { minHeight: bankHeight }]}
        onLayout={({ nativeEvent }) => setBankHeight(nativeEvent.layout.height)}
      >
        {filling.bank.map((word) => (
          <ItemChooseArrange
            key={word}
            content={words[word]}
            containerStyle={styles.chip}
            textStyle={styles.word}
            onPress={() => send({ type: 'fill', word })}
          />
        ))}
        <View style={!filled.length && styles.faded}>
          <RemoveKey
            wordHeight={CHIP_HEIGHT}
            wordGap={0}
            isDisable={!filled.length}
            onPress={() => send({ type: 'removeLast' })}
          />
        </View>
      </View>
    </QuestionFrame>
  );
}

const Scene = ({ image, video }: LevelTestQuestion) => (
  <View style={styles.scene}>
    {image ? (
      <GlobalImage source={{ uri: image }} alt="" contentFit="cover" style={styles.fill} />
    ) : (
      video && <Clip uri={video} />
    )}
  </View>
);

function Clip({ uri }: { uri: string }) {
  const [isLost, setLost] = useState(false);
  return isLost ? (
    <BrokenPart text="Video chưa mở được." onRetry={() => setLost(false)} />
  ) : (
    <LessonVideoView source={{ uri }} style={styles.fill} onError={() => setLost(true)} />
  );
}

const CHIP_HEIGHT = ratioW(40);

const styles = StyleSheet.create({
  // The background is visible until the picture has loaded, or if there is none.
  scene: { aspectRatio: 382 / 233, backgroundColor: CommonColors.white1 },
  fill: { flex: 1 },
  filled: { borderColor: CommonColors.jade_green1 },
  bank: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: ratioW(12) },
  chip: { height: CHIP_HEIGHT },
  word: { fontSize: ratioW(16) },
  faded: { opacity: 0.5 },
});
