/** A number as people in Vietnam dial it: a 0 and nine more digits. */
export const isVietnamesePhoneNumberValid = (text: string) => /^0\d{9}\b/.test(text);
