import { bare, hasty } from '../../../core/typed';
import { numberInWords } from '../../../speech/numbers';
import { plain } from '../../../speech/spelling';
import { formOf, listed, lists } from './data';
import { isSame, isWord, keyOf, SPACES } from './known';

export interface Typed {
  /** With its capitals. */
  text: string;
  /** Without them. */
  word: string;
  /** Written large where only a name is. */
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
  word !== undefined && words.split(' ').some((each) => each === word || plain(each) === word);

const DIGITS = ['một mốt', 'hai', 'ba', 'bốn tư', 'năm lăm nhăm', 'sáu', 'bảy bẩy', 'tám', 'chín'];
const digitOf = (word: string | undefined) =>
  DIGITS.findIndex((words) => isOneOf(word, words)) + 1 || undefined;

/** Up to 99, in digits or in words. */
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

/** A number in words stays one. */
function readNumber(typed: Typed[]) {
  const words = typed.map(({ word }) => word);
  const value = valueOf(words);
  if (value === undefined) return undefined;
  return /^\d/.test(words[0]!) ? words[0] : numberInWords(String(value)).join('-');
}

/** "7 giờ", "7h30", "bảy giờ rưỡi tối". */
function readTime(typed: Typed[]) {
  const text = typed.map(({ text: part }) => plain(part)).join(' ');
  const [, start = '', minutes = '', part] =
    /^(.+?) ?(?:gio|h|:) ?(ruoi|[0-5]\d)?(?: phut)?(?: (sang|trua|chieu|toi))?$/.exec(text) ?? [];
  const hour = valueOf(start.split(' '));
  if (!hour || hour > 23 || (part && hour > 12)) return undefined;
  const clock = `${hour > 12 ? hour - 12 : hour}${minutes && `:${minutes.replace('ruoi', '30')}`}`;
  if (part || hour > 12) return `${clock} ${part === 'sang' ? 'a.m.' : 'p.m.'}`;
  return minutes ? clock : `${clock} o'clock`;
}

/** Of several English names for a place the first counts. */
const places = new Map(
  listed('{place}')
    .toReversed()
    .flatMap(({ vietnamese, english }) =>
      vietnamese.flatMap((name) =>
        [bare(name), plain(bare(name))].map((key): [string, string] => [key, english || name]),
      ),
    ),
);

export const withoutAccents = (name: string) =>
  name.normalize('NFD').replace(/\p{M}/gu, '').replaceAll('đ', 'd').replaceAll('Đ', 'D');

const things = new Set(listed('{thing}').flatMap(({ vietnamese }) => vietnamese.map(hasty)));

/** Its English name, or its own as the English write it. "Áo" is Austria, but "áo" a shirt. */
function readPlace(typed: Typed[]) {
  const isLarge = typed.every((each) => each.isLarge);
  const name = typed.map(({ word }) => word).join(' ');
  const place = isLarge || !things.has(plain(name)) ? places.get(name) : undefined;
  const isName = isLarge && !typed.every(({ word }) => isWord(word));
  if (!place && !isName) return undefined;
  return withoutAccents(place ?? typed.map(({ text }) => text).join(' '));
}

const names = new Set(listed('{name}').flatMap(({ vietnamese }) => vietnamese.map(bare)));
const hastyNames = new Set([...names].map(plain));

/** Whether Vietnamese names are made of it. "Mình" is no "Minh". */
export const isNamePart = (word: string) =>
  names.has(bare(word)) || hastyNames.has(word.toLowerCase());

/** Of "LAN" too, but not of "McDonald". */
const smallRest = (name: string) =>
  name === name.toUpperCase() ? name.slice(1).toLowerCase() : name.slice(1);

/** Many type theirs small too. What is written large may still be a word: "Mình là Sinh Viên". */
function readName(typed: Typed[]) {
  const isName = ({ word, isLarge }: Typed) =>
    names.has(word) || hastyNames.has(word) || (isLarge && !isWord(word));
  if (typed.length > 4 || !typed.every(isName)) return undefined;
  return typed.map(({ text }) => text[0]!.toUpperCase() + smallRest(text)).join(' ');
}

/** "Thái" and "Lan" are names, but "Thái Lan" is none. "Hà Lan" may be either. */
const countries = new Set(
  listed('{country}')
    .flatMap(({ vietnamese }) => vietnamese.map(bare))
    .filter((name) => name.includes(' ') && name !== 'hà lan'),
);

/** Where it could as well be a word: "Đây là hoa." */
function readSureName(typed: Typed[]) {
  if (countries.has(typed.map(({ word }) => word).join(' '))) return readPlace(typed);
  return typed.every(({ word, isLarge }) => isLarge || !isWord(word)) ? readName(typed) : undefined;
}

/** Gaps that take more than what a list has. */
export const READERS = {
  '{name}': readName,
  '{someone}': readSureName,
  '{place}': readPlace,
  '{number}': readNumber,
  '{time}': readTime,
};

/** What fills one gap of a sentence. */
export interface Filling {
  gap: string;
  /** In English, by the names that the sentence may have for it. */
  forms: [name: string, english: string][];
}

interface ListEntry extends Filling {
  words: string[];
}

/** By the names that a sentence may have for them. */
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
      // "Anh" is England first, and then Britain.
      if (isKnown) continue;
      listEntries.set(key, [...others, { words, gap: all[0]!, forms }]);
    }
  }
}

/** All that these words may stand for. */
export function fillingsOf(typed: Typed[], isHasty: boolean): Filling[] {
  const words = typed.map(({ word }) => word);
  const fitting = (listEntries.get(keyOf(words)) ?? []).filter((entry) =>
    entry.words.every((word, at) => isSame(words[at]!, word, isHasty)),
  );
  // Without accents "bà" and "ba" are the same, and may be either.
  const isClear = ({ gap, forms }: Filling) =>
    fitting.every((other) => other.gap !== gap || other.forms[0]![1] === forms[0]![1]);
  const read = Object.entries(READERS).flatMap(([gap, reader]): Filling[] => {
    const english = reader(typed);
    return english ? [{ gap, forms: [[gap, english]] }] : [];
  });
  return [...read, ...fitting.filter(isClear)];
}
