/** A file of its own, fetched beside the first request that is checked. */
export const loadValibot = () => import('valibot');
