/** The state of the whole store. Each feature adds its slice by declaration merging. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface RootState {}
