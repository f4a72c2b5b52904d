/** Browsers get no pushes. */
export const readPushToken = async (): Promise<string | undefined> => undefined;
