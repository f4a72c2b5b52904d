import { asTyped } from '../../../../src/utils/texts';
import { bare, hasty } from '../../../core/typed';
import { numberInWords } from '../../../speech/numbers';
import { formOf, listed, lists } from './data';
import { isSame, isWord, keyOf, SPACES } from './known';

export interface Typed {
  /** The word as it was typed, with its capitals. */
  text: string;
  /** The word in lower case and without punctuation. */
  word: string;
  /**
   * Whether the word has a capital that suggests a name. False for the first word of a text, and if all
   * words have capitals.
   */
  isLarge: boolean;
}

export function typedWords(text: string): Typed[] {
  const parts = text
    .normalize()
    .split(SPACES)
    .map((part) => part.replace(/^[^\p{L}\p{N}]+|[^\p{L}\p{N}]+$/gu, ''))
    .filter(Boolean);
  const hasSmall = parts.some((part) => /^\p{Ll}/u.test(part));
  return parts.map((part, at) => ({
    text: part,
    word: bare(part),
    isLarge: hasSmall && at > 0 && /^\p{Lu}/u.test(part),
  }));
}

const isOneOf = (word: string | undefined, words: string) =>
  word !== undefined && words.split(' ').some((each) => each === word || asTyped(each) === word);

const DIGITS = ['một mốt', 'hai', 'ba', 'bốn tư', 'năm lăm nhăm', 'sáu', 'bảy bẩy', 'tám', 'chín'];
const digitOf = (word: string | undefined) =>
  DIGITS.findIndex((words) => isOneOf(word, words)) + 1 || undefined;

/** Reads a Vietnamese number, in digits or, up to 99, in words. */
function valueOf(words: string[]): number | undefined {
  const [first, second, third] = words;
  if (words.length === 1 && /^\d{1,12}$/.test(first!)) return Number(first);
  if (words.length > 3 || !first) return undefined;
  const digit = digitOf(first);
  if (isOneOf(first, 'mười')) {
    const rest = second ? digitOf(second) : 0;
    return rest === undefined || third ? undefined : 10 + rest;
  }
  if (!digit || words.length === 1) return digit;
  if (!isOneOf(second, 'mươi')) return undefined;
  const rest = third ? digitOf(third) : 0;
  return rest === undefined || digit === 1 ? undefined : 10 * digit + rest;
}

/** Translates a number. Digits stay digits, and words become English words. */
function readNumber(typed: Typed[]) {
  const words = typed.map(({ word }) => word);
  const value = valueOf(words);
  if (value === undefined) return undefined;
  return /^\d/.test(words[0]!) ? words[0] : numberInWords(String(value)).join('-');
}

/** Translates a time such as "7 giờ", "7h30" or "bảy giờ rưỡi tối". */
function readTime(typed: Typed[]) {
  const text = typed.map(({ text: part }) => asTyped(part)).join(' ');
  const [, start = '', minutes = '', part] =
    /^(.+?) ?(?:gio|h|:) ?(ruoi|[0-5]\d)?(?: phut)?(?: (sang|trua|chieu|toi))?$/.exec(text) ?? [];
  const hour = valueOf(start.split(' '));
  if (!hour || hour > 23 || (part && hour > 12)) return undefined;
  const clock = `${hour > 12 ? hour - 12 : hour}${minutes && `:${minutes.replace('ruoi', '30')}`}`;
  if (part || hour > 12) return `${clock} ${part === 'sang' ? 'a.m.' : 'p.m.'}`;
  return minutes ? clock : `${clock} o'clock`;
}

/** English names of places, by their Vietnamese names. If a place has several, the first one is used. */
const places = new Map(
  listed('{place}')
    .toReversed()
    .flatMap(({ vietnamese, english }) =>
      vietnamese.flatMap((name) =>
        [bare(name), asTyped(bare(name))].map((key): [string, string] => [key, english || name]),
      ),
    ),
);

export const withoutAccents = (name: string) =>
  name.normalize('NFD').replace(/\p{M}/gu, '').replaceAll('đ', 'd').replaceAll('Đ', 'D');

const things = new Set(listed('{thing}').flatMap(({ vietnamese }) => vietnamese.map(hasty)));

/**
 * Translates the name of a place. If it has no English name, it only loses its accents. A capital can make
 * the difference: "Áo" is Austria, but "áo" is a shirt.
 */
function readPlace(typed: Typed[]) {
  const isLarge = typed.every((each) => each.isLarge);
  const name = typed.map(({ word }) => word).join(' ');
  const place = isLarge || !things.has(asTyped(name)) ? places.get(name) : undefined;
  const isName = isLarge && !typed.every(({ word }) => isWord(word));
  if (!place && !isName) return undefined;
  return withoutAccents(place ?? typed.map(({ text }) => text).join(' '));
}

const names = new Set(listed('{name}').flatMap(({ vietnamese }) => vietnamese.map(bare)));
const hastyNames = new Set([...names].map(asTyped));

/** Whether a word can be part of a Vietnamese name. "Minh" can be, "mình" can't. */
export const isNamePart = (word: string) =>
  names.has(bare(word)) || hastyNames.has(word.toLowerCase());

/** A name without its first letter. "LAN" gets small letters, but "McDonald" stays as it is. */
const smallRest = (name: string) =>
  name === name.toUpperCase() ? name.slice(1).toLowerCase() : name.slice(1);

/**
 * Reads a person's name. Capitals don't decide: many learners type their name without them, and some write
 * ordinary words with them, as in "Mình là Sinh Viên" ("I'm a Student").
 */
function readName(typed: Typed[]) {
  const isName = ({ word, isLarge }: Typed) =>
    names.has(word) || hastyNames.has(word) || (isLarge && !isWord(word));
  if (typed.length > 4 || !typed.every(isName)) return undefined;
  return typed.map(({ text }) => text[0]!.toUpperCase() + smallRest(text)).join(' ');
}

/**
 * Countries with names of several words, which can look like people's names: "Thái" and "Lan" are names, but
 * "Thái Lan" is Thailand. "Hà Lan" is left out, because it can be either.
 */
const countries = new Set(
  listed('{country}')
    .flatMap(({ vietnamese }) => vietnamese.map(bare))
    .filter((name) => name.includes(' ') && name !== 'hà lan'),
);

/**
 * Reads a name where an ordinary word is just as likely: "Đây là hoa" can mean "This is Hoa" or "This is a
 * flower". So an ordinary word only counts as a name if it has a capital.
 */
function readSureName(typed: Typed[]) {
  if (countries.has(typed.map(({ word }) => word).join(' '))) return readPlace(typed);
  return typed.every(({ word, isLarge }) => isLarge || !isWord(word)) ? readName(typed) : undefined;
}

/** The gaps that aren't limited to the entries of a list, with the functions that read them. */
export const READERS = {
  '{name}': readName,
  '{someone}': readSureName,
  '{place}': readPlace,
  '{number}': readNumber,
  '{time}': readTime,
};

/** What can fill one gap of a sentence. */
export interface Filling {
  gap: string;
  /** The English for each name of the gap, such as "went home" for "{did}". */
  forms: [name: string, english: string][];
}

interface ListEntry extends Filling {
  words: string[];
}

/** Pairs the names of a list with the forms of one of its entries. */
export const formsOf = (names: string[], english: string) =>
  names.map((name, at): [string, string] => [name, formOf(english, at)]);

const listEntries = new Map<string, ListEntry[]>();
for (const { names: all, entries } of lists.filter((list) => !(list.names[0]! in READERS))) {
  for (const { vietnamese, english } of entries) {
    const forms = formsOf(all, english);
    for (const text of vietnamese) {
      const words = text.trim().split(/\s+/).map(bare);
      const key = keyOf(words);
      const others = listEntries.get(key) ?? [];
      const isKnown = others.some(
        (other) => other.gap === all[0] && other.words.join() === words.join(),
      );
      // The first entry counts: "Anh" is England, although a later one says Britain.
      if (isKnown) continue;
      listEntries.set(key, [...others, { words, gap: all[0]!, forms }]);
    }
  }
}

/** Returns everything that these words can mean in a gap. */
export function fillingsOf(typed: Typed[], isHasty: boolean): Filling[] {
  const words = typed.map(({ word }) => word);
  const fitting = (listEntries.get(keyOf(words)) ?? []).filter((entry) =>
    entry.words.every((word, at) => isSame(words[at]!, word, isHasty)),
  );
  // Without accents, "ba" can also mean "bà". Words that are unclear like this are left out.
  const isClear = ({ gap, forms }: Filling) =>
    fitting.every((other) => other.gap !== gap || other.forms[0]![1] === forms[0]![1]);
  const read = Object.entries(READERS).flatMap(([gap, reader]): Filling[] => {
    const english = reader(typed);
    return english ? [{ gap, forms: [[gap, english]] }] : [];
  });
  return [...read, ...fitting.filter(isClear)];
}
