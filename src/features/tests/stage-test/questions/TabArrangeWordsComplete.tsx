import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { DragDropHandle } from '#/components/word-bank/props';
import { SentenceBank, withRemoveKey } from '#/components/word-bank/SentenceBank';
import { useShuffled } from '#/hooks/shuffled';
import { ratioH, ratioW } from '#/theme/scale';

import { QuestionFrame } from '../parts/QuestionFrame';
import type { StageTestQuestionProps } from '../question';
import type { ArrangedWords, QuestionOf } from '../records';

type Question = QuestionOf<'vocabulary_arrange_word'> | QuestionOf<'make_sentence_arrange_word'>;

/** Between the words and the edges of their panel. */
const MARGIN = ratioW(12);

/** As if the learner had answered right. */
const rightWords = (words: readonly string[]): ArrangedWords => ({
  arrAnswer: withRemoveKey(words),
  answeredWords: words.map((word, place) => ({ word, order: place, id: place })),
});

/** A sentence to build from its words. */
export function TabArrangeWordsComplete(step: StageTestQuestionProps<Question>) {
  const { data, isShowResult } = step;
  const answers = data.answers ?? [];
  const words = useShuffled(answers);
  const bank = useRef<DragDropHandle>(null);
  const [isFull, setFull] = useState(false);
  const saved = isShowResult ? (data.selected ?? rightWords(answers)) : undefined;
  const arrAnswer = saved?.arrAnswer ?? withRemoveKey(words);

  function answer() {
    const answeredWords = bank.current?.getAnsweredWords() ?? [];
    const sentence = answeredWords.map(({ word }) => word).join(' ');
    return {
      fields: { selected: { arrAnswer, answeredWords } },
      isRight: sentence.toLowerCase() === data.true_answer?.toLowerCase(),
    };
  }

  return (
    <QuestionFrame
      step={step}
      answer={isFull ? answer : undefined}
      caption={data.description}
      question={data.question}
    >
      <View style={styles.bank}>
        <SentenceBank
          ref={bank}
          words={arrAnswer}
          rightAnswers={answers}
          selected={saved?.answeredWords}
          isShowResult={isShowResult || null}
          autoCheck={false}
          wordHeight={ratioW(48)}
          wordOrderTop={ratioW(8)}
          wordBankOffsetY={ratioH(26)}
          panelStyle={styles.panel}
          handleFullAnser={() => setFull(true)}
          handleInActive={() => setFull(false)}
        />
      </View>
    </QuestionFrame>
  );
}

const styles = StyleSheet.create({
  bank: { marginHorizontal: MARGIN },
  panel: { left: -MARGIN, right: -MARGIN, width: 'auto' },
});
