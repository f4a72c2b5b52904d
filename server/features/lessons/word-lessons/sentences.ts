import type { WordOrder } from '../../../course/content/types';

/** A sentence cut around a word or phrase, which keeps the capitals that it has there. */
export function around(sentence: string, text: string) {
  const [, before, found, after] =
    sentence.match(new RegExp(`^(.*?)\\b(${text.replace(/\?$/, '')})\\b(.*)$`, 'i')) ?? [];
  if (found === undefined) throw new Error(`"${text}" isn't part of "${sentence}".`);
  return { before: before ?? '', found, after: after ?? '' };
}

/** A blank for each letter. */
export function withGap(sentence: string, text: string) {
  const { before, found, after } = around(sentence, text);
  return { word: found, sentence: before + '_'.repeat(found.length) + after };
}

/** A box for each word, and the words to fill them with. */
export function withBoxes(sentence: string, text: string) {
  const { before, found, after } = around(sentence, text);
  const answers = found.split(' ');
  const boxes = answers.map(() => '_').join(' ');
  return { word: found, answers, sentence: [before.trim(), boxes, after.trim()].join(' ').trim() };
}

/** The word has two places to go to, so the prepared wrong sentence is the one that was made. */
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

/** More pieces than this, and arranging a word becomes a search. */
const MOST_PIECES = 5;

/** Single letters, or pairs of them for a long word. */
export const piecesOf = (word: string): string[] =>
  word.match(word.length > MOST_PIECES ? /..?/g : /./g) ?? [];
