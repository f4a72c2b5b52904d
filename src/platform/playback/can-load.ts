/**
 * Whether a sound from the net can be played, where a request for it has failed. On phones nothing
 * but the request itself tells.
 */
export const canLoad = (_address: string): Promise<boolean> => Promise.resolve(false);
