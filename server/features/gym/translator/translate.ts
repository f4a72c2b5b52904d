import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { NAME_PLACE, withName } from '../../../core/own-name';
import { bare, hasty } from '../../../core/typed';
import { translations } from '../../../course/translator';
import words from '../../../course/words.json';
import { otherAnswers } from '../../talks/ai-tutor/lines';
import { isName } from './english-names';
import { toEnglish } from './into-english';
import { isEnglish } from './is-english';
import { everydayMeaning } from './meanings';
import { courseLines, lineParts } from './sentences';
import { wordInVietnamese } from './single-words';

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

/** What the translator says in a special style. */
const wordings = Object.entries(translations).flatMap(([vietnamese, wording]) =>
  Object.values(wording).map((english): Pair => [english, vietnamese]),
);

const phrases = dictionary(entries, bare);
/** The first translation of a sentence is the best. */
const lines = dictionary(courseLines.toReversed(), hasty);
const parts = dictionary([...otherAnswers(), ...lineParts, ...wordings].toReversed(), hasty);

/** What learners say of themselves, with anybody's name. */
const named = courseLines
  .filter(([english]) => english.includes(NAME_PLACE))
  .map(([english, vietnamese]) => {
    const [before = '', after = ''] = english.split(NAME_PLACE);
    return { before, after, vietnamese };
  });

const GAP = withName(NAME_PLACE);

function lineWithName(text: string) {
  for (const { before, after, vietnamese } of named) {
    const name = text.slice(before.length, text.length - after.length);
    const isLine = text.startsWith(before) && text.endsWith(after);
    if (isLine && (name === GAP || isName(name))) return withName(vietnamese, name);
  }
  return undefined;
}

const meaningOf = (text: string) =>
  lines.get(hasty(text)) ??
  lineWithName(text) ??
  (phrases.has(bare(text)) ? undefined : (everydayMeaning(text) ?? parts.get(hasty(text))));

/** The app joins the sentences of a text with blanks, so each keeps its capital and its end. */
function meaningOfSentence(text: string) {
  const [end = ''] = /[.!?]+["”]?\s*$/.exec(text) ?? [];
  // A line of one word fits its own talk only.
  const isWord = !/[\s.!?]/.test(text.trim()) && phrases.has(bare(text));
  const line = isWord ? undefined : meaningOf(text);
  if (line) return /[.!?]["”]?$/.test(line) ? line : line + end.trim();
  const phrase = phrases.get(bare(text)) ?? wordInVietnamese(text);
  return phrase && end ? phrase.replace(/^./, (first) => first.toUpperCase()) + end.trim() : phrase;
}

/** The stop of "Mr. Smith" ends none. */
const SENTENCE = /(?:\b(?:Mr|Mrs|Ms|Dr)\.|[^.!?])+[.!?]*["”]?\s*/g;

/** Nothing unless all of it is known: words side by side would tell something else. */
function toVietnamese(text: string) {
  const sentences = meaningOf(text) ? [text] : (text.match(SENTENCE) ?? []);
  const pieces = sentences.flatMap((orig) => {
    const trans = meaningOfSentence(orig);
    return trans ? [{ trans, orig }] : [];
  });
  return pieces.length && pieces.length === sentences.length ? pieces : undefined;
}

/**
 * Sentence by sentence, as the app joins them; nothing where one isn't known. `from` is the language that
 * the text is in.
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

/**
 * Learners write in either language. What is English stays as it is, and so does a word of both, such as
 * "no". But "xin chao ban" only looks English.
 */
export function typedInEnglish(text: string) {
  const own = isEnglish(text) ? text : undefined;
  return own && !/\s/.test(own.trim()) ? own : (toEnglish(text) ?? own);
}
