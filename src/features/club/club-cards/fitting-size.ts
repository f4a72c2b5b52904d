/** Widths in parts of the font size, as our font has them. */
const widthOf = (letter: string) => {
  if (letter === ' ') return 0.27;
  return letter === '_' ? 0.7 : 0.57;
};

/** So much of a line is filled where a text breaks into several. */
const FILLED = 0.85;

interface Frame {
  least: number;
  most: number;
  width: number;
  lines?: number;
}

/**
 * The size at which a text takes no more than so many lines: browsers don't shrink one by themselves.
 * Where the least is still too large, it gets further lines.
 */
export function fittingSize(text = '', { least, most, width, lines = 1 }: Frame) {
  const length = [...text].reduce((sum, letter) => sum + widthOf(letter), 0);
  const room = lines > 1 ? width * lines * FILLED : width;
  return Math.max(least, Math.min(most, Math.floor(room / length)));
}
