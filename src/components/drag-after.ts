/**
 * How far a finger must move to drag what it touches, in points. The drag then begins before a page would
 * scroll.
 */
export const DRAG_AFTER = 5;
