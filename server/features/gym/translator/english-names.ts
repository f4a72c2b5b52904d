import { asTyped } from '../../../../src/utils/texts';
import { bare } from '../../../core/typed';
import { wordsOf } from '../../../speech/spelling';
import { entries } from '../dictionary/entries';
import { formOf, listed, readEveryday } from './data';
import { isNamePart } from './gaps';
import { courseLines } from './sentences';

const isLarge = (word: string) => /^\p{Lu}/u.test(word);

/**
 * The key under which a place is found. It has no "the", because many learners leave it out of names such as
 * "the Netherlands".
 */
const keyOf = (place: string) => asTyped(bare(place)).replace(/^the /, '');

/** Vietnamese names of places, by their English names. If a place has several, the first one is used. */
const places = new Map(
  listed('{place}')
    .toReversed()
    .flatMap(({ vietnamese, english }) =>
      // A line without English lists places whose names are the same in English.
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

/**
 * Words that are never a person's name, although many have a capital in English: "Sir", "Swiss", "Buddhist".
 */
const neverNames = new Set([
  ...['{title}', '{language}', '{day}', '{faith}'].flatMap((list) =>
    listed(list).flatMap(({ english }) => wordsIn(english)),
  ),
  ...listed('{country}').flatMap(({ english }) => wordsIn(formOf(english, 1))),
  ...wordsIn(`captain officer coach chef judge lord lady darling honey sweetheart buddy mate dude guys folks
    church temple university college heaven hell easter halloween internet`),
]);

/** Ordinary words that are also names of people. */
const NAMES_TOO = new Set(
  'april august bill christian drew hope june may sky summer will'.split(' '),
);

/** The English words of the course, the dictionary and the everyday sentences, except names. */
const readWords = () =>
  new Set([
    ...courseLines.flatMap(([english]) => wordsOf(english).filter((word) => !isLarge(word))),
    ...entries.flatMap(({ word }) => wordsIn(word)),
    ...readEveryday().flatMap(({ english }) => wordsIn(english.replace(/\{\w+\}/g, ''))),
  ]);

/** Loaded when it is first needed, so that it doesn't slow down the server's start. */
let words: Set<string> | undefined;

function isNameWord(word: string) {
  words ??= readWords();
  const small = word.toLowerCase();
  return NAMES_TOO.has(small) || isNamePart(word) || !(neverNames.has(small) || words.has(small));
}

/** Whether a text can only be a name, unlike "Doctor", "Canadian" and "Monday". */
export const isName = (text: string) =>
  text.split(' ').every((word) => isLarge(word) && isNameWord(word));

const readName = (text: string) => (isName(text) ? text : undefined);

/**
 * Returns the text if it can be a name after "My name is". There, ordinary words can be names too: "Rose
 * Brown".
 */
export function nameInVietnamese(text: string) {
  const isOne = (word: string) =>
    isLarge(word) && (isNameWord(word) || !neverNames.has(word.toLowerCase()));
  return text.split(' ').every(isOne) ? text : undefined;
}

/** Words that aren't countries when they are written like this, without capitals. */
const SMALL_WORDS = new Set(['us', 'turkey', 'the turkey']);

const findPlace = (text: string) => (SMALL_WORDS.has(text) ? undefined : places.get(keyOf(text)));

export const placeInVietnamese = (text: string) => findPlace(text) ?? readName(text);

/**
 * Translates a word or name for a person, such as "Sir", "Mum", "Mr Brown" or "Emma". Also translates
 * places, for sentences such as "Hello, Vietnam!"
 */
export function someoneInVietnamese(text: string) {
  const [first = '', ...name] = text.split(' ');
  const title = titles.get(bare(first));
  if (title && name.every(isLarge)) return titles.get(bare(text)) ?? [title, ...name].join(' ');
  return findPlace(text) ?? readName(text);
}
