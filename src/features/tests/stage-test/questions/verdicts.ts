import { piecesOf } from '#/features/lessons/word-lessons/steps/rearrange/pieces';
import { isSameText, plainText } from '#/utils/texts';

interface Question {
  true_answer?: string | null;
}

/** Whether the words form the right sentence. Capitals don't count. */
export const isRightSentence = ({ true_answer }: Question, words: readonly string[]) =>
  isSameText(words.join(' '), true_answer ?? '');

/** Whether the pieces form the missing word. Capitals count. */
export const isRightWord = ({ true_answer }: Question, answers: readonly string[]) => {
  const word = plainText(true_answer ?? '');
  return plainText(piecesOf({ word, answers }).join('')) === word;
};
