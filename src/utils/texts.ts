const ACCENTED = {
  a: 'àảãáạăằẳẵắặâầẩẫấậ',
  d: 'đ',
  e: 'èẻẽéẹêềểễếệ',
  i: 'ìỉĩíị',
  o: 'òỏõóọôồổỗốộơờởỡớợ',
  u: 'ùủũúụưừửữứự',
  y: 'ỳỷỹýỵ',
};

const BASE_LETTERS = new Map(
  Object.entries(ACCENTED).flatMap(([base, letters]) =>
    [...letters].flatMap((letter): [string, string][] => [
      [letter, base],
      [letter.toUpperCase(), base.toUpperCase()],
    ]),
  ),
);

export const removeAccents = (text: string) =>
  text.replace(/[^\0-\x7f]/g, (letter) => BASE_LETTERS.get(letter) ?? letter);

/** Marks for programs, such as where a word may break or how an emoji looks. */
const INVISIBLE = /[\ufe00-\ufe0f\u00ad\u200b-\u200f\u202a-\u202e\u2060-\u2069\ufeff]/g;

/** A piece of a text, written like `plainText`. If it has spaces at its ends, one stays at each. */
export const plainPiece = (text: string | number = '') =>
  String(text)
    .replace(INVISIBLE, '')
    .normalize('NFC')
    .replace(/[‘’‚‛ʻʼ`´′＇]/g, "'")
    .replace(/[“”„‟«»″＂]/g, '"')
    .replace(/[‐-―−﹣－]/g, '-')
    .replaceAll('…', '...')
    .replace(/\s+/g, ' ');

/**
 * The text as a simple keyboard writes it. The editors of the course write in other programs, which put in
 * curly quotes, long dashes, "…" and special spaces, and split letters from their accents. Compare texts by
 * this form, but show and save them as they came. The server may send a text of digits as a number.
 */
export const plainText = (text?: string | number) => plainPiece(text).trim();

/** Whether two texts are the same but for capitals, and for the ways in which programs write them. */
export const isSameText = (one?: string, other?: string) =>
  plainText(one).toLowerCase() === plainText(other).toLowerCase();

/** The plain text without capitals and accents, which learners often leave out when they type. */
export const asTyped = (text?: string) =>
  plainText(text)
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .replaceAll('đ', 'd');

/**
 * Writes numbers such as "7:30" and "1,000.5" as they are heard: "7 30" and "1000.5". Vietnamese editors write
 * "." where English has ",", and the other way round, so both mean the same. They separate thousands before
 * three digits, and are a decimal point before one. Neither ":00" nor the first "0" of "07:30" is heard.
 */
function digitsSaid(written: string) {
  // Only telephone numbers begin like "090".
  if (/^0\d\d/.test(written)) return written.replace(/\D/g, '');
  const number = written
    .replace(/[.,](\d{3})(?!\d)/g, '$1')
    .replace(/^0(\d[.,:]\d\d)$/, '$1')
    .replace(/^(\d+)[.,:]00$/, '$1');
  return /^\d+[.,]\d$/.test(number) ? number.replace(',', '.') : number.replace(/\D/g, ' ');
}

/** A number such as "3.5", an abbreviation such as "p.m" or "Ph.D", or a word such as "don't". */
const SAID = /\d+(?:\.\d)?|(?:ph|\p{L})(?:\.\p{L})+(?!\p{L})|[\p{L}\p{N}]+(?:'[\p{L}\p{N}]+)*/gu;

/**
 * The words that are heard when a text is read aloud. "A well-known café!" has four. The dots of "p.m." and
 * the comma of "1,000" aren't heard.
 */
export const wordsSaid = (text?: string) =>
  (
    asTyped(text)
      .replaceAll('&', ' and ')
      .replace(/\d+(?:[.,:]\d+)+/g, digitsSaid)
      .match(SAID) ?? []
  ).map((word) => word.replace(/(\p{L})\./gu, '$1'));

/**
 * The words of a sentence, to be looked for among those that were heard. For "e-mail", speech recognition may
 * write "email". Then this is one word, otherwise it's two.
 */
export const wordsToHear = (sentence: string, heard: readonly string[]) =>
  plainText(sentence)
    .split(' ')
    .flatMap((text) => {
      const words = wordsSaid(text);
      const whole = words.join('');
      return heard.includes(whole) ? whole : words;
    });

/**
 * Replaces every occurrence of a text. Both texts are taken literally: patterns and "$&" have no special
 * meaning.
 */
export const replaceAll = (text: string, find: string, replacement: string) =>
  find ? text.split(find).join(replacement) : text;

/** Escapes a text for use in a regular expression, where it then matches only itself. */
export const escapePattern = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

export const replaceNewlines = (text: string | number) => String(text).replace(/\n+/g, '. ').trim();

export const capitalizeFirstLetter = (text: unknown) =>
  typeof text === 'string' ? text.charAt(0).toUpperCase() + text.slice(1) : '';

/** Turns a label into a name for analytics. */
export const snakeCaseContent = (text?: string | null) =>
  text?.toLowerCase().replaceAll(' ', '_') ?? undefined;

/**
 * Splits a phone number into groups of the given sizes. The last group also gets all digits that are left.
 */
export function groupText(text: string | undefined | null, sizes: number[], separator = ' ') {
  let rest = (text ?? '').replace(/\s/g, '');
  const groups = sizes.map((size) => {
    const group = rest.slice(0, size);
    rest = rest.slice(size);
    return group;
  });
  return (groups.filter(Boolean).join(separator) + rest).trim();
}

/** Encodes the characters that the server would read as wildcards in a search keyword. */
export const encodeSpecialCharacter = (text: string) =>
  text.replace(/[_[\]%]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`);

/** Finds the words between <g> and </g>. Returns their positions among all words of the text. */
export function getTextIndexByTag(text?: string | null) {
  const ranges: { start: number; end: number }[] = [];
  let start = 0;
  text?.split(/\s+/).forEach((word, index) => {
    if (word.includes('<g>')) start = index;
    if (word.includes('</g>')) ranges.push({ start, end: index });
  });
  return ranges;
}
