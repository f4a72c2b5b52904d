/** Props that let the space bar press a control of any role. Phones do this on their own. */
export const spaceKey = {};
