import { isSameAnswer } from '#/utils/answers';

/**
 * Whether a word of a sentence is the right one for its place, which is counted from 0. Capitals count.
 */
export const isInPlace = (word: string | undefined, place: number, rightWords: readonly string[]) =>
  isSameAnswer(word, rightWords[place]);

/** Whether all words of a sentence, or of its blanks, are in place. None may be missing. */
export const areInPlace = (words: readonly string[], rightWords: readonly string[]) =>
  words.length === rightWords.length &&
  words.every((word, place) => isInPlace(word, place, rightWords));
