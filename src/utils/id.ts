/** An id from the server. */
export type Id = number | string;

/** Whether two ids are the same, even if one is a number and the other a text. */
export const isSame = (a?: Id, b?: Id) => a !== undefined && String(a) === String(b);
