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

/** Entries such as "thank you: cảm ơn", several on each line. */
const entries = words
  .map(({ word, info }) => [word, info[0]?.meaning[0] ?? word])
  .concat(
    readFileSync(join(__dirname, 'translations.txt'), 'utf8')
      .split(/[;\n]/)
      .map((entry) => entry.trim().split(': ')),
  )
  .map(([english = '', vietnamese = '']): Pair => [english, vietnamese]);

/** Maps each text to its translation. If there are several, the last one counts. */
const dictionary = (pairs: Pair[], keyOf: typeof bare) =>
  new Map(pairs.map(([from, to]) => [keyOf(from), to]));

/** All wordings of the sentences that the translator can say in several styles. */
const wordings = Object.entries(translations).flatMap(([vietnamese, wording]) =>
  Object.values(wording).map((english): Pair => [english, vietnamese]),
);

const phrases = dictionary(entries, bare);
/** Reversed, so that the first translation of a sentence counts. */
const lines = dictionary(courseLines.toReversed(), hasty);
const parts = dictionary([...otherAnswers(), ...lineParts, ...wordings].toReversed(), hasty);

/**
 * Lines in which learners say their own name. They are split at the name, because any other name can replace
 * it.
 */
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

/**
 * Translates one sentence. The translation has a capital and punctuation, because the app joins the
 * sentences as they are.
 */
function meaningOfSentence(text: string) {
  const [end = ''] = /[.!?]+["”]?\s*$/.exec(text) ?? [];
  // A single word isn't translated as in a line of the course, because that meaning may only fit there.
  const isWord = !/[\s.!?]/.test(text.trim()) && phrases.has(bare(text));
  const line = isWord ? undefined : meaningOf(text);
  if (line) return /[.!?]["”]?$/.test(line) ? line : line + end.trim();
  const phrase = phrases.get(bare(text)) ?? wordInVietnamese(text);
  return phrase && end ? phrase.replace(/^./, (first) => first.toUpperCase()) + end.trim() : phrase;
}

/** Matches a sentence. The full stop of "Mr. Smith" doesn't end one. */
const SENTENCE = /(?:\b(?:Mr|Mrs|Ms|Dr)\.|[^.!?])+[.!?]*["”]?\s*/g;

/**
 * Translates a text from English. Returns nothing unless all of it is known, because a translation word by
 * word would mean something else.
 */
function toVietnamese(text: string) {
  const sentences = meaningOf(text) ? [text] : (text.match(SENTENCE) ?? []);
  const pieces = sentences.flatMap((orig) => {
    const trans = meaningOfSentence(orig);
    return trans ? [{ trans, orig }] : [];
  });
  return pieces.length && pieces.length === sentences.length ? pieces : undefined;
}

/**
 * Translates a text into the pieces that the app's translation request expects: English sentence by
 * sentence, Vietnamese in one piece. Returns nothing if a part isn't known. `from` is the language of the
 * text.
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
 * Returns a text in English, because learners write in either language. English stays as it is, and so does
 * a single word of both languages, such as "no". A text that only looks English is translated: "hay can
 * than" is Vietnamese without its accents.
 */
export function typedInEnglish(text: string) {
  const own = isEnglish(text) ? text : undefined;
  return own && !/\s/.test(own.trim()) ? own : (toEnglish(text) ?? own);
}
