import { escapePattern } from '#/utils/texts';

import {
  canBeSaid,
  withoutPunctuation,
  wordsOf,
  type WordMapping,
} from '../../hidden-words/sentence';

/** The states of an answer bubble. They decide what it shows. */
export const STEP = {
  /** The first try: only underlines. */
  DEFAULT: 'DEFAULT',
  /** After one, two and three wrong answers: more letters each time. */
  ERROR_1: 'ERROR_1',
  ERROR_2: 'ERROR_2',
  ERROR_3: 'ERROR_3',
  /** The answer was heard, and is waiting for its score. */
  CHECK: 'CHECK',
  /** After a wrong answer: the words that were heard. */
  USER_SPEAK: 'USER_SPEAK',
  /** After the final answer: the sentences, with the spoken words in green. */
  RESULT: 'RESULT',
  HINT: 'HINT',
} as const;
export type Step = keyof typeof STEP;

export interface PracticeSegment {
  type: 'HIDE' | 'NO_HIDE';
  text: string;
}

export interface PracticeEntry {
  type: 'SENTENCE' | 'LINK_WORD';
  segments: PracticeSegment[];
}

/**
 * Splits a text into hidden and plain segments. The spaces beside a hidden segment belong to the plain ones.
 * @public
 */
export const extractAndSortTextInAndOutsideHideTags = (text: string) =>
  text
    .trim()
    .split(/<hide>([\s\S]*?)<\/hide>/)
    .map((piece, index): PracticeSegment => ({
      type: index % 2 ? 'HIDE' : 'NO_HIDE',
      text: piece.replace(/<\/?hide>/g, ''),
    }))
    .filter((segment) => segment.text !== '');

const entryOf = (type: PracticeEntry['type'], text: string): PracticeEntry => ({
  type,
  segments: extractAndSortTextInAndOutsideHideTags(text),
});

/** Returns all that the learner has to say: the sentences, with the linking word after the first. */
export function handleFormatData(sentences: readonly string[] = [], linking_word?: string) {
  const entries = sentences.map((text) => entryOf('SENTENCE', text));
  if (linking_word) entries.splice(1, 0, entryOf('LINK_WORD', linking_word));
  return entries;
}

export const showsAll = (step: Step) =>
  step === STEP.ERROR_3 || step === STEP.RESULT || step === STEP.HINT;

/**
 * Returns for each character of a word whether it is shown. `luck`, a random number below 1, picks the inner
 * letter that is shown.
 */
export function revealMask(
  length: number,
  type: PracticeSegment['type'],
  step: Step,
  luck: number,
) {
  const shown: number[] = [];
  if (type === 'NO_HIDE') {
    if (step === STEP.ERROR_1 || step === STEP.ERROR_2) shown.push(0, length - 1);
    if (step === STEP.ERROR_2) shown.push(1 + Math.floor(luck * (length - 2)));
  }
  return Array.from({ length }, (_, position) => showsAll(step) || shown.includes(position));
}

/**
 * Returns the words that were heard. The first occurrence of each key of `wordMapping` is replaced by its
 * value.
 */
export function spokenWords(textsSpoken = '', wordMapping: WordMapping = {}) {
  const text = Object.entries(wordMapping).reduce(
    (soFar, [key, value]) => soFar.replace(` ${key} `, () => ` ${value} `),
    ` ${withoutPunctuation(textsSpoken)} `,
  );
  return wordsOf(text.trim());
}

/**
 * Returns how often the spoken words occur in a text, and the positions of the characters that they cover.
 */
export function matchSegment(text: string, spoken: readonly string[]) {
  const matches = spoken.flatMap((word) => [
    ...` ${text} `.matchAll(new RegExp(` \\W*${escapePattern(word)}\\W* `, 'gi')),
  ]);
  const positions = new Set<number>();
  for (const { index, 0: match } of matches) {
    // The space at each end of the match is left out. The rest starts at `index` in `text`, because the
    // searched text has an extra space in front.
    for (let offset = 0; offset < match.length - 2; offset += 1) positions.add(index + offset);
  }
  return { count: matches.length, positions };
}

/**
 * Returns the number of right words as a percentage of the words to say, or undefined if there are none to
 * say. A word that was said twice counts twice, so the score can exceed 100.
 */
export function scoreAnswer(entries: readonly PracticeEntry[], spoken: readonly string[]) {
  const texts = entries.flatMap(({ segments }) => segments.map(({ text }) => text));
  const words = texts.flatMap((text) => wordsOf(text)).filter(canBeSaid).length;
  const matches = texts.reduce((sum, text) => sum + matchSegment(text, spoken).count, 0);
  return words > 0 ? (100 * matches) / words : undefined;
}
