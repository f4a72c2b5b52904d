import { asTyped, plainText } from '../../src/utils/texts';

/** Puts the tone mark on the first vowel of pairs that can have it on either: "khoẻ" becomes "khỏe". */
const withOneSpelling = (text: string) =>
  text
    .normalize('NFD')
    .replace(/([ou])([aey])([\u0300\u0301\u0303\u0309\u0323])/g, '$1$3$2')
    .normalize('NFC');

/**
 * The text in lower case and without punctuation. Apostrophes are removed too, because the app sends a
 * tapped "don't" as "dont".
 */
export const bare = (text: string) =>
  withOneSpelling(plainText(text).toLowerCase())
    .replace(/[^\p{L}\p{M}0-9 ]/gu, '')
    .trim();

/** Like `bare`, and also without accents, as people type Vietnamese in a hurry. */
export const hasty = (text: string) => asTyped(bare(text));

/** How many letters have to be added, left out or changed to get from one text to the other. */
export function slipsBetween(one: string, other: string) {
  let row = Array.from({ length: other.length + 1 }, (_, at) => at);
  for (const [line, letter] of [...one].entries()) {
    const next = [line + 1];
    for (const [at, wanted] of [...other].entries()) {
      const changed = row[at]! + Number(letter !== wanted);
      next.push(Math.min(changed, row[at + 1]! + 1, next[at]! + 1));
    }
    row = next;
  }
  return row.at(-1)!;
}
