/** One letter of a word, or several that make one sound. */
export interface LetterGroup {
  letter?: string;
  /** From 0 to 1. */
  score?: number;
  phones?: { phone_ipa?: string }[];
}

/** One word of a scored take. */
export interface WordRecord {
  word?: string;
  /** From 0 to 1. */
  score?: number;
  /** Where the word starts and ends, in seconds from the start of the take. */
  start_time?: number;
  end_time?: number;
  letters?: LetterGroup[];
  /** The word's sounds in the scorer's codes, such as "EH1". */
  phones?: { phone?: string }[];
}

export const spellingOf = ({ letters = [] }: WordRecord) =>
  letters.map(({ letter }) => letter).join('');
