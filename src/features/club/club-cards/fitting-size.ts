/** A letter's approximate width in our font, as a fraction of the font size. */
const widthOf = (letter: string) => {
  if (letter === ' ') return 0.27;
  return letter === '_' ? 0.7 : 0.57;
};

/** How much of each line is filled when a text wraps. */
const FILLED = 0.85;

interface Frame {
  least: number;
  most: number;
  width: number;
  lines?: number;
}

/**
 * Returns the font size at which a text fits into the given number of lines. A text that is too long even at
 * the smallest size takes more lines. This is calculated here, because browsers don't shrink text
 * automatically.
 */
export function fittingSize(text = '', { least, most, width, lines = 1 }: Frame) {
  const length = [...text].reduce((sum, letter) => sum + widthOf(letter), 0);
  const room = lines > 1 ? width * lines * FILLED : width;
  return Math.max(least, Math.min(most, Math.floor(room / length)));
}
