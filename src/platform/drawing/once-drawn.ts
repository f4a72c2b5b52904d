/** Calls `scroll` at once. Only Android has to wait until new rows are in the list. */
export const onceDrawn = (scroll: () => void) => scroll();
