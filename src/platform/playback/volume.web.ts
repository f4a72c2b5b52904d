/** A web page can't read the volume. */
export const readVolume = async (): Promise<number | undefined> => undefined;
