import { plainText, wordsSaid } from '../../src/utils/texts';
import type { Call } from './call';

/** The words of a text, as people type them into a search: "dont" for "don't". */
const searched = (text: string) => wordsSaid(text.replaceAll("'", '')).join(' ');

/** "Wi-Fi" can be typed as "wifi" and as "wi fi". */
const waysToType = (text: string) => [text.replaceAll('-', ''), text].map(searched);

/** Whether the text contains the keyword at the beginning of a word. */
export function holds(text: string, keyword: string) {
  const keywords = waysToType(keyword);
  return waysToType(plainText(text)).some((way) =>
    keywords.some((typed) => ` ${way}`.includes(` ${typed}`)),
  );
}

/**
 * The keyword of a search, or an empty text if it has no words. The app encodes four characters itself before
 * the whole address is encoded, so they arrive encoded twice.
 */
export function keywordIn({ query }: Call) {
  const keyword = plainText(query.keyword).replace(/%(5F|5B|5D|25)/gi, decodeURIComponent);
  return searched(keyword) && keyword;
}
