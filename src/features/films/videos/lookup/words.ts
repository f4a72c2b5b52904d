import { withoutTags } from '#/components/markup/parse-markup';
import { plainText, wordsSaid } from '#/utils/texts';

import type { WordScore } from '../records';

/**
 * Splits a sentence into words at spaces and double quotes. Other punctuation stays with its word, and an
 * underlined phrase stays in one piece.
 */
export const wordsOf = (sentence = ''): string[] =>
  sentence.match(/(?:<underline>[^]*?<\/underline>|[^\s"“”]+)+/g) ?? [];

const bare = (word: string) => plainText(word).replace(/[^\p{L}\p{N}'-]/gu, '');

/**
 * Returns the stressed word that `word` contains, such as "coffee" for "coffee,". The server may send one that
 * consists of digits as a number.
 */
export const stressOf = (word: string, stressed: readonly (string | number)[]) =>
  stressed.map(String).find((each) => {
    const stress = bare(each);
    const whole = new RegExp(`(?<![\\p{L}\\p{N}])${stress}(?![\\p{L}\\p{N}])`, 'u');
    return stress && whole.test(bare(word));
  });

const said = (word = '') => wordsSaid(withoutTags(word)).join(' ');

/** The score of a word, in percent. */
export function scoreOf(word: string, scores: readonly WordScore[]) {
  const score = Number(scores.find((each) => said(each.word) === said(word))?.score) * 100;
  return Number.isFinite(score) ? score : undefined;
}

/** Returns a word as it is looked up in the dictionary: as plain text, without its underline tags. */
export const lookedUp = (word: string) =>
  plainText(word.replace('<underline>', '').replace('</underline>', ''));
