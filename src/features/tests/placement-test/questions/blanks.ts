const BLANK = '_'.repeat(14);

/** Returns the texts before, between and after the blanks of a sentence. */
export const splitAtBlanks = (sentence = '') => sentence.split(BLANK);
