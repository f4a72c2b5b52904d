/** An id of the server: a number on some roads, a text on others. */
export type Id = number | string;
