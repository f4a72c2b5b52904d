import { bare } from '../../../core/typed';
import { numberInWords } from '../../../speech/numbers';
import { plain } from '../../../speech/spelling';
import { listed, lists, type List } from './data';
import { formsOf, isNamePart, type READERS } from './gaps';
import { isEnglishWord } from './is-english';

const SHORTER: [long: RegExp, short: string][] = [
  [/\bi am\b/gi, 'Im'],
  [/\bcan ?not\b/gi, 'cant'],
  [/ not\b/gi, 'nt'],
  [/ is\b/gi, 's'],
  [/ are\b/gi, 're'],
  // Not of "I have breakfast."
  [/ have(?= (been|lived|lost|finished|run|never|just|already)\b)/gi, 've'],
  [/ will\b/gi, 'll'],
  [/ would\b/gi, 'd'],
];

/** The same for "I am" and "I'm". Of its signs it keeps those of "6:30". */
export const compared = (text: string) =>
  SHORTER.reduce(
    (shorter, [long, short]) => shorter.replace(long, short),
    text
      .normalize()
      .replace(/(?<![\d}])[.:]|[.:](?![\d{])|[^\p{L}\p{N}\s{}_().:]/gu, '')
      .trim()
      .replace(/\s+/g, ' '),
  );

/** "year(s)" is one or more. */
export const asPattern = (english: string) => compared(english).replace(/\((\w+)\)/g, '(?:$1)?');

/** What may stand in a place of an English sentence. */
export interface Gap {
  pattern: string;
  meaningOf: (text: string) => string | undefined;
  /** What the place is called in Vietnamese. */
  inVietnamese: string;
  /** It takes more than what a list has. */
  isOpen: boolean;
}

const NATIONALITY = /(ese|ish|[cei]an|nch|tch)$|^(german|thai|lao)$/i;

/** Not those of "I'm Canadian." and "Thank you, Doctor." */
export const isName = (text: string) =>
  text
    .split(' ')
    .every(
      (word) =>
        /^\p{Lu}/u.test(word) &&
        !NATIONALITY.test(word) &&
        (isNamePart(word) || !isEnglishWord(word.toLowerCase())),
    );

const readName = (text: string) => (isName(text) ? text : undefined);

const places = new Map(
  listed('{place}').flatMap(({ vietnamese, english }) =>
    // Several places share a line where English writes them as they are.
    (english ? vietnamese.slice(0, 1) : vietnamese).map((name): [string, string] => [
      plain(bare(english || name)),
      name.trim(),
    ]),
  ),
);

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

/** "It's 5." may be a price. */
const TIME = [
  String.raw`${HOUR} oclock|\d\d?:\d\d(?: ?[ap]m)?|\d\d? ?[ap]m`,
  String.raw`(?<=\b(?:at|from|to) )${HOUR}`,
].join('|');

const readers: Record<keyof typeof READERS, Pick<Gap, 'pattern' | 'meaningOf'>> = {
  '{name}': { pattern: NAME, meaningOf: readName },
  '{someone}': { pattern: NAME, meaningOf: readName },
  '{place}': { pattern: NAME, meaningOf: (text) => places.get(plain(text)) ?? readName(text) },
  '{number}': { pattern: String.raw`\d+|[a-z]+`, meaningOf: readNumber },
  '{time}': { pattern: TIME, meaningOf: readTime },
};

/** A list has a form for each of its names. */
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
