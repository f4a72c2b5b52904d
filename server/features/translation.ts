import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import words from '../course/words.json';
import { outside, type Routes } from '../routes';

/** The app asks for single words without their apostrophes: "dont". */
const bare = (text: string) => text.toLowerCase().replace(/[^a-z0-9 ]/g, '');

/** Entries such as "thank you: cảm ơn", several to a line. */
const entries = readFileSync(join(__dirname, '../course/translations.txt'), 'utf8')
  .split(/[;\n]/)
  .map((entry) => entry.trim().split(': '))
  .concat(words.map(({ word, info }) => [word, info[0]?.meaning[0] ?? word]));

const translations = new Map(
  entries.map(([english = '', vietnamese = '']) => [bare(english), vietnamese]),
);

/** Good enough to try the app out: the longest known phrases, one after the other. */
function translate(sentence: string) {
  const parts = sentence.trim().split(/\s+/);
  const found: string[] = [];
  for (let at = 0; at < parts.length;) {
    let end = parts.length;
    while (end > at + 1 && !translations.has(bare(parts.slice(at, end).join(' ')))) end -= 1;
    const part = parts.slice(at, end).join(' ');
    found.push(translations.get(bare(part)) ?? part);
    at = end;
  }
  return found.join(' ');
}

/** The app joins the pieces with blanks, so a whole sentence keeps its capital and its end. */
function translateSentence(sentence: string) {
  const [, text = '', end] = /^([^.!?]*)([.!?]*)/.exec(sentence) ?? [];
  return end
    ? translate(text).replace(/^./, (first) => first.toUpperCase()) + end
    : translate(text);
}

export const translation: Routes = {
  'GET /translate': outside(({ query }) => {
    const sentences = query.q?.match(/[^.!?]+[.!?]*\s*/g);
    if (!sentences) return {};
    return { sentences: sentences.map((orig) => ({ trans: translateSentence(orig), orig })) };
  }),
};
