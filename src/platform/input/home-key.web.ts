/** Does nothing: a web page isn't notified when the home key is pressed. */
export const onHomeKeyPress = (_listener: () => void) => () => {};
