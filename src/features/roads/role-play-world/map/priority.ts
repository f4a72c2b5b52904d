/** The z-indexes of a world's layers. */
export const Priority = {
  zIndexNormal: 1,
  zIndexCharacter: 4,
  zIndexMainUser: 5,
  /** The surface that takes all taps. It is above the drawings, so that none of them is in the way. */
  ground: 1000,
  questMarker: 9999,
} as const;
