import { plain } from '../speech/spelling';

/** A tone mark may stand on either vowel of some pairs: "khoẻ" is "khỏe". */
const withOneSpelling = (text: string) =>
  text
    .normalize('NFD')
    .replace(/([ou])([aey])([\u0300\u0301\u0303\u0309\u0323])/g, '$1$3$2')
    .normalize('NFC');

/** Without capitals and signs. The app asks for single words without their apostrophes: "dont". */
export const bare = (text: string) =>
  withOneSpelling(text.toLowerCase())
    .replace(/[^\p{L}\p{M}0-9 ]/gu, '')
    .trim();

/** People type Vietnamese without its accents when they are in a hurry. */
export const hasty = (text: string) => plain(bare(text)).replace(/ +/g, ' ');
