/** One function for all routes of the outline, so that its code can be loaded ahead. */
export const loadOutline = () => import('./SituationOutlineScreen');
