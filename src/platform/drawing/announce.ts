/** Does nothing: on Android and in browsers, the toast's live region is read aloud anyway. */
export const announce = (_text: string) => {};
