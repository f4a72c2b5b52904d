import type { LessonLearn } from '#/constants/word-lesson-codes';

import type { LearnStepData } from '../exercise';
import { canBeFinished } from './can-be-finished';
import { phraseStep, wordStep } from './dispatch';

const WORD = { word: 'tea', sentence: 'I like ___.' };
const STRANGERS = { word_en1: 'milk', word_en2: 'egg' };

it.each<[LessonLearn, LearnStepData | undefined, boolean]>([
  ['LEARN_SENTENCE_CODE_SWITCHING_WORD', WORD, false],
  ['LEARN_SENTENCE_CODE_SWITCHING_WORD', { ...WORD, ...STRANGERS }, false],
  // Three wrong choices end the exercise, so three wrong cards are enough.
  ['LEARN_SENTENCE_CODE_SWITCHING_WORD', { ...WORD, ...STRANGERS, word_en3: 'rice' }, true],
  ['LEARN_SENTENCE_CODE_SWITCHING_WORD', { ...WORD, word_en4: 'Tea' }, true],
  // A single choice ends a practice exercise.
  ['PRACTICE_WORD', { ...WORD, ...STRANGERS }, true],
  ['PRACTICE_WORD', WORD, false],
  ['LEARN_LISTEN_VIDEO_WORD', { ...WORD, ...STRANGERS }, false],
  ['LEARN_LISTEN_VIDEO_WORD_SPEAK_MODE', WORD, true],
  ['LEARN_LISTEN_ARRANGE_WORD', { ...WORD, answers: ['t', 'a'] }, false],
  ['LEARN_LISTEN_ARRANGE_WORD', { ...WORD, answers: ['t', 'ea'] }, true],
  ['LEARN_LISTEN_ARRANGE_WORD', { word: 'ice cream', answers: ['ice', 'cream'] }, false],
  ['LEARN_LISTEN_ARRANGE_WORD', { word: 'ice cream', answers: ['ice', '', 'cream'] }, true],
  ['LEARN_LISTEN_ARRANGE_WORD', { word: 'tea ', answers: ['t', 'ea'] }, true],
  ['LEARN_LISTEN_ARRANGE_WORD_SPEAK_MODE', WORD, true],
  ['LEARN_SPEAKING_WORD', { meaning_vi: 'trà' }, false],
  ['LEARN_DRAG_DROP_WORD', WORD, false],
  ['LEARN_GUESSING_IMAGE_WORD', undefined, true],
])('reports whether %s with %j can be finished: %s', (type, data, isPossible) => {
  expect(canBeFinished(wordStep(type, { params: { type: 'hoc_tu' } }), data)).toBe(isPossible);
});

it('accepts a phrase exercise with a single option if that is the right meaning', () => {
  const choice = phraseStep('LEARN_CHOOSE_MEANING_PHRASE', { params: { type: 'hoc_cum' } });
  expect(canBeFinished(choice, { word: 'go on' })).toBe(false);
  expect(canBeFinished(choice, { word: 'go on', answer_1: 'tiếp tục' })).toBe(true);
});

it('needs a piece for each word of a phrase, but none for the spaces', () => {
  const choice = phraseStep('LEARN_LISTEN_ARRANGE_PHRASE', { params: { type: 'hoc_cum' } });
  expect(canBeFinished(choice, { word: 'go on', answers: ['on', 'go'] })).toBe(true);
  expect(canBeFinished(choice, { word: 'go\u00a0on', answers: ['go', ''] })).toBe(false);
});
