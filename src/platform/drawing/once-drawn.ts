/**
 * Calls `scroll`, which scrolls a list to rows that were only just added. Only Android has to wait for them.
 */
export const onceDrawn = (scroll: () => void) => scroll();
