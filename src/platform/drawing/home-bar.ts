/** Always false, because only iPhones are checked for a home bar. */
export const hasHomeBar: boolean = false;
