import type { Box } from '#/components/word-bank/measure-row';

/** The width and height of a plus sign's box, in points. */
export const SIGN = 28;
/**
 * The smallest distance of a plus sign from the left edge of the words, in points. A sign closer to the edge
 * is left out, because it would cover the label before it.
 */
const LEAST_X = 35;

/**
 * Returns the positions of the plus signs between the labels: `x` of the centre, and `y` of the top. `parts`
 * are the boxes of the words that can have a label above them. Each label is centred above its part. A part
 * without a label has no label width.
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
      // If the line breaks between two labels, the sign is at the end of the upper line.
      const x = label.y === earlier.y ? (earlier.right + label.left) / 2 : earlier.right + SIGN / 2;
      return [{ x, y: earlier.y }];
    })
    .filter(({ x }) => x >= LEAST_X);
}
