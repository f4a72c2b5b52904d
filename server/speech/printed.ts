import { asTyped } from '../../src/utils/texts';
import { entries } from '../features/gym/dictionary/entries';

const SIGNS = /tʃ|dʒ|aɪ|aʊ|eɪ|ɔɪ|əʊ|[a-zæðŋɑɒɔəɜɡɪʃʊʌʒθ]ː?/g;

/** The phonetic signs of each word, as the course's dictionary prints them. */
const printed = new Map(
  entries
    .filter(({ word }) => !word.includes(' '))
    .map(({ word, pronunciation }) => [asTyped(word), pronunciation.match(SIGNS) ?? []]),
);

/**
 * Other signs that the course may print for a sound, by the recogniser's code. The course prints the British
 * sound where the recogniser hears the American one.
 */
const ALSO: Record<string, string[]> = {
  AA: ['ə', 'ɒ', 'ɔː'],
  AE: ['ɑː'],
  AH: ['ə', 'ɪ', 'ɒ', 'ʌ'],
  AO: ['ɒ'],
  ER: ['ə', 'ɜː', 'r', 'ʌ'],
  IH: ['ə', 'i'],
  IY: ['eɪ', 'i', 'ɪ'],
  R: ['ə'],
  TH: ['ð'],
  UH: ['ɔː'],
};

/**
 * The signs that the dictionary prints for a word. Undefined if they don't fit the sounds that were said.
 * Words such as "read" can be said in two ways, but only one is printed.
 */
export function printedSigns(word: string, said: { code: string; sign: string }[]) {
  const signs = printed.get(asTyped(word));
  const fits = ({ code, sign }: (typeof said)[number], at: number) =>
    signs?.[at] === sign || ALSO[code]?.includes(signs?.[at] ?? '');
  return signs?.length === said.length && said.every(fits) ? signs : undefined;
}
