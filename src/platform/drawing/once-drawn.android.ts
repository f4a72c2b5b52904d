/**
 * Calls `scroll` two frames later, when newly drawn rows are sure to be in the list. Otherwise Android would
 * scroll first, and then move the list by the height of the rows that it adds above.
 */
export function onceDrawn(scroll: () => void) {
  requestAnimationFrame(() => requestAnimationFrame(scroll));
}
