import type { Call } from './call';

/** Without capitals, accents and signs, as people type in a hurry. */
const plain = (text: string) =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(/đ/g, 'd')
    .replace(/[^a-z0-9 ]/g, '');

/** Whether a word of the text begins so, and those after it follow. */
export const holds = (text: string, keyword: string) => ` ${plain(text)}`.includes(` ${keyword}`);

/** The app writes four signs in the way of an address, and then all of them once more. */
export const keywordIn = ({ query }: Call) =>
  plain((query.keyword ?? '').replace(/%(5F|5B|5D|25)/gi, decodeURIComponent)).trim();
