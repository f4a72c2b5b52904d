/** Scrolls a list to what has only just joined it. */
export const onceDrawn = (scroll: () => void) => scroll();
