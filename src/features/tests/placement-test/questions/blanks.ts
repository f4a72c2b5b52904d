const BLANK = '_'.repeat(14);

/** The texts around the blanks of a sentence. */
export const splitAtBlanks = (sentence = '') => sentence.split(BLANK);
