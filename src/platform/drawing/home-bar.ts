/** Only iPhones are told apart by it. */
export const hasHomeBar: boolean = false;
