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

/** The same for all that a keyboard may write for the same word: case, accents and apostrophes don't count. */
export const asTyped = (text: string) =>
  removeAccents(text)
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[‘’ʼ`´]/g, "'")
    .toLowerCase();

/** Takes both texts literally: neither patterns nor "$&" mean anything. */
export const replaceAll = (text: string, find: string, replacement: string) =>
  find ? text.split(find).join(replacement) : text;

/** For a text that goes into a regular expression, and means only itself there. */
export const escapePattern = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

export const replaceNewlines = (text: string) => text.replace(/\n+/g, '. ').trim();

export const capitalizeFirstLetter = (text: unknown) =>
  typeof text === 'string' ? text.charAt(0).toUpperCase() + text.slice(1) : '';

/** Turns a label into a name for analytics. */
export const snakeCaseContent = (text?: string | null) =>
  text?.toLowerCase().replaceAll(' ', '_') ?? undefined;

/** Cuts a phone number into groups; digits beyond the last size stay with the last group. */
export function groupText(text: string | undefined | null, sizes: number[], separator = ' ') {
  let rest = (text ?? '').replace(/\s/g, '');
  const groups = sizes.map((size) => {
    const group = rest.slice(0, size);
    rest = rest.slice(size);
    return group;
  });
  return (groups.filter(Boolean).join(separator) + rest).trim();
}

/** Where a search keyword holds characters that the search would read as a pattern. */
export const encodeSpecialCharacter = (text: string) =>
  text.replace(/[_[\]%]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`);

/** The words between <g> and </g>, as positions in the text split at white space. */
export function getTextIndexByTag(text?: string | null) {
  const ranges: { start: number; end: number }[] = [];
  let start = 0;
  text?.split(/\s+/).forEach((word, index) => {
    if (word.includes('<g>')) start = index;
    if (word.includes('</g>')) ranges.push({ start, end: index });
  });
  return ranges;
}
