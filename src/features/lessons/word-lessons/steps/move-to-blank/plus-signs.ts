import type { Box } from '#/components/word-bank/measure-row';

/** A sign's box is a square of this many points. */
export const SIGN = 28;
/** Nearer than this to the key group's start, a sign would have nothing before it. */
const LEAST_X = 35;

/**
 * Where the "+" signs stand between the labels: their centre across, their top down. `parts` are the
 * boxes of the key group's parts; a label is centred over its part, and has no width where there is none.
 */
export function plusSigns(parts: readonly Box[], labelWidths: readonly (number | undefined)[]) {
  const labels = parts.flatMap(({ x, y, width }, index) => {
    const own = labelWidths[index];
    return own ? [{ left: x + (width - own) / 2, right: x + (width + own) / 2, y }] : [];
  });
  return labels
    .flatMap((label, index) => {
      const earlier = labels[index - 1];
      if (!earlier) return [];
      // Where the line breaks between two labels, the sign ends the upper line.
      const x = label.y === earlier.y ? (earlier.right + label.left) / 2 : earlier.right + SIGN / 2;
      return [{ x, y: earlier.y }];
    })
    .filter(({ x }) => x >= LEAST_X);
}
