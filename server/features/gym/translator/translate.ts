import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { NAME_PLACE, withName } from '../../../core/own-name';
import { bare, hasty } from '../../../core/typed';
import words from '../../../course/words.json';
import { wordsOf } from '../../../speech/spelling';
import { otherAnswers } from '../../talks/ai-tutor/lines';
import { toEnglish } from './into-english';
import { isEnglish } from './is-english';
import { everydayMeaning } from './meanings';
import { courseLines, lineParts } from './sentences';

type Pair = readonly [from: string, to: string];

/** Entries such as "thank you: cảm ơn", several to a line. */
const entries = readFileSync(join(__dirname, 'translations.txt'), 'utf8')
  .split(/[;\n]/)
  .map((entry) => entry.trim().split(': '))
  .concat(words.map(({ word, info }) => [word, info[0]?.meaning[0] ?? word]))
  .map(([english = '', vietnamese = '']): Pair => [english, vietnamese]);

/** Of several translations the last one counts. */
const dictionary = (pairs: Pair[], keyOf: typeof bare) =>
  new Map(pairs.map(([from, to]) => [keyOf(from), to]));

const phrases = dictionary(entries, bare);
/** The first translation of a sentence is the best. */
const lines = dictionary(courseLines.toReversed(), hasty);
const parts = dictionary([...otherAnswers(), ...lineParts].toReversed(), hasty);

const meaningOf = (text: string) =>
  lines.get(hasty(text)) ??
  (phrases.has(bare(text)) ? undefined : (everydayMeaning(text) ?? parts.get(hasty(text))));

/** What learners say of themselves, with anybody's name. */
const named = courseLines
  .filter(([english]) => english.includes(NAME_PLACE))
  .map(([english, vietnamese]) => {
    const [before = '', after = ''] = english.split(NAME_PLACE);
    return { before, after, vietnamese };
  });

/** "I'm from Hue." tells no name. */
const NAME_OR_GAP = /^(___|\p{Lu}\p{L}*( \p{Lu}\p{L}*)*)$/u;

function lineWithName(text: string) {
  for (const { before, after, vietnamese } of named) {
    const name = text.slice(before.length, text.length - after.length);
    const isLine = text.startsWith(before) && text.endsWith(after) && NAME_OR_GAP.test(name);
    if (isLine) return withName(vietnamese, name);
  }
  return undefined;
}

interface Piece {
  orig: string;
  trans: string;
  /** How many of its words have stayed as they are. */
  unknown: number;
}

/** A word that is written large within a sentence stays as it is. */
const isName = (word: string, at: number) => at > 0 && /^\p{Lu}/u.test(word);

/** The longest known phrases, one after the other. */
function byPhrases(orig: string): Piece {
  const parts = orig.trim().split(/\s+/);
  const found: string[] = [];
  let unknown = 0;
  for (let at = 0; at < parts.length;) {
    let end = parts.length;
    while (end > at + 1 && !phrases.has(bare(parts.slice(at, end).join(' ')))) end -= 1;
    const part = parts.slice(at, end).join(' ');
    const known = phrases.get(bare(part));
    if (!known && bare(part) && !isName(part, at)) unknown += 1;
    found.push(known ?? part);
    at = end;
  }
  return { orig, trans: found.join(' '), unknown };
}

/** The app joins the pieces with blanks, so a whole sentence keeps its capital and its end. */
function translateSentence(orig: string): Piece {
  const [, text = '', end = ''] = /^([^.!?]*)([.!?]*)/.exec(orig) ?? [];
  // A line of one word fits its own talk only.
  const isWord = !/[\s.!?]/.test(orig.trim()) && phrases.has(bare(orig));
  const line = isWord ? undefined : meaningOf(orig);
  if (line) return { orig, trans: /[.!?]["”]?$/.test(line) ? line : line + end, unknown: 0 };
  const piece = byPhrases(text);
  if (!end) return { ...piece, orig };
  return {
    ...piece,
    orig,
    trans: piece.trans.replace(/^./, (first) => first.toUpperCase()) + end,
  };
}

/** Of a text's words. With more of them left as they are, nobody could read it. */
const MOST_UNKNOWN = 1 / 4;

/** Out of English a learner reads it, and a rough translation helps. */
function toVietnamese(text: string) {
  // "I'm Vietnamese." is written like a name.
  const ownLine = everydayMeaning(text) ? undefined : lineWithName(text);
  if (ownLine) return [{ trans: ownLine, orig: text }];
  const sentences = meaningOf(text) ? [text] : (text.match(/[^.!?]+[.!?]*["”]?\s*/g) ?? []);
  const pieces = sentences.map(translateSentence);
  const unknown = pieces.reduce((sum, piece) => sum + piece.unknown, 0);
  if (!pieces.length || unknown > wordsOf(text).length * MOST_UNKNOWN) return undefined;
  return pieces.map(({ orig, trans }) => ({ trans, orig }));
}

/**
 * Piece by piece, as the app joins them; nothing where too little of the text is known. `from` is the
 * language that it is in.
 */
export function translatePieces(text: string, from: string | undefined) {
  if (from !== 'vi') return toVietnamese(text);
  const trans = toEnglish(text);
  return trans && [{ trans, orig: text }];
}

export const translateText = (text: string, from: 'en' | 'vi') =>
  from === 'vi'
    ? toEnglish(text)
    : toVietnamese(text)
        ?.map(({ trans }) => trans)
        .join(' ');

/** Learners answer in either language. What is English stays as it is. */
export const typedInEnglish = (text: string) => (isEnglish(text) ? text : toEnglish(text));
