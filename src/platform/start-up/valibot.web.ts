/** Loads the validation library, a file of its own that is only needed to check a reply. */
export const loadValibot = () => import('valibot');
