/** Does nothing: on Android and in browsers, a toast is a live region, which is read aloud anyway. */
export const announce = (_text: string) => {};
