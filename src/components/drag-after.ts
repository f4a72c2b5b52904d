/**
 * How far a finger must move before a drag begins, in points. It is short enough for the drag to begin
 * before the page scrolls.
 */
export const DRAG_AFTER = 5;
