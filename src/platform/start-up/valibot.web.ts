/** Loads the validation library, which is too large to load at the app's start. */
export const loadValibot = () => import('valibot');
