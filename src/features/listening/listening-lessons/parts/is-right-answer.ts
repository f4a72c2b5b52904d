import { plainText } from '#/utils/texts';

/** Whether an answer is right. If another answer has the same text as the right one, it is right, too. */
export const isRightAnswer = (answer?: string, right?: string) =>
  plainText(answer) === plainText(right);
