/**
 * Calls `scroll` two frames later, when newly drawn rows are sure to be in the list. Otherwise Android
 * scrolls before it adds them, and then scrolls too far, by the height of the rows that were added above.
 */
export function onceDrawn(scroll: () => void) {
  requestAnimationFrame(() => requestAnimationFrame(scroll));
}
