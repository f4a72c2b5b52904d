/*
 * Lets the learner build a sentence from a bank of shuffled words and hands the result to the
 * question frame. The bank gets the words and its backspace key as one list and reports when the
 * answer is full; only then does the frame receive the function that reads and judges it. In the
 * look back the bank starts from a saved arrangement instead.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DragDrop } from '#/components/word-bank/DragDrop';
import { Lines } from '#/components/word-bank/Lines';
import type { DragDropHandle } from '#/components/word-bank/props';
import type { ArrangedWords, QuestionOf } from '#/features/test-requests/questions';
import { useShuffled } from '#/hooks/shuffled';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioH, ratioW } from '#/theme/scale';

import { QuestionFrame } from '../parts/QuestionFrame';
import type { StageTestQuestionProps } from '../question';

type Question = QuestionOf<'vocabulary_arrange_word'> | QuestionOf<'make_sentence_arrange_word'>;

/** The bank knows its backspace key by the last place, so a sentence may hold this word too. */
const REMOVE_KEY = 'remove';

/** Between the words and the edges of their panel. */
const MARGIN = ratioW(12);

/** As if the learner had answered right. */
const rightWords = (words: readonly string[]): ArrangedWords => ({
  arrAnswer: [...words, REMOVE_KEY],
  answeredWords: words.map((word, place) => ({ word, order: place, id: place })),
});

/** A sentence to build from its words. */
export function TabArrangeWordsComplete(step: StageTestQuestionProps<Question>) {
  const { data, isShowResult } = step;
  const answers = data.answers ?? [];
  const words = useShuffled(answers);
  const bank = useRef<DragDropHandle>(null);
  const [isFull, setFull] = useState(false);
  // A look back without a saved selection shows the right sentence: for ['I', 'run'], rightWords
  // gives the words the places 0 and 1 and puts the backspace key third.
  const saved = isShowResult ? (data.selected ?? rightWords(answers)) : undefined;
  // Saved words go with their saved list, because an id stands for a place in it, as in
  // rightWords. A fresh shuffle would make the same ids point at other words.
  const arrAnswer = saved?.arrAnswer ?? [...words, REMOVE_KEY];

  // Reads the bank through its ref at the moment of the call, so the order saved and judged is the
  // one on screen then.
  function answer() {
    const answeredWords = bank.current?.getAnsweredWords() ?? [];
    // Only case is forgiven: 'i run' matches 'I run', but true_answer must have single spaces
    // between the same words. Without a true_answer the result is false.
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
        <DragDrop
          ref={bank}
          words={arrAnswer}
          rightAnswers={answers}
          selected={saved?.answeredWords}
          isShowResult={isShowResult || null}
          autoCheck={false}
          wordHeight={ratioW(48)}
          lineHeight={ratioW(48)}
          wordGap={ratioW(4)}
          wordOrderTop={ratioW(8)}
          wordBankOffsetY={ratioH(26)}
          wordStyle={styles.word}
          renderPlaceholder={null}
          renderLines={(lines) => (
            <Lines
              {...lines}
              isShowToast={false}
              bgColor={CommonColors.white1}
              containerStyle={styles.panel}
            />
          )}
          handleFullAnser={() => setFull(true)}
          handleInActive={() => setFull(false)}
        />
      </View>
    </QuestionFrame>
  );
}

const styles = StyleSheet.create({
  bank: { marginHorizontal: MARGIN },
  panel: { left: -MARGIN, right: -MARGIN, width: 'auto', borderRadius: ratioW(24) },
  word: { ...Fonts.BeVietnamProSemiBold, fontSize: ratioW(16) },
});
