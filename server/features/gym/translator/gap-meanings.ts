import { numberInWords } from '../../../speech/numbers';
import { lists, type List } from './data';
import { nameInVietnamese, placeInVietnamese, someoneInVietnamese } from './english-names';
import { formsOf, type READERS } from './gaps';

const SHORTER: [long: RegExp, short: string][] = [
  [/\bi am\b/gi, 'Im'],
  [/\bcan ?not\b/gi, 'cant'],
  [/ not\b/gi, 'nt'],
  [/ is\b/gi, 's'],
  [/ are\b/gi, 're'],
  // Doesn't match "I have breakfast.", in which "have" can't be shortened.
  [/ have(?= (been|lived|lost|finished|run|never|just|already)\b)/gi, 've'],
  // Case-sensitive, because "Will" can be a name, as in "I'm Will."
  [/ will\b/g, 'll'],
  [/ would\b/gi, 'd'],
];

/**
 * Makes English texts comparable. "I am" and "I'm" become the same, and punctuation is removed, except in
 * numbers such as "6:30".
 */
export const compared = (text: string) =>
  SHORTER.reduce(
    (shorter, [long, short]) => shorter.replace(long, short),
    text
      .normalize()
      .replace(/(?<![\d}])[.:]|[.:](?![\d{])|[^\p{L}\p{N}\s{}_().:]/gu, '')
      .trim()
      .replace(/\s+/g, ' '),
  );

/** A pattern for an English text. "year(s)" in the text matches "year" and "years". */
export const asPattern = (english: string) => compared(english).replace(/\((\w+)\)/g, '(?:$1)?');

/** A gap in an English sentence, such as "{job}", and what can fill it. */
export interface Gap {
  pattern: string;
  meaningOf: (text: string) => string | undefined;
  /** The name of the gap in the Vietnamese sentence. */
  inVietnamese: string;
  /** Whether the gap also takes texts that no list contains, such as names and numbers. */
  isOpen: boolean;
}

const numbers = new Map(
  Array.from({ length: 99 }, (_, at) => String(at + 1)).map((digits) => [
    numberInWords(digits).join(''),
    digits,
  ]),
);

const readNumber = (text: string) => (/^\d/.test(text) ? text : numbers.get(text.toLowerCase()));

function partOfDay(hour: number, isMorning: boolean) {
  if (isMorning) return hour === 12 ? 'đêm' : 'sáng';
  if (hour === 12) return 'trưa';
  return hour < 6 ? 'chiều' : 'tối';
}

function readTime(text: string) {
  const [, start = '', minutes, half] =
    /^(\d+|[a-z]+?)(?::(\d\d))?(?: oclock| ?([ap])m)?$/i.exec(text) ?? [];
  const hour = readNumber(start);
  if (!hour) return undefined;
  const part = half && partOfDay(Number(hour), half.toLowerCase() === 'a');
  return [hour, 'giờ', minutes, part].filter(Boolean).join(' ');
}

const NAME = String.raw`\p{L}+(?: \p{L}+){0,3}?`;
const HOUR = String.raw`(?:\d\d?|[a-z]+)`;

/**
 * A time of day. A number alone only counts as a time after "at", "from" or "to", because "It's 5." may be a
 * price.
 */
const TIME = [
  String.raw`${HOUR} oclock|\d\d?:\d\d(?: ?[ap]m)?|\d\d? ?[ap]m`,
  String.raw`(?<=\b(?:at|from|to) )${HOUR}`,
].join('|');

const readers: Record<keyof typeof READERS, Pick<Gap, 'pattern' | 'meaningOf'>> = {
  '{name}': { pattern: NAME, meaningOf: nameInVietnamese },
  '{someone}': { pattern: NAME, meaningOf: someoneInVietnamese },
  '{place}': { pattern: NAME, meaningOf: placeInVietnamese },
  '{number}': { pattern: String.raw`\d+|[a-z]+`, meaningOf: readNumber },
  '{time}': { pattern: TIME, meaningOf: readTime },
};

/**
 * Builds the gap for one of a list's names, such as "{did}". It takes the entries in the matching form, such
 * as "went home".
 */
function gapOf({ names, entries }: List, at: number): Gap {
  const forms = entries.map(({ vietnamese, english }) => ({
    pattern: asPattern(formsOf(names, english)[at]![1]),
    meaning: vietnamese[0]!,
  }));
  const formLike = (text: string) =>
    forms.find(({ pattern }) => new RegExp(`^${pattern}$`, 'i').test(text));
  return {
    pattern: forms.map(({ pattern }) => pattern).join('|'),
    meaningOf: (text) => formLike(text)?.meaning,
    inVietnamese: names[0]!,
    isOpen: false,
  };
}

export const gapsByName = new Map<string, Gap>([
  ...lists.flatMap((list) => list.names.map((name, at): [string, Gap] => [name, gapOf(list, at)])),
  ...Object.entries(readers).map(([name, reader]): [string, Gap] => [
    name,
    { ...reader, inVietnamese: name, isOpen: true },
  ]),
]);
