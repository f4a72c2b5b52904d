import { ratioW } from '#/theme/scale';

import type { Line } from './standing';

/** High enough for a name on two lines. */
export const ROW_HEIGHT = ratioW(64);
export const BAND_HEIGHT = ratioW(48);

/**
 * The offset and height of each line. All heights are fixed, so that a list can scroll to a line that it
 * hasn't rendered yet.
 */
export function layoutsOf(lines: Line[], headHeight: number) {
  let offset = headHeight;
  return lines.map(({ row }, index) => {
    const length = row ? ROW_HEIGHT : BAND_HEIGHT;
    const layout = { index, offset, length };
    offset += length;
    return layout;
  });
}
