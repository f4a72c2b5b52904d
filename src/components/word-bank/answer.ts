/** A word in the learner's answer. */
export interface PlacedWord {
  word: string;
  /** Its position in the answer. */
  order: number;
  /** Its index in the list of words: a word may be there twice. */
  id: number;
}

/** The placed words in the order of the answer. */
export const answeredWords = (words: readonly string[], orders: readonly number[]): PlacedWord[] =>
  words
    .map((word, id) => ({ word, order: orders[id] ?? -1, id }))
    .filter(({ order }) => order >= 0)
    .sort((a, b) => a.order - b.order);

/** Right when it is the whole sentence: its beginning is not enough. */
export const isRightAnswer = (answered: readonly PlacedWord[], rightAnswers: readonly string[]) =>
  rightAnswers.length > 0 &&
  answered.length === rightAnswers.length &&
  answered.every(({ word }, position) => word === rightAnswers[position]);

/** Whether a word stands where it belongs. A word that is there twice is judged by its first. */
export function isInPlace(
  word: string,
  answered: readonly PlacedWord[],
  rightAnswers: readonly string[],
) {
  const position = answered.findIndex((placed) => placed.word === word);
  return position >= 0 && position === rightAnswers.indexOf(word);
}

/** For every item of the list its position in the right answer, or -1. */
export function rightOrders(words: readonly string[], rightAnswers: readonly string[]) {
  const orders = words.map(() => -1);
  rightAnswers.forEach((answer, position) => {
    const id = words.findIndex((word, index) => word === answer && orders[index] === -1);
    if (id >= 0) orders[id] = position;
  });
  return orders;
}
