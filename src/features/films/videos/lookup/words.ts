import { withoutTags } from '#/components/markup/parse-markup';
import { cutOut } from '#/utils/cut-out';
import { plainText, wordsSaid } from '#/utils/texts';

import type { WordScore } from '../records';

/**
 * Splits a sentence into words at spaces and double quotes. Other punctuation stays with its word, and an
 * underlined phrase stays in one piece.
 */
export const wordsOf = (sentence: string | number = ''): string[] =>
  String(sentence).match(/(?:<underline>[^]*?<\/underline>|[^\s"“”]+)+/g) ?? [];

const bare = (word?: string | number) => plainText(word).replace(/[^\p{L}\p{N}'-]/gu, '');

/**
 * Returns a word that is stressed, or of which a part is: "known" makes "well-known," "well-KNOWN". The
 * punctuation around it is left out. Returns undefined for other words. The server may send a stressed word
 * that consists of digits as a number.
 */
export function stressOf(word: string, stressed: readonly (string | number)[]) {
  for (const entry of stressed.filter(bare)) {
    const stress = bare(entry);
    // If the whole word is stressed, the signs that belong to it stay: "$5", "p.m.", but not "known,".
    const signed = plainText(entry).replace(/(?<!\.\p{L})[.,;:!?]+$/u, '');
    const signedAt = plainText(word).indexOf(signed);
    if (stress === bare(word) && signedAt >= 0) {
      return cutOut(word, signedAt, signedAt + signed.length)[1].toUpperCase();
    }
    const whole = new RegExp(`(?<![\\p{L}\\p{N}])${stress}(?![\\p{L}\\p{N}])`, 'u');
    const at = bare(word).search(whole);
    if (at < 0) continue;
    const [before, part, after] = cutOut(word, at, at + stress.length, bare);
    const start = before.replace(/^[^\p{L}\p{N}]+/u, '');
    const end = after.replace(/[^\p{L}\p{N}\p{M}]+$/u, '');
    return start + part.toUpperCase() + end;
  }
  return undefined;
}

const said = (word = '') => wordsSaid(withoutTags(word)).join(' ');

/** The score of a word, in percent. */
export function scoreOf(word: string, scores: readonly WordScore[]) {
  const score = Number(scores.find((each) => said(each.word) === said(word))?.score) * 100;
  return Number.isFinite(score) ? score : undefined;
}

/** Returns a word as it is looked up in the dictionary: as plain text, without its underline tags. */
export const lookedUp = (word: string) =>
  plainText(word.replace('<underline>', '').replace('</underline>', ''));
