import { plainText } from '#/utils/texts';

import type { QuestionCode, QuestionOf, TestQuestion } from '../records';

const atLeast =
  (count: number) =>
  ({ answers }: { answers?: unknown[] | null }) =>
    (answers?.length ?? 0) >= count;

const hasAnswer = atLeast(1);

const hasText = (text?: string | null) => !!plainText(text ?? '');

/** The right word for each blank. They are the first answers. A missing one is an empty text. */
export const wordsForBlanks = ({ question, answers }: QuestionOf<'listening_4'>) =>
  (question ?? '')
    .split('_')
    .slice(1)
    .map((_, blank) => answers?.[blank] ?? '');

/**
 * Checks for each type of question whether it contains everything that is needed to answer it. The test
 * leaves out incomplete questions, because the learner would be stuck there.
 */
const canBeAnswered: { [Code in QuestionCode]: (question: QuestionOf<Code>) => boolean } = {
  vocabulary_translate: hasAnswer,
  vocabulary_picking_word: hasAnswer,
  vocabulary_picking_sentence: hasAnswer,
  // Can be answered even without `answers`: there is nothing to fill in, and the learner can continue at
  // once.
  vocabulary_arrange_letter: () => true,
  vocabulary_arrange_word: hasAnswer,
  // No component plays this type. The test counts it as right instead.
  vocabulary_joining_word: () => false,
  speaking_normal: ({ word }) => hasText(word),
  speaking_advance: hasAnswer,
  listening_2: hasAnswer,
  listening_3: hasAnswer,
  listening_4: (question) => wordsForBlanks(question).every(hasText),
  listening_5: hasAnswer,
  listening_7: hasAnswer,
  listening_8: hasAnswer,
  listening_summary_1: hasAnswer,
  listening_summary_2: hasAnswer,
  make_sentence_choose_meaning: hasAnswer,
  make_sentence_choose_multiple: atLeast(3),
  make_sentence_choose_image: hasAnswer,
  make_sentence_arrange_word: hasAnswer,
};

export const isKnown = ({ subtype }: TestQuestion) => Object.hasOwn(canBeAnswered, subtype);

export const isAnswerable = (question: TestQuestion) =>
  isKnown(question) && canBeAnswered[question.subtype](question as never);
