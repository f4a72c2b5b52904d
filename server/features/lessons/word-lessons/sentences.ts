import type { WordOrder } from '../../../course/content/types';

/**
 * Splits a sentence around a word or phrase. `found` is spelt as in the sentence, which may have other
 * capitals, apostrophes and spaces.
 */
export function around(sentence: string, text: string) {
  const anyhow = text.replace(/\?$/, '').replaceAll(' ', '\\s+').replaceAll("'", "['’]");
  const [, before, found, after] =
    sentence.match(new RegExp(`^(.*?)\\b(${anyhow})\\b(.*)$`, 'i')) ?? [];
  if (found === undefined) throw new Error(`"${text}" isn't part of "${sentence}".`);
  return { before: before ?? '', found, after: after ?? '' };
}

/** Replaces a word or phrase in a sentence with a blank for each letter. */
export function withGap(sentence: string, text: string) {
  const { before, found, after } = around(sentence, text);
  return { word: found, sentence: before + '_'.repeat(found.length) + after };
}

/** Replaces a phrase in a sentence with a box for each word, and lists the words for the boxes. */
export function withBoxes(sentence: string, text: string) {
  const { before, found, after } = around(sentence, text);
  const answers = found.split(/\s+/);
  const boxes = answers.map(() => '_').join(' ');
  return { word: found, answers, sentence: [before.trim(), boxes, after.trim()].join(' ').trim() };
}

/**
 * Builds an exercise in which the learner moves a word to one of two places in a sentence. Only one of them
 * is wrong, because the course has prepared only one wrong sentence to show after a mistake.
 */
export function withPlaces(sentence: string, word: string, [right, wrong, roles]: WordOrder) {
  const { before, after } = around(sentence, right);
  const marked = (group: string) => `${before}_${group.replaceAll(' ', '| ')}_${after}`;
  const isPlace = (at: number) =>
    [right, wrong].some((group) => group.split(' ').indexOf(word) === at);
  const others = right.split(' ').filter((each) => each !== word);
  const places = [...others, ''].flatMap((other, at) => (isPlace(at) ? ['_', other] : [other]));
  return {
    sentence: before + places.join(' ').trim() + after,
    structure: roles,
    right_answer_highlight: marked(right),
    wrong_answer_highlight: marked(wrong),
  };
}

/**
 * Words with more letters than this are split into pairs of letters, because arranging many pieces would be
 * tedious.
 */
const MOST_PIECES = 5;

/** Splits a word into its letters, or into pairs of letters if it is long. */
export const piecesOf = (word: string): string[] =>
  word.match(word.length > MOST_PIECES ? /..?/g : /./g) ?? [];
