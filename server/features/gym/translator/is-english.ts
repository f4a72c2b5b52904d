import { wordsOf } from '../../../speech/spelling';
import { entries } from '../dictionary/entries';
import { isHastyWord } from './known';
import { courseLines } from './sentences';

/** Names may have any letters, and are written large. */
const isName = (word: string) => /^\p{Lu}/u.test(word);

const english = new Set([
  ...courseLines.flatMap(([text]) => wordsOf(text).filter((word) => !isName(word))),
  ...entries.flatMap(({ word }) => wordsOf(word.toLowerCase())),
]);

export const isEnglishWord = (word: string) => english.has(word);

const hasAccents = (word: string) => /[^\P{L}a-z]/iu.test(word);

/** Vietnamese borrows words such as "online", but none of these. */
const NEVER_BORROWED = new Set(
  `i i'm i'd i'll i've my you you're your he he's his she she's her it it's its we we're our they they're
  their is isn't are aren't was were the this these that's and with for of at don't can't please`.split(
    /\s+/,
  ),
);

/** Many type Vietnamese without its accents: then most words are none that English has. */
export function isEnglish(text: string) {
  const [first = '', ...others] = wordsOf(text);
  const words = [first.toLowerCase(), ...others.filter((word) => !isName(word))];
  // "I like phở."
  if (words.some(hasAccents))
    return words.some((word) => NEVER_BORROWED.has(word.toLowerCase().replace('’', "'")));
  return words.filter((word) => isHastyWord(word) && !english.has(word)).length < words.length / 2;
}
