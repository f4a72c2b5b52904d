/** The values of a code table, as a type. */
export type ValueOf<Table> = Table[keyof Table];
