/** The type of the values in a table of codes. */
export type ValueOf<Table> = Table[keyof Table];
