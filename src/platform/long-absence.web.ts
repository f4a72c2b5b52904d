/** Does nothing: a browser keeps the connections of a hidden page. */
export const onLongAbsence = (_listener: () => void) => () => {};
