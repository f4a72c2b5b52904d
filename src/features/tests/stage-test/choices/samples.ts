/*
 * Builds one sample record for each type of choice question from a few shared lists of answers.
 * `texts` holds the fields that differ between the types, and `samples` turns its entries into
 * records, with the key as `subtype` and the place, counted from 1, as `question_id`. The spread
 * there is shallow, so samples that use the same list share its answer objects, and a change to
 * one would show in the others.
 */
import { settings } from '#/constants/settings';

import type { ChoiceQuestion, Questions } from '../records';
import type { choiceQuestions } from './questions';

/**
 * Only codes that have both a component and a record type. The import of `choiceQuestions` is for
 * types only, so this module doesn't load the components.
 */
export type ChoiceCode = keyof typeof choiceQuestions & keyof Questions;

const media = (path: string) => `${settings.API_URL}/media/${path}`;

/**
 * Marks the first text as the only right answer. The tests rely on this when they take the first
 * answer as right and the second as wrong.
 */
const answersOf = (...texts: string[]) =>
  texts.map((answer, place) => ({ answer, is_correct: place === 0 }));

/**
 * The lengths differ a lot, from two words to a whole sentence. The tests press "No, thanks." as a
 * wrong answer, so it mustn't become the first.
 */
const SENTENCES = answersOf(
  'I usually get up at half past six and have breakfast with my family.',
  'She would like a cup of coffee without any sugar, please.',
  'They went to the beach last weekend, but the water was very cold.',
  'No, thanks.',
);
const WORDS = answersOf('breakfast', 'a very comfortable apartment', 'sugar', 'weekend');
/**
 * Six pictures, more than the four that are shown, so that dealing has to leave some out. The
 * right one is the airport.
 */
const PICTURES = answersOf(
  ...['airport', 'book', 'bridge', 'bus', 'boss', 'busy'].map((name) =>
    media(`scenes/${name}.webp`),
  ),
);

/**
 * Has a title but no description, because most of the listening questions take their caption from
 * `title`. `listening_2` uses `described` instead, and so tests the fallback to the description.
 */
const heard = { title: 'Nghe và chọn đáp án đúng', audio: media('weekend.mp3') };
const described = { description: 'Chọn đáp án đúng' };

/**
 * `satisfies` makes a missing or unknown code a type error, so a new type of choice question needs
 * a sample here.
 */
const texts = {
  vocabulary_translate: {
    ...described,
    question: 'comfortable',
    type: '(adjective)',
    answers: answersOf('thoải mái', 'khó chịu', 'đắt tiền', 'rộng rãi, thoáng mát và yên tĩnh'),
  },
  vocabulary_picking_word: {
    ...described,
    question: 'I have _____ with my family every morning.',
    question_vi: 'Tôi ăn sáng cùng gia đình mỗi buổi sáng.',
    answers: WORDS,
  },
  vocabulary_picking_sentence: {
    ...described,
    question: 'What do you usually do in the morning?',
    detail: 'Bạn thường làm gì vào buổi sáng?',
    answers: SENTENCES,
  },
  speaking_advance: {
    ...described,
    question: 'How was your weekend?',
    detail: 'Cuối tuần của bạn thế nào?',
    audio: heard.audio,
    answers: SENTENCES,
  },
  listening_2: {
    ...described,
    audio: heard.audio,
    question: 'What did they talk about this morning?',
    answers: WORDS,
  },
  listening_5: { ...heard, question: 'What did she do last weekend?', answers: SENTENCES },
  listening_7: { ...heard, question: 'What did she do last weekend?', answers: SENTENCES },
  listening_8: {
    ...heard,
    question: 'What does _last weekend_ mean in this talk?',
    answers: SENTENCES,
  },
  listening_summary_1: { ...described, question: 'The talk is about a _____.', answers: WORDS },
  listening_summary_2: { ...heard, question: 'Who went to _the beach_?', answers: SENTENCES },
  make_sentence_choose_meaning: {
    ...described,
    question: 'Tôi thường ăn sáng cùng gia đình.',
    answers: SENTENCES,
  },
  make_sentence_choose_multiple: {
    ...described,
    question: 'Which of them can you eat?',
    answers: ['bread', 'rice', 'soup', 'chair', 'window'].map((answer, place) => ({
      answer,
      is_correct: place < 3,
    })),
  },
  make_sentence_choose_image: {
    ...described,
    question: 'We are waiting for our flight.',
    answers: PICTURES,
  },
} satisfies Record<ChoiceCode, Partial<ChoiceQuestion>>;

/** One sample question of each type, for the tests and the demo page. */
export const samples: (ChoiceQuestion & { subtype: ChoiceCode })[] = Object.entries(texts).map(
  ([subtype, fields], place) => ({
    ...fields,
    subtype: subtype as ChoiceCode,
    question_id: place + 1,
  }),
);
