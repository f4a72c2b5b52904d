/** The direction of a swipe from one card to another, in a circle of three cards. */
export const swipeWay = (from: number, to: number) =>
  to - from === 1 || from - to === 2 ? 'R' : 'L';
