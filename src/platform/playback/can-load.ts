/** Whether a remote sound can be played although a request for it has failed. On phones, it can't. */
export const canLoad = (_address: string): Promise<boolean> => Promise.resolve(false);
