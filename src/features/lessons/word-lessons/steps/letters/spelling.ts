import { asTyped } from '#/utils/texts';

/** One for each slot: spaces and punctuation count, and an accent belongs to its letter. */
export const lettersOf = (text: string) => text.normalize('NFC').split('');

/** What was typed beyond the word's end doesn't count. */
export const isSpelledRight = (word: readonly string[], typed: readonly string[]) =>
  word.every((letter, at) => asTyped(typed[at] ?? '') === asTyped(letter));
