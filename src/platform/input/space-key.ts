/** Lets the space bar press a control of any role. Phones do so by themselves. */
export const spaceKey = {};
