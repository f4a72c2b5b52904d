/** Does nothing: a web page isn't notified of such keys. */
export const onHomeKeyPress = (_listener: () => void) => () => {};
