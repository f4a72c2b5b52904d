/*
 * Turns one taught sentence and its alternatives into three kinds of multiple-choice drafts: from
 * English to its meaning, from the meaning to English, and from sound to meaning. The two reading
 * exercises share explained, which marks the taught sentence as right and gives the others an
 * explanation; the listening one builds bare answers.
 */
import type { MeaningQuestion } from '../../../../../src/features/study/drill-steps/meaning/answers';
import type { ListenQuestion } from '../../../../../src/features/study/drill-steps/words/Listen2Tab';
import type { Sentence } from '../../../../course/content/types';
import type { CourseMedia } from '../../../../course/media-for';
import type { Taught } from './taught';
import type { Draft } from './types';

/**
 * Answers to choose from, which the steps shuffle. Each wrong answer has an explanation, which shows the
 * answer in both languages. `lead` is the text before the translation.
 */
const explained = (
  { sentence, others }: Taught,
  labelOf: (sentence: Sentence) => string,
  lead: string,
) => [
  { answer: labelOf(sentence), is_true_answer: true },
  ...others.map((other) => ({
    answer: labelOf(other),
    is_true_answer: false,
    description: `<r>${labelOf(other)}</r> là một câu khác. ${lead}`,
    sentence_en_example: other[0],
    sentence_vi_example: other[1],
  })),
];

/**
 * The answers are labelled in Vietnamese, so the lead announces the English side.
 */
export const chooseMeaning = (taught: Taught): Draft => ({
  type: 'LEARNING_MEANING',
  data: {
    description: 'Câu này có nghĩa là gì?',
    sentence: `<b>${taught.sentence[0]}</b>`,
    answers: explained(taught, ([, vi]) => vi, 'Câu đó tiếng Anh là:'),
  } satisfies MeaningQuestion,
});

/**
 * The reverse direction: labels are English, and the lead points to the meaning.
 */
export const chooseSentence = (taught: Taught): Draft => ({
  type: 'CHOOSE_PHRASE',
  data: {
    description: 'Chọn câu tiếng Anh phù hợp',
    sentence: `Bạn muốn nói: <b>${taught.sentence[1]}</b>`,
    answers: explained(taught, ([en]) => en, 'Bạn xem nó có nghĩa gì nhé:'),
  } satisfies MeaningQuestion,
});

/**
 * Correctness depends on position: the taught sentence must stay first in the array, as only index
 * 0 is marked right.
 */
export const listenAndChoose = ({ sentence, others }: Taught, media: CourseMedia): Draft => ({
  type: 'LISTEN_AND_CHOOSE_ANSWER_WORD',
  data: {
    description: 'Nghe và chọn đáp án đúng',
    question: 'Câu này có nghĩa là gì?',
    audio: media.voice(sentence[0]),
    answers: [sentence, ...others].map(([, vi], at) => ({ answer: vi, is_true_answer: at === 0 })),
  } satisfies ListenQuestion,
});
