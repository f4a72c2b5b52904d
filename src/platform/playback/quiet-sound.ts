/**
 * Plays a short sound from the net, each time from its start. Undefined where a player has to do that: phones
 * let it be as quiet as it's told.
 */
export const useQuietSound = (_address: string, _volume: number): (() => void) | undefined =>
  undefined;
