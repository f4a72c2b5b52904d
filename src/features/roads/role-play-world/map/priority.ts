/** The layers of a world, from the ground up. */
export const Priority = {
  zIndexNormal: 1,
  zIndexCharacter: 4,
  zIndexMainUser: 5,
  /** Takes all taps, so that nobody's drawing is in the way. */
  ground: 1000,
  questMarker: 9999,
} as const;
