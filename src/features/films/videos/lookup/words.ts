import { escapePattern } from '#/utils/texts';

import type { WordScore } from '../records';

/**
 * Splits a sentence into words at spaces and double quotes. Other punctuation stays with its word, and an
 * underlined phrase stays in one piece.
 */
export const wordsOf = (sentence = ''): string[] =>
  sentence.match(/(?:<underline>[^]*?<\/underline>|[^\s"]+)+/g) ?? [];

const bare = (word: string) => word.replace(/[^A-Za-z'-]/g, '');

/** Returns the stressed word that `word` contains, such as "coffee" for "coffee,". */
export const stressOf = (word: string, stressed: readonly string[]) =>
  stressed.find(
    (each) => each && new RegExp(`(?<!\\w)${escapePattern(each)}(?!\\w)`).test(bare(word)),
  );

/** The score of a word, in percent. */
export function scoreOf(word: string, scores: readonly WordScore[]) {
  const spoken = bare(word).toLowerCase();
  const score = Number(scores.find((each) => each.word === spoken)?.score) * 100;
  return Number.isFinite(score) ? score : undefined;
}

/** Returns a word without its underline tags, for looking it up in the dictionary. */
export const lookedUp = (word: string) =>
  word.replace('<underline>', '').replace('</underline>', '');
