/** A phone's bundle holds all its code: nothing that starts waits for the line. */
export const onReconnected = (_listener: () => void) => () => {};
