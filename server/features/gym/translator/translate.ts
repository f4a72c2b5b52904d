import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { NAME_PLACE, withName } from '../../../core/own-name';
import { bare, hasty } from '../../../core/typed';
import words from '../../../course/words.json';
import { wordsOf } from '../../../speech/spelling';
import { toEnglish } from './into-english';
import { courseLines, courseSentences } from './sentences';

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
const whole = dictionary(courseSentences.toReversed(), hasty);

/** What learners say of themselves, with anybody's name. */
const named = courseLines
  .filter(([english]) => english.includes(NAME_PLACE))
  .map(([english, vietnamese]) => {
    const [before = '', after = ''] = english.split(NAME_PLACE);
    return { before, after, vietnamese };
  });

function lineWithName(text: string) {
  const line = named.find(({ before, after }) => text.startsWith(before) && text.endsWith(after));
  const name = text.slice(line?.before.length, text.length - (line?.after.length ?? 0));
  return line && withName(line.vietnamese, name);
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
  const line = isWord ? undefined : whole.get(hasty(orig));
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
  const ownLine = lineWithName(text);
  if (ownLine) return [{ trans: ownLine, orig: text }];
  const sentences = whole.has(hasty(text)) ? [text] : (text.match(/[^.!?]+[.!?]*["”]?\s*/g) ?? []);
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
