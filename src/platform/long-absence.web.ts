/** A browser keeps the lines of a page that nobody sees. */
export const onLongAbsence = (_listener: () => void) => () => {};
