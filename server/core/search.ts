import { plainText, wordsSaid } from '../../src/utils/texts';
import type { Call } from './call';

/** The words of a text, as people type them into a search: "dont" for "don't". */
const searched = (text: string) => wordsSaid(text.replaceAll("'", '')).join(' ');

/**
 * Whether the text contains the keyword at the beginning of a word. "Wi-Fi" is also found as "wifi" and as
 * "wi fi".
 */
export function holds(text: string, keyword: string) {
  const plain = plainText(text);
  const ways = [plain.replaceAll('-', ''), plain];
  return ways.some((way) => ` ${searched(way)}`.includes(` ${keyword}`));
}

/**
 * The keyword of a search. The app encodes four characters itself before the whole address is encoded, so
 * they arrive encoded twice.
 */
export const keywordIn = ({ query }: Call) =>
  searched(plainText(query.keyword).replace(/%(5F|5B|5D|25)/gi, decodeURIComponent));
