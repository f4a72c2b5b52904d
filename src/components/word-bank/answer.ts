import { areInPlace, isInPlace } from '#/components/sentences/in-place';

/** A word in the learner's answer. */
export interface PlacedWord {
  word: string;
  /** The word's position in the answer, counted from 0. */
  order: number;
  /** The word's index in the list of words. It tells apart words that occur twice. */
  id: number;
}

/** The placed words in the order of the answer. */
export const answeredWords = (words: readonly string[], orders: readonly number[]): PlacedWord[] =>
  words
    .map((word, id) => ({ word, order: orders[id] ?? -1, id }))
    .filter(({ order }) => order >= 0)
    .sort((a, b) => a.order - b.order);

/** Whether the answer is the whole right sentence. Its beginning is not enough. */
export const isRightAnswer = (answered: readonly PlacedWord[], rightAnswers: readonly string[]) =>
  rightAnswers.length > 0 &&
  areInPlace(
    answered.map(({ word }) => word),
    rightAnswers,
  );

/** The position of each item in the right answer, or -1 if the right answer doesn't contain it. */
export function rightOrders(words: readonly string[], rightAnswers: readonly string[]) {
  const orders = words.map(() => -1);
  rightAnswers.forEach((_, position) => {
    const id = words.findIndex(
      (word, index) => orders[index] === -1 && isInPlace(word, position, rightAnswers),
    );
    if (id >= 0) orders[id] = position;
  });
  return orders;
}
