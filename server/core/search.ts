import type { Call } from './call';

/** The text in lower case, without accents and punctuation, as people type in a hurry. */
const plain = (text: string) =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(/đ/g, 'd')
    .replace(/[^a-z0-9 ]/g, '');

/** Whether the text contains the keyword at the beginning of a word. */
export const holds = (text: string, keyword: string) => ` ${plain(text)}`.includes(` ${keyword}`);

/**
 * The keyword of a search. The app encodes four characters itself before the whole address is encoded, so
 * they arrive encoded twice.
 */
export const keywordIn = ({ query }: Call) =>
  plain((query.keyword ?? '').replace(/%(5F|5B|5D|25)/gi, decodeURIComponent)).trim();
