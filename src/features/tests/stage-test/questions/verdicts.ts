import { isSameInAnyCase } from '#/utils/answers';

interface Question {
  true_answer?: string | null;
}

/** Whether the words form the right sentence. Capitals don't count. */
export const isRightSentence = ({ true_answer }: Question, words: readonly string[]) =>
  isSameInAnyCase(words.join(' '), true_answer ?? '');
