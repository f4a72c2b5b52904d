import { StyleSheet } from 'react-native';

import { HighLightText } from '#/components/sentences/HighLightText';
import { CommonColors } from '#/theme/colors';

import type { PlayRules } from '../logic/play-limit';
import { questionText } from '../parts/QuestionFrame';
import type { QuestionTable } from '../question';
import { ChoiceStep, type ChoiceProps } from './ChoiceStep';
import { HeardChoice } from './HeardChoice';
import { TabChooseMultipleAnswerCreatePhrase } from './TabChooseMultipleAnswerCreatePhrase';
import { TabChoosePictureCreatePhrase } from './TabChoosePictureCreatePhrase';

/**
 * How long the notice about the remaining plays is shown, in milliseconds: at first, after a play, and after
 * the last one.
 */
const SHORTLY = { first: 3000, left: 3000, last: 3000 };
const TO_ITS_END: PlayRules = { most: 2, countedAt: 'end', toasts: SHORTLY, isHidden: true };

const described = (step: ChoiceProps) => ({
  step,
  caption: step.data.description,
  question: step.data.question,
});

const titled = (step: ChoiceProps) => ({ ...described(step), caption: step.data.title });

/** Asks for a translation. @public */
export const TabChooseTheRightSentence = (step: ChoiceProps) => (
  <ChoiceStep {...described(step)} isTwoColumns detail={step.data.type} />
);

/** Asks for the words that complete a sentence. @public */
export const TabChooseWordsCompleteSentence = (step: ChoiceProps) => (
  <ChoiceStep {...described(step)} isTwoColumns detail={step.data.question_vi} />
);

/** Asks for the sentence that answers or continues another one. @public */
export const TabChooseRightQuestionToComplete = (step: ChoiceProps) => (
  <ChoiceStep {...described(step)} isLow detail={step.data.detail} />
);

/** Asks for the English sentence with a given meaning. @public */
export const TabChooseAnswerCreatePhrase = (step: ChoiceProps) => (
  <ChoiceStep {...described(step)} isMarked />
);

/** Asks about a recording that a large square button plays. @public */
export const TabPronounce2 = (step: ChoiceProps) => (
  <HeardChoice
    {...described(step)}
    isLow
    detail={step.data.detail}
    from="tile"
    rules={{ most: 3, countedAt: 'press', toasts: SHORTLY }}
  />
);

/** Asks about a recording that a card with a loudspeaker plays. @public */
export const TabListenAndChooseAnswer = (step: ChoiceProps) => (
  <HeardChoice
    {...titled(step)}
    from="card"
    rules={{
      most: 2,
      countedAt: 'press',
      toasts: { first: null, left: 1500, last: null },
      isHidden: true,
    }}
  />
);

/** Asks about a recording that an audio player at the bottom plays. @public */
export const TabListen7 = (step: ChoiceProps) => (
  <HeardChoice {...titled(step)} from="panel" rules={{ ...TO_ITS_END, isHidden: false }} />
);

/** Like `TabListen7`, but with highlighted words in the question. @public */
export const TabListen8 = (step: ChoiceProps) => (
  <HeardChoice
    {...titled(step)}
    question={
      <HighLightText
        data={step.data.question ?? ''}
        size={24}
        weight="semibold"
        style={questionText}
        highlightStyle={styles.marked}
      />
    }
    from="panel"
    rules={{ ...TO_ITS_END, toasts: { first: null, left: null, last: null } }}
  />
);

/** Like `TabListen7`, but with the answers in two columns. @public */
export const TabListen2 = (step: ChoiceProps) => (
  <HeardChoice
    {...titled(step)}
    caption={step.data.title || step.data.description}
    isTwoColumns
    from="panel"
    rules={TO_ITS_END}
  />
);

export const choiceQuestions = {
  vocabulary_translate: TabChooseTheRightSentence,
  vocabulary_picking_word: TabChooseWordsCompleteSentence,
  vocabulary_picking_sentence: TabChooseRightQuestionToComplete,
  speaking_advance: TabPronounce2,
  listening_2: TabListen2,
  listening_5: TabListenAndChooseAnswer,
  listening_7: TabListen7,
  listening_8: TabListen8,
  listening_summary_1: TabChooseWordsCompleteSentence,
  listening_summary_2: TabListen8,
  make_sentence_choose_meaning: TabChooseAnswerCreatePhrase,
  make_sentence_choose_multiple: TabChooseMultipleAnswerCreatePhrase,
  make_sentence_choose_image: TabChoosePictureCreatePhrase,
} satisfies QuestionTable;

const styles = StyleSheet.create({ marked: { color: CommonColors.jade_green } });
