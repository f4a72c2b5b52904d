/** Points after which a finger drags what it touches: before a page begins to scroll under it. */
export const DRAG_AFTER = 5;
