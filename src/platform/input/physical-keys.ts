/** Phones type on glass. */
export const onPhysicalKey =
  (_listener: (key: string) => boolean): (() => void) =>
  () => {};
