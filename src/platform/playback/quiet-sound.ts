/**
 * Returns undefined on phones, where an ordinary player can play a sound quietly. In browsers, this returns
 * a function that plays a short sound from the internet, each time from its start.
 */
export const useQuietSound = (_address: string, _volume: number): (() => void) | undefined =>
  undefined;
