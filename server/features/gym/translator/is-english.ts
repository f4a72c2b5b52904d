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

/** Many type Vietnamese without its accents: then most words are none that English has. */
export function isEnglish(text: string) {
  const [first = '', ...others] = wordsOf(text);
  const words = [first.toLowerCase(), ...others.filter((word) => !isName(word))];
  if (words.some((word) => /[^\P{L}a-z]/iu.test(word))) return false;
  return words.filter((word) => isHastyWord(word) && !english.has(word)).length < words.length / 2;
}
