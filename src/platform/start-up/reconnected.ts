/** Does nothing: a phone app contains all its code, so no part of it can fail to load while offline. */
export const onReconnected = (_listener: () => void) => () => {};
