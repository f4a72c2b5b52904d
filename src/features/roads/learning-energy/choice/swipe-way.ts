/** Which way a swipe has gone among three cards in a circle. */
export const swipeWay = (from: number, to: number) =>
  to - from === 1 || from - to === 2 ? 'R' : 'L';
