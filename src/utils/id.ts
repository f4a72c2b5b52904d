/** An id of the server: a number on some roads, a text on others. */
export type Id = number | string;

/** The same one, whether it is written as a number or as a text. */
export const isSame = (a?: Id, b?: Id) => a !== undefined && String(a) === String(b);
