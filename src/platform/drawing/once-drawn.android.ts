/**
 * Android scrolls a list before it puts in what was drawn in the same moment, and then moves on by as much as
 * has joined above. Two frames later the rows are sure to be there.
 */
export function onceDrawn(scroll: () => void) {
  requestAnimationFrame(() => requestAnimationFrame(scroll));
}
