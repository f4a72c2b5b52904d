import { removeAccents } from '#/utils/texts';

/** One for each slot: spaces and punctuation count, and an accent belongs to its letter. */
export const lettersOf = (text: string) => text.normalize('NFC').split('');

/** The keyboard has no accents and one apostrophe, so neither can make an answer wrong. */
const plain = (letter: string) =>
  removeAccents(letter)
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[‘’ʼ`´]/g, "'")
    .toLowerCase();

/** Case doesn't count, nor does what was typed beyond the word's end. */
export const isSpelledRight = (word: readonly string[], typed: readonly string[]) =>
  word.every((letter, at) => plain(typed[at] ?? '') === plain(letter));
