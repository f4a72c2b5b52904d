import { asTyped } from '../../../../src/utils/texts';
import { bare, hasty } from '../../../core/typed';
import { entries } from '../dictionary/entries';
import { formOf, listed } from './data';
import { withoutAccents } from './gaps';

type Pair = [vietnamese: string, english: string];

/**
 * The types of entries that are left out: articles, auxiliary verbs and abbreviations, which mean little on
 * their own, and sentences.
 */
const SMALL = new Set(['mạo từ', 'trợ động từ', 'viết tắt', 'câu']);

const meanings = entries.flatMap(({ word, info }) =>
  info
    .filter(({ type }) => !SMALL.has(type))
    .flatMap(({ meaning }, use) =>
      meaning
        // A meaning with brackets only applies in the case that the brackets describe.
        .filter((text) => !/[(…]/.test(text))
        .map((text, at) => ({ pair: [text, word] as Pair, isFirst: !use && !at })),
    ),
);

/**
 * The first form, without an article: "market" for "the/a market", "play football" for "play/playing/played
 * football".
 */
const firstForm = (english: string) =>
  english.replace(/([^ /]+)\/\S+/g, '$1').replace(/^(the|an?) /, '');

const fromList = (name: string) =>
  listed(name).flatMap(({ vietnamese, english }) =>
    vietnamese.map((text): Pair => [text, firstForm(english)]),
  );

/**
 * Countries and their people. "Anh", "ý" and "đức" are also ordinary words, so countries with one syllable
 * are only known with "nước" before them.
 */
const countries = listed('{country}').flatMap(({ vietnamese: [name = ''], english }): Pair[] => {
  const country = formOf(english, 0);
  const place = name.includes(' ') || name === country ? name : `nước ${name}`;
  return [
    [place, country.replace(/^the /, '')],
    [place, country],
    [`người ${name}`, formOf(english, 1)],
  ];
});

const places = listed('{place}').flatMap(({ vietnamese, english }) =>
  vietnamese
    .filter((name) => name.trim().includes(' ') || name === english)
    .map((name): Pair => [name, english || withoutAccents(name)]),
);

/**
 * English words by their Vietnamese. The first translation counts, so the most reliable sources come first
 * below.
 */
const words = new Map<string, string>();
const byHaste = new Map<string, Set<string>>();
/** Vietnamese words by their English. */
const meaningsOfWords = new Map<string, string>();
const keyOf = (text: string) => bare(text).replace(/ +/g, ' ');
for (const [text, english] of [
  ...['{day}', '{language}', '{trait}'].flatMap(fromList),
  ...meanings.flatMap(({ pair, isFirst }) => (isFirst ? [pair] : [])),
  ...['{relation}', '{job}', '{feeling}', '{illness}', '{thing}', '{things}'].flatMap(fromList),
  ...['{spot}', '{colour}', '{do}', '{past}'].flatMap(fromList),
  ...meanings.map(({ pair }) => pair),
  ...['{food}', '{drink}', '{liked}', '{title}'].flatMap(fromList),
  ...countries,
  ...places,
]) {
  const key = keyOf(text);
  if (!meaningsOfWords.has(hasty(english))) meaningsOfWords.set(hasty(english), text);
  if (words.has(key)) continue;
  words.set(key, english);
  byHaste.set(asTyped(key), (byHaste.get(asTyped(key)) ?? new Set()).add(english));
}

/**
 * Translates a word or a short expression. If it lacks its accents, it must have several syllables and only
 * one possible meaning. A single syllable could be any of several words.
 */
export function wordInEnglish(text: string) {
  const word = keyOf(text);
  const [guess, ...others] = byHaste.get(hasty(text)) ?? [];
  const isClear = word === asTyped(word) && word.includes(' ') && !others.length;
  return words.get(word) ?? (isClear ? guess : undefined);
}

export const wordInVietnamese = (english: string) => meaningsOfWords.get(hasty(english));
