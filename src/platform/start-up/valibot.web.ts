/** Loads the validation library. It has a file of its own, because it is only needed to check replies. */
export const loadValibot = () => import('valibot');
