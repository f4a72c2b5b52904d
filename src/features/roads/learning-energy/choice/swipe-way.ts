/**
 * Which way the learner has turned a circle of three cards: "R" to the next card, "L" to the previous one.
 * The finger moves the opposite way.
 */
export const swipeWay = (from: number, to: number) =>
  to - from === 1 || from - to === 2 ? 'R' : 'L';
