import { LESSON_LEARN, type LessonLearn } from '#/constants/word-lesson-codes';

import type { LearnWordParams } from '../route-params';
import { phraseStep, reviewStep, wordStep, type StepChoice } from './dispatch';
import { baseTypeOf } from './exercise-kinds';

const totalCorrect = { current: 11 };
const numberCorrect = { current: 22 };
const handleShowSkip = () => {};
const host = (params: LearnWordParams) => ({
  params: { level_mission_user_id: 5, level_mission_user_id_vocabulary: 6, ...params },
  turnPlay: 7,
  totalCorrect,
  numberCorrect,
  handleShowSkip,
});

const WORDS = { type: 'hoc_tu' } as const;
const PHRASES = { type: 'on_cum' } as const;
const REVIEW = { isPractice: true };

const both = { totalCorrect, numberCorrect };
const saves = { turnPlay: 7, levelMissionId: 6 };
const speak = { step: 'TabSpeak', level: 5, turnPlay: 7, totalCorrect } as const;
const offering = { ...speak, numberCorrect, handleShowSkip, isRelearn: false };
const review = {
  step: 'VocabularyReview',
  ...saves,
  isPractice: true,
  isShowIconPractice: true,
} as const;
const clip = { step: 'VocabularyReview', ...saves, type: 'WORD', isSubmit: false } as const;
const finish = { step: 'TabFinishPhrase', ...saves } as const;

type Row = [LessonLearn, LearnWordParams, StepChoice];

// prettier-ignore
const WORD_ROWS: Row[] = [
  ['CODE_SWITCHING_WORD_SPEAK_MODE', WORDS, { step: 'TabChooseAnswer', ...both }],
  ['LEARN_LISTEN_ARRANGE_WORD', WORDS, { step: 'TabRearrange', ...WORDS, isTyping: true, ...both }],
  ['LEARN_LISTEN_ARRANGE_WORD_SPEAK_MODE', WORDS, { step: 'TabRearrange', ...WORDS, isTyping: false, ...both }],
  ['LEARN_LISTEN_ARRANGE_WORD', PHRASES, { step: 'TabChooseMeaning' }],
  ['LEARN_SPEAKING_WORD', WORDS, { ...offering, typeWord: 'hoc_tu', isTyping: false, isPractice: undefined }],
  ['LEARN_SPEAKING_WORD_TYPE_MODE', { ...WORDS, isRelearn: true }, { ...offering, typeWord: 'hoc_tu', isTyping: true, isRelearn: true }],
  // Without `isPractice`, the step would post the word as newly learned.
  ['PRACTICE_WORD_LEVEL_3_TYPE_MODE', WORDS, { ...offering, typeWord: 'WORD', isTyping: true, isPractice: true }],
  ['PRACTICE_WORD_LEVEL_3_SPEAK_MODE', WORDS, { ...offering, typeWord: 'WORD', isTyping: false, isPractice: true }],
  ['PRACTICE_WORD_LEVEL_4_TYPE_MODE', WORDS, { ...finish, type: 'WORD', isTyping: true, isPractice: true }],
  ['PRACTICE_PHRASE_LEVEL_4', WORDS, { ...finish, type: 'PHRASE', isTyping: false, isPractice: true }],
  ['LEARN_GUESSING_SENTENCE_WORD', WORDS, { ...finish, ...WORDS, isTyping: true }],
  ['LEARN_GUESSING_IMAGE_WORD', WORDS, { step: 'TabGuessingWordThroughPicture', isTyping: true, totalCorrect }],
  ['PRACTICE_WORD_LEVEL_2', WORDS, { step: 'TabRearrange', ...saves, type: 'WORD', isPractice: true }],
  ['PRACTICE_WORD_LEVEL_2_TYPE_MODE', WORDS, { step: 'TabRearrange', ...saves, ...WORDS }],
  ['LEARN_LISTEN_VIDEO_WORD', WORDS, { ...clip, isTyping: true, isChooseFull: true, totalCorrect }],
  ['LEARN_LISTEN_VIDEO_WORD_SPEAK_MODE', WORDS, { ...clip, isTyping: false, isChooseFull: true, totalCorrect }],
  ['LEARN_LISTEN_VIDEO_WORD', PHRASES, { step: 'TabChooseSentence', ...PHRASES }],
  ['PRACTICE_WORD_SPEAK_MODE', PHRASES, { ...review, type: 'PHRASE', isTyping: true }],
  ['PRACTICE_PHRASE', REVIEW, { ...review, type: 'PHRASE', isTyping: true }],
];

// prettier-ignore
const PHRASE_ROWS: Row[] = [
  ['LEARN_SENTENCE_CODE_SWITCHING_PHRASE', PHRASES, { step: 'TabChooseAnswer' }],
  ['LEARN_CHOOSE_MEANING_PHRASE', PHRASES, { step: 'TabChooseMeaning', totalCorrect }],
  ['LEARN_CHOOSE_SENTENCE_PHRASE', PHRASES, { step: 'TabChooseSentence', ...PHRASES, totalCorrect }],
  ['LEARN_LISTEN_VIDEO_WORD', WORDS, clip],
  ['LEARN_TRANSLATE_WORD', WORDS, { step: 'TabChooseMeaning', isTitleVN: true }],
  ['PRACTICE_PHRASE', PHRASES, { ...review, type: 'PHRASE', totalCorrect }],
  // A spoken review must end after three wrong tries.
  ['PRACTICE_WORD_SPEAK_MODE', REVIEW, { ...review, type: 'WORD', totalCorrect, isTyping: false, isChooseFull: true }],
  ['PRACTICE_PHRASE_LEVEL_2', PHRASES, { step: 'TabRearrange', ...PHRASES, totalCorrect }],
  ['PRACTICE_WORD_LEVEL_2', PHRASES, { step: 'TabChooseMeaning', totalCorrect }],
  ['PRACTICE_WORD_LEVEL_2', WORDS, { step: 'TabRearrange', ...WORDS, totalCorrect }],
  ['PRACTICE_PHRASE_LEVEL_3', PHRASES, { ...speak, typeWord: 'on_cum' }],
  ['LEARN_SPEAKING_WORD_TYPE_MODE', WORDS, { ...speak, typeWord: 'hoc_tu', isTyping: true }],
  ['PRACTICE_WORD_LEVEL_4_SPEAK_MODE', WORDS, { step: 'TabFinishPhrase', isTyping: false }],
];

// prettier-ignore
const REVIEW_ROWS: Row[] = [
  ['PRACTICE_PHRASE', REVIEW, { ...review, type: 'PHRASE', totalCorrect, isTyping: true }],
  ['PRACTICE_WORD_LEVEL_2', REVIEW, { step: 'TabRearrange', ...saves, type: 'WORD', isPractice: true, totalCorrect }],
  ['PRACTICE_WORD_LEVEL_2_TYPE_MODE', REVIEW, { step: 'TabRearrange', ...saves, isPractice: true, totalCorrect }],
  ['PRACTICE_PHRASE_LEVEL_3', REVIEW, { ...offering, typeWord: 'PHRASE', isTyping: false, isPractice: true }],
  ['PRACTICE_WORD_LEVEL_4', REVIEW, { ...finish, type: 'WORD', isPractice: true }],
  ['LEARN_TRANSLATE_WORD', REVIEW, { step: 'TabChooseMeaning', isTitleVN: true }],
];

it.each(WORD_ROWS)(
  'gives the word player the right step for %s with %j',
  (type, params, choice) => {
    expect(wordStep(type, host(params))).toEqual(choice);
  },
);

it.each(PHRASE_ROWS)(
  'gives the phrase player the right step for %s with %j',
  (type, params, choice) => {
    expect(phraseStep(type, host(params))).toEqual(choice);
  },
);

it.each(REVIEW_ROWS)('gives a review the right step for %s with %j', (type, params, choice) => {
  expect(reviewStep(type, host(params))).toEqual(choice);
});

it.each([wordStep, phraseStep, reviewStep])(
  'chooses the same step for both answer modes of a type (%p)',
  (choose) => {
    for (const type of Object.values(LESSON_LEARN)) {
      const { step } = choose(type, host(WORDS));
      expect(step).toBeTruthy();
      expect(step).toBe(choose(baseTypeOf(type), host(WORDS)).step);
    }
  },
);

it('prefers the mission IDs in `data`, and sends 1 if there are none', () => {
  const data = { level_mission_user_id: 8 };
  expect(wordStep('LEARN_SPEAKING_WORD', host({ data })).level).toBe(8);
  expect(wordStep('PRACTICE_WORD', { params: {} }).levelMissionId).toBe(1);
});
