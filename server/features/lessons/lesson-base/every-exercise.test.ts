/** @jest-environment node */
import { existsSync } from 'node:fs';
import { join } from 'node:path';

import type { LearnStepData, Slot } from '../../../../src/features/lessons/word-lessons/exercise';
import { isSameText, plainText } from '../../../../src/utils/texts';
import { ask } from '../../../core/ask';
import { openLearners } from '../../../core/learners';
import { lessonMedia } from '../../../course/lesson-media';
import { everyExercise } from './every-exercise';

const paths = new Set<string>();
const { exercises, steps } = everyExercise(lessonMedia((path) => (paths.add(path), path)));

const SLOTS: Slot[] = [1, 2, 3, 4];
const lower = (text?: string) => plainText(text).toLowerCase();
const areDistinct = (texts: (string | undefined)[]) =>
  texts.every(Boolean) && new Set(texts.map(lower)).size === texts.length;

const hasOneRightOption = (data: LearnStepData) => {
  const english = SLOTS.map((slot) => data[`word_en${slot}`]);
  const vietnamese = SLOTS.map((slot) => data[`word_vi${slot}`]);
  return (
    areDistinct(english) && areDistinct(vietnamese) && english.map(lower).includes(lower(data.word))
  );
};

/**
 * Whether the sentence has one gap, with a blank for each letter of the word, and doesn't contain the word
 * elsewhere.
 */
const hasGap = (sentence = '', word = '') =>
  sentence.match(/_+/g)?.join(' ') === '_'.repeat(word.length) &&
  !new RegExp(`\\b${word}\\b`, 'i').test(sentence);

/** The sentences that result from putting the word into each gap of the question. */
function placements({ question = '', word = '' }: LearnStepData) {
  const [first = '', ...rest] = question.split('_');
  return rest.map((_, chosen) =>
    rest
      .reduce((text, piece, at) => text + (at === chosen ? word : '') + piece, first)
      .replace(/ +(?=[ .?])/g, ''),
  );
}
const unmarked = (text = '') => text.replace(/[_|]/g, '');

/** For each type of exercise, a check that its data has a right answer, and only one. */
const RULES: [types: RegExp, isAnswerable: (data: LearnStepData) => boolean][] = [
  [
    /CODE_SWITCHING/,
    (data) => {
      const { word = '', sentence = '' } = data;
      const at = lower(sentence).indexOf(word);
      const isWhole = !/\p{L}/u.test(sentence.charAt(at - 1) + sentence.charAt(at + word.length));
      const keepsItsI = at === 0 || !/\bi\b/.test(word);
      return at >= 0 && isWhole && keepsItsI && hasOneRightOption(data);
    },
  ],
  [
    /ARRANGE_WORD|WORD_LEVEL_2/,
    ({ sentence, word, answers }) => hasGap(sentence, word) && answers?.join('') === word,
  ],
  [
    /ARRANGE_PHRASE|PHRASE_LEVEL_2/,
    ({ sentence = '', word, answers = [] }) =>
      isSameText(answers.join(' '), word) &&
      sentence.split(' ').filter((piece) => piece === '_').length === answers.length,
  ],
  [/SPEAKING_WORD|GUESSING_IMAGE|WORD_LEVEL_3/, ({ word = '' }) => /^[a-z]+$/.test(word)],
  [/SPEAKING_PHRASE|PHRASE_LEVEL_3/, ({ word, meaning_vi }) => areDistinct([word, meaning_vi])],
  [/GUESSING_SENTENCE|LEVEL_4/, ({ question, word }) => hasGap(question, word)],
  [
    /LISTEN_VIDEO|^PRACTICE_(WORD|PHRASE)$/,
    (data) =>
      hasGap(data.sentence, data.word) &&
      hasOneRightOption(data) &&
      isSameText(data.word_en1, data.word),
  ],
  [
    /DRAG_DROP/,
    (data) =>
      unmarked(data.right_answer_highlight) === data.answer &&
      data.structure?.split('+').length === data.right_answer_highlight?.split('|').length &&
      placements(data).sort().join() ===
        [data.answer, unmarked(data.wrong_answer_highlight)].sort().join(),
  ],
  [/CHOOSE_MEANING/, (data) => areDistinct(SLOTS.map((slot) => data[`answer_${slot}`]))],
  [
    /CHOOSE_(EXAMPLE|SENTENCE)/,
    ({ answers = [], true_answer }) => {
      const texts = answers.map((answer) => (typeof answer === 'string' ? answer : answer.en));
      return texts.length > 1 && areDistinct(texts) && texts.includes(true_answer);
    },
  ],
];

it('has exactly one right answer to every exercise of words and phrases', () => {
  const faulty = exercises.filter(({ type, data = {} }) => {
    const [, isAnswerable] = RULES.find(([types]) => types.test(type)) ?? [];
    return !isAnswerable?.(data);
  });
  expect(faulty).toEqual([]);
});

it('has right and wrong answers to every drill of a structure', () => {
  const faulty = steps.filter(({ type, data }) => {
    if (type === 'LEARN_INSTRUCTION_STRUCTURE') {
      const fixed = data?.word_highlight?.split(' + ')[0] ?? '';
      const examples = [data?.text_1_screen_3, data?.text_2_screen_3];
      return !examples.every((example) => example?.[1]?.startsWith(fixed));
    }
    const answers = data?.answers ?? [];
    if (type === 'LEARN_CHOOSE_IMAGE_STRUCTURE') return new Set(answers).size !== 4;
    // To be safe, no sentence to arrange contains the word "remove", because the word bank's remove key has
    // the same name.
    if (type.includes('ARRANGE')) return answers.length < 3 || answers.includes('remove');
    return answers.length < 3 || !areDistinct(answers);
  });
  expect(faulty).toEqual([]);
});

it('has every picture, sound and clip that the exercises use', () => {
  expect(paths.size).toBeGreaterThan(0);
  const isMissing = (path: string) => !existsSync(join(__dirname, '../../../course/media', path));
  expect([...paths].filter(isMissing)).toEqual([]);
});

it('can translate every word that a learner can tap', async () => {
  const learners = openLearners();
  const tappable = exercises
    .map(({ type, data }) => (/CHOOSE_/.test(type) ? data?.word : data?.question))
    .flatMap((text) => text?.replaceAll("'", '').match(/[a-z]+/gi) ?? []);
  const unknown = [];
  for (const word of new Set(tappable)) {
    const { body } = await ask(learners, `GET /translate?q=${word}`);
    if (JSON.stringify(body).includes(`"trans":"${word}"`)) unknown.push(word);
  }
  expect(unknown).toEqual([]);
});
