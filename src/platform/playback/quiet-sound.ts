/**
 * Returns a function that plays a short sound from the internet, each time from its start. Undefined on
 * phones, where an ordinary player can play the sound quietly.
 */
export const useQuietSound = (_address: string, _volume: number): (() => void) | undefined =>
  undefined;
