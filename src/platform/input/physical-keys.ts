/** Does nothing: phones only have an on-screen keyboard. */
export const onPhysicalKey =
  (_listener: (key: string) => boolean): (() => void) =>
  () => {};
