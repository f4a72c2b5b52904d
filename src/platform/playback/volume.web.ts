/** No page is told. */
export const readVolume = async (): Promise<number | undefined> => undefined;
