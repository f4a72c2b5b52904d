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

/**
 * Prepares a text for comparing it with another, whatever keyboard it was typed on: removes case and
 * accents, and makes all apostrophes the same.
 */
export const asTyped = (text: string) =>
  removeAccents(text)
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[‘’ʼ`´]/g, "'")
    .toLowerCase();

/**
 * Replaces every occurrence of a text. Both texts are taken literally: patterns and "$&" have no special
 * meaning.
 */
export const replaceAll = (text: string, find: string, replacement: string) =>
  find ? text.split(find).join(replacement) : text;

/** Escapes a text for use in a regular expression, where it then matches only itself. */
export const escapePattern = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

export const replaceNewlines = (text: string) => text.replace(/\n+/g, '. ').trim();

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
