import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PlacedWord } from '#/components/word-bank/answer';
import type { DragDropHandle } from '#/components/word-bank/props';
import { SentenceBank, withRemoveKey } from '#/components/word-bank/SentenceBank';
import { ratioH, ratioW } from '#/theme/scale';

import { QuestionFrame, type QuestionParts } from '../parts/QuestionFrame';
import type { StageTestQuestionProps } from '../question';
import type { ArrangedWords, ArrangeQuestion } from '../records';
import { isRightSentence } from './verdicts';

interface Props extends QuestionParts {
  step: StageTestQuestionProps<ArrangeQuestion>;
  /** The words in the order in which the bank shows them. */
  words: readonly string[];
  /**
   * Set if the bank contains words that don't belong in the sentence. The learner then decides when it is
   * complete.
   */
  isOpenEnded?: boolean;
}

/** The space between the words and the edges of their panel. */
const MARGIN = ratioW(12);

/**
 * Fills the bank as if the learner had answered right, for a look back at a question without a saved answer.
 */
const rightWords = (words: readonly string[]): ArrangedWords => ({
  arrAnswer: withRemoveKey(words),
  answeredWords: words.map((word, place) => ({ word, order: place, id: place })),
});

const textsOf = (placed: readonly PlacedWord[]) => placed.map(({ word }) => word);

/**
 * A sentence that the learner builds from its words. The verdict is hidden until they look back at the
 * finished test.
 */
export function ArrangeStep({ step, words, isOpenEnded = false, ...parts }: Props) {
  const { data, isShowResult } = step;
  const answers = data.answers ?? [];
  const bank = useRef<DragDropHandle>(null);
  const [placed, setPlaced] = useState(0);
  const isWhole = placed >= (isOpenEnded ? 1 : words.length);
  const saved = isShowResult ? (data.selected ?? rightWords(answers)) : undefined;
  const arrAnswer = saved?.arrAnswer ?? withRemoveKey(words);
  // Capitals count for the bank, but not for the verdict: "the" and "The" may have changed places.
  const own = textsOf(saved?.answeredWords ?? []);
  const rightAnswers = isRightSentence(data, own) ? own : answers;

  const read = () => bank.current?.getAnsweredWords() ?? [];
  const count = () => setPlaced(read().length);

  function answer() {
    const answeredWords = read();
    return {
      fields: { selected: { arrAnswer, answeredWords } },
      isRight: isRightSentence(data, textsOf(answeredWords)),
    };
  }

  return (
    <QuestionFrame {...parts} step={step} answer={isWhole ? answer : undefined}>
      <View style={styles.bank}>
        <SentenceBank
          ref={bank}
          words={arrAnswer}
          rightAnswers={rightAnswers}
          selected={saved?.answeredWords}
          isShowResult={isShowResult || null}
          autoCheck={false}
          wordHeight={ratioW(48)}
          wordOrderTop={ratioW(8)}
          wordBankOffsetY={ratioH(26)}
          panelStyle={styles.panel}
          onClick={count}
          handleInActive={count}
        />
      </View>
    </QuestionFrame>
  );
}

const styles = StyleSheet.create({
  bank: { marginHorizontal: MARGIN },
  panel: { left: -MARGIN, right: -MARGIN, width: 'auto' },
});
