/**
 * Loads the outline's code. All its routes must share this one function, because `loadAhead` remembers
 * loaded code by function.
 */
export const loadOutline = () => import('./SituationOutlineScreen');
