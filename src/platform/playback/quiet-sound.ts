/**
 * Returns a function that plays a short sound from the internet, each time from its start. Undefined if a
 * player has to play it instead, as on phones, where players can be quiet.
 */
export const useQuietSound = (_address: string, _volume: number): (() => void) | undefined =>
  undefined;
