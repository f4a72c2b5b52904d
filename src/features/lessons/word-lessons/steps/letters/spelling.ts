import { asTyped } from '#/utils/texts';

/**
 * Splits a text into characters, one for each slot. Spaces and punctuation count, and an accent belongs to
 * its letter.
 */
export const lettersOf = (text: string) => text.normalize('NFC').split('');

/** Whether the typed characters spell the word. Characters beyond the word's end are ignored. */
export const isSpelledRight = (word: readonly string[], typed: readonly string[]) =>
  word.every((letter, at) => asTyped(typed[at] ?? '') === asTyped(letter));
