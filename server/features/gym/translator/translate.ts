import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import words from '../../../course/words.json';
import { plain } from '../../../speech/spelling';
import { coffeeLines } from '../../study/study/coffee/lessons';
import { everyLine } from '../../talks/ai-tutor/lines';

type Pair = readonly [from: string, to: string];

/** A tone mark may stand on either vowel of some pairs: "khoẻ" is "khỏe". */
const withOneSpelling = (text: string) =>
  text
    .normalize('NFD')
    .replace(/([ou])([aey])([\u0300\u0301\u0303\u0309\u0323])/g, '$1$3$2')
    .normalize('NFC');

/** The app asks for single words without their apostrophes: "dont". */
const bare = (text: string) =>
  withOneSpelling(text.toLowerCase())
    .replace(/[^\p{L}\p{M}0-9 ]/gu, '')
    .trim();

/** People type Vietnamese without its accents when they are in a hurry. */
export const hasty = (text: string) => plain(bare(text)).replace(/ +/g, ' ');

/** Entries such as "thank you: cảm ơn", several to a line. */
const entries = readFileSync(join(__dirname, 'translations.txt'), 'utf8')
  .split(/[;\n]/)
  .map((entry) => entry.trim().split(': '))
  .concat(words.map(({ word, info }) => [word, info[0]?.meaning[0] ?? word]))
  .map(([english = '', vietnamese = '']): Pair => [english, vietnamese]);

/** What is said in chats, line by line. */
const lines = [...everyLine(), ...coffeeLines];

const turned = (pairs: Pair[]) => pairs.map(([from, to]): Pair => [to, from]);

/** Of several translations the last one counts. */
const dictionary = (pairs: Pair[], keyOf: typeof bare) =>
  new Map(pairs.map(([from, to]) => [keyOf(from), to]));

/** By the language that is asked in. */
const LANGUAGES = {
  en: { phrases: dictionary(entries, bare), whole: dictionary(lines, hasty) },
  // The file's first entries are the ones to go back by.
  vi: {
    phrases: dictionary(turned(entries).reverse(), bare),
    whole: dictionary(turned(lines).reverse(), hasty),
  },
};

/** Good enough to try the app out: the longest known phrases, one after the other. */
function translate(sentence: string, phrases: Map<string, string>) {
  const parts = sentence.trim().split(/\s+/);
  const found: string[] = [];
  for (let at = 0; at < parts.length;) {
    let end = parts.length;
    while (end > at + 1 && !phrases.has(bare(parts.slice(at, end).join(' ')))) end -= 1;
    const part = parts.slice(at, end).join(' ');
    found.push(phrases.get(bare(part)) ?? part);
    at = end;
  }
  return found.join(' ');
}

/** The app joins the pieces with blanks, so a whole sentence keeps its capital and its end. */
function translateSentence(sentence: string, phrases: Map<string, string>) {
  const [, text = '', end] = /^([^.!?]*)([.!?]*)/.exec(sentence) ?? [];
  return end
    ? translate(text, phrases).replace(/^./, (first) => first.toUpperCase()) + end
    : translate(text, phrases);
}

/** Piece by piece, as the app joins them. `from` is the language that the text is in. */
export function translatePieces(text: string, from: string | undefined) {
  const { phrases, whole } = LANGUAGES[from === 'vi' ? 'vi' : 'en'];
  const line = whole.get(hasty(text));
  if (line) return [{ trans: line, orig: text }];
  return text
    .match(/[^.!?]+[.!?]*\s*/g)
    ?.map((orig) => ({ trans: translateSentence(orig, phrases), orig }));
}

export const translateText = (text: string, from: 'en' | 'vi') =>
  translatePieces(text, from)
    ?.map(({ trans }) => trans)
    .join(' ') ?? '';
