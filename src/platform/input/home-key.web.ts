/** A page hears nothing of such keys. */
export const onHomeKeyPress = (_listener: () => void) => () => {};
