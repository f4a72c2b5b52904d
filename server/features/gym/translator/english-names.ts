import { bare } from '../../../core/typed';
import { plain, wordsOf } from '../../../speech/spelling';
import { entries } from '../dictionary/entries';
import { formOf, listed, readEveryday } from './data';
import { isNamePart } from './gaps';
import { courseLines } from './sentences';

const isLarge = (word: string) => /^\p{Lu}/u.test(word);

/** Many leave out the "the" of "the Netherlands". */
const keyOf = (place: string) => plain(bare(place)).replace(/^the /, '');

/** Of several Vietnamese names for a place the first counts. */
const places = new Map(
  listed('{place}')
    .toReversed()
    .flatMap(({ vietnamese, english }) =>
      // Several places share a line where English writes them as they are.
      (english ? vietnamese.slice(0, 1) : vietnamese).map((name): [string, string] => [
        keyOf(english || name),
        name.trim(),
      ]),
    ),
);

const titles = new Map(
  listed('{title}').map(({ vietnamese, english }) => [bare(english), vietnamese[0]!]),
);

const wordsIn = (text: string) => wordsOf(text.toLowerCase());

/** Words that nobody is called by, though English often writes them large: "Sir", "Swiss", "Buddhist". */
const neverNames = new Set([
  ...['{title}', '{language}', '{day}', '{faith}'].flatMap((list) =>
    listed(list).flatMap(({ english }) => wordsIn(english)),
  ),
  ...listed('{country}').flatMap(({ english }) => wordsIn(formOf(english, 1))),
  ...wordsIn(`captain officer coach chef judge lord lady darling honey sweetheart buddy mate dude guys folks
    church temple university college heaven hell easter halloween internet`),
]);

/** People are called by these words. */
const NAMES_TOO = new Set(
  'april august bill christian drew hope june may sky summer will'.split(' '),
);

/** All that the course or the translator says in English, names aside. */
const readWords = () =>
  new Set([
    ...courseLines.flatMap(([english]) => wordsOf(english).filter((word) => !isLarge(word))),
    ...entries.flatMap(({ word }) => wordsIn(word)),
    ...readEveryday().flatMap(({ english }) => wordsIn(english.replace(/\{\w+\}/g, ''))),
  ]);

/** Read when somebody translates first: the server's start doesn't wait for it. */
let words: Set<string> | undefined;

function isNameWord(word: string) {
  words ??= readWords();
  const small = word.toLowerCase();
  return NAMES_TOO.has(small) || isNamePart(word) || !(neverNames.has(small) || words.has(small));
}

/** Whether a text can only be a name. "Doctor", "Canadian" and "Monday" are none. */
export const isName = (text: string) =>
  text.split(' ').every((word) => isLarge(word) && isNameWord(word));

const readName = (text: string) => (isName(text) ? text : undefined);

/** After "My name is" other words are names as well: "Rose Brown". */
export function nameInVietnamese(text: string) {
  const isOne = (word: string) =>
    isLarge(word) && (isNameWord(word) || !neverNames.has(word.toLowerCase()));
  return text.split(' ').every(isOne) ? text : undefined;
}

/** Without a capital these are no countries. */
const SMALL_WORDS = new Set(['us', 'turkey', 'the turkey']);

const findPlace = (text: string) => (SMALL_WORDS.has(text) ? undefined : places.get(keyOf(text)));

export const placeInVietnamese = (text: string) => findPlace(text) ?? readName(text);

/** Whoever is spoken to or about: "Sir", "Mum", "Mr Brown", "Emma", and "Vietnam" too. */
export function someoneInVietnamese(text: string) {
  const [first = '', ...name] = text.split(' ');
  const title = titles.get(bare(first));
  if (title && name.every(isLarge)) return titles.get(bare(text)) ?? [title, ...name].join(' ');
  return findPlace(text) ?? readName(text);
}
