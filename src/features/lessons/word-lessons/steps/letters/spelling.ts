import { asTyped } from '#/utils/texts';

/**
 * Splits a text into characters, one for each slot. Spaces and punctuation count, and an accent belongs to
 * its letter.
 */
export const lettersOf = (text: string) => text.normalize('NFC').split('');

/** Whether the typed characters spell the word. Characters beyond the word's end are ignored. */
export const isSpelledRight = (word: readonly string[], typed: readonly string[]) =>
  asTyped(typed.slice(0, word.length).join('')) === asTyped(word.join(''));
