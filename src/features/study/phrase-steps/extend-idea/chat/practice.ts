import { escapePattern } from '#/utils/texts';

import {
  canBeSaid,
  withoutPunctuation,
  wordsOf,
  type WordMapping,
} from '../../hidden-words/sentence';

/** What an answer bubble is at. */
export const STEP = {
  /** The first try: nothing but underlines. */
  DEFAULT: 'DEFAULT',
  /** After one, two and three wrong replies: more letters each time. */
  ERROR_1: 'ERROR_1',
  ERROR_2: 'ERROR_2',
  ERROR_3: 'ERROR_3',
  /** The answer has been heard, and waits for its score. */
  CHECK: 'CHECK',
  /** After a wrong answer: what was heard. */
  USER_SPEAK: 'USER_SPEAK',
  /** After the final answer: the sentences, green where they were said. */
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

/** Cuts a text at its hidden spans. The blanks beside a span stay with the plain text. */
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

/** All that the learner has to say: the sentences, with the link word after the first. */
export function handleFormatData(sentences: readonly string[] = [], linking_word?: string) {
  const entries = sentences.map((text) => entryOf('SENTENCE', text));
  if (linking_word) entries.splice(1, 0, entryOf('LINK_WORD', linking_word));
  return entries;
}

export const showsAll = (step: Step) =>
  step === STEP.ERROR_3 || step === STEP.RESULT || step === STEP.HINT;

/** Whether a character of a word shows. `luck`, from 0 up to 1, picks the inner one. */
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

/** The words that were heard. A key of the mapping is replaced where it first stands alone. */
export function spokenWords(textsSpoken = '', wordMapping: WordMapping = {}) {
  const text = Object.entries(wordMapping).reduce(
    (soFar, [key, value]) => soFar.replace(` ${key} `, () => ` ${value} `),
    ` ${withoutPunctuation(textsSpoken)} `,
  );
  return wordsOf(text.trim());
}

/** How often the spoken words stand in a text, and the positions of the characters that they cover. */
export function matchSegment(text: string, spoken: readonly string[]) {
  const matches = spoken.flatMap((word) => [
    ...` ${text} `.matchAll(new RegExp(` \\W*${escapePattern(word)}\\W* `, 'gi')),
  ]);
  const positions = new Set<number>();
  for (const { index, 0: match } of matches) {
    // Without its two blanks a match begins at `index` in the text itself.
    for (let offset = 0; offset < match.length - 2; offset += 1) positions.add(index + offset);
  }
  return { count: matches.length, positions };
}

/** Matches for each hundred words: a word said twice counts twice. Nothing where there are no words. */
export function scoreAnswer(entries: readonly PracticeEntry[], spoken: readonly string[]) {
  const texts = entries.flatMap(({ segments }) => segments.map(({ text }) => text));
  const words = texts.flatMap((text) => wordsOf(text)).filter(canBeSaid).length;
  const matches = texts.reduce((sum, text) => sum + matchSegment(text, spoken).count, 0);
  return words > 0 ? (100 * matches) / words : undefined;
}
