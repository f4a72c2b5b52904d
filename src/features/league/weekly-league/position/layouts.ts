import { ratioW } from '#/theme/scale';

import type { Line } from './standing';

/** Room for a name on two lines. */
export const ROW_HEIGHT = ratioW(64);
export const BAND_HEIGHT = ratioW(48);

/** Where each line lies. All heights are fixed, so a list can reach a line that it has not drawn yet. */
export function layoutsOf(lines: Line[], headHeight: number) {
  let offset = headHeight;
  return lines.map(({ row }, index) => {
    const length = row ? ROW_HEIGHT : BAND_HEIGHT;
    const layout = { index, offset, length };
    offset += length;
    return layout;
  });
}
