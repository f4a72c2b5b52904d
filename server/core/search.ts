import { asTyped, wordsSaid } from '../../src/utils/texts';
import type { Call } from './call';

/** The text as people type it into a search: "dont" for "don't", and "wifi" for "Wi-Fi". */
const searched = (text: string) => wordsSaid(asTyped(text).replace(/['-]/g, '')).join(' ');

/** Whether the text contains the keyword at the beginning of a word. */
export const holds = (text: string, keyword: string) =>
  ` ${searched(text)}`.includes(` ${keyword}`);

/**
 * The keyword of a search. The app encodes four characters itself before the whole address is encoded, so
 * they arrive encoded twice.
 */
export const keywordIn = ({ query }: Call) =>
  searched((query.keyword ?? '').replace(/%(5F|5B|5D|25)/gi, decodeURIComponent));
