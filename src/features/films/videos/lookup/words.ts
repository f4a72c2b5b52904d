import { escapePattern } from '#/utils/texts';

import type { WordScore } from '../records';

/**
 * The words of a sentence with the signs around them. Blanks and double quotes part them, but for
 * those inside an underlined phrase.
 */
export const wordsOf = (sentence = ''): string[] =>
  sentence.match(/(?:<underline>[^]*?<\/underline>|[^\s"]+)+/g) ?? [];

const bare = (word: string) => word.replace(/[^A-Za-z'-]/g, '');

/** The one among them that a word is. */
export const stressOf = (word: string, stressed: readonly string[]) =>
  stressed.find(
    (each) => each && new RegExp(`(?<!\\w)${escapePattern(each)}(?!\\w)`).test(bare(word)),
  );

/** In percent. */
export function scoreOf(word: string, scores: readonly WordScore[]) {
  const spoken = bare(word).toLowerCase();
  const score = Number(scores.find((each) => each.word === spoken)?.score) * 100;
  return Number.isFinite(score) ? score : undefined;
}

/** What the dictionary is asked for. */
export const lookedUp = (word: string) =>
  word.replace('<underline>', '').replace('</underline>', '');
