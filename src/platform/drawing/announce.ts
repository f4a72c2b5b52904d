/** Live regions speak by themselves, wherever they lie. */
export const announce = (_text: string) => {};
