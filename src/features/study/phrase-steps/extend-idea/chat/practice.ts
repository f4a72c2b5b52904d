import { wordsToHear } from '#/utils/texts';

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
 * Returns how often the spoken words occur in a sentence. A word that was said once counts for only one of
 * two equal neighbours.
 */
function countMatches(sentence: readonly string[], spoken: readonly string[]) {
  const text = ` ${sentence.join(' ')} `;
  return spoken.reduce((count, word) => count + text.split(` ${word} `).length - 1, 0);
}

/**
 * Returns the number of right words as a percentage of the words to say, or undefined if there are none to
 * say. A word that was said twice counts twice, so the score can exceed 100.
 */
export function scoreAnswer(entries: readonly PracticeEntry[], spoken: readonly string[]) {
  const sentences = entries.map(({ segments }) =>
    wordsToHear(segments.map(({ text }) => text).join(''), spoken),
  );
  const words = sentences.flat().length;
  const matches = sentences.reduce((sum, sentence) => sum + countMatches(sentence, spoken), 0);
  return words > 0 ? (100 * matches) / words : undefined;
}
