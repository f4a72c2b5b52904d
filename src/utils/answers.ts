import { isSameText, plainText } from './texts';

/**
 * An answer as it is compared with the right one: its plain text, without spaces before "?" and "!". Such
 * spaces are common in Vietnam, as in "Is he here ?", and the course may have one in only one of the texts.
 */
export const answerText = (text?: string | number) => plainText(text).replace(/ (?=[?!])/g, '');

/** Whether an answer is the right one, however the course spells the two. Capitals count. */
export const isSameAnswer = (answer?: string, right?: string) =>
  answerText(answer) === answerText(right);

/** Like `isSameAnswer`, but capitals don't count. */
export const isSameInAnyCase = (answer?: string, right?: string) =>
  isSameText(answerText(answer), answerText(right));
