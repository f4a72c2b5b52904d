import type { View } from 'react-native';

export interface Box {
  x: number;
  y: number;
  width: number;
}

/** Measures a row and the boxes in it, even if they haven't been painted yet. */
export const measureRow = (row: View) => ({
  containerWidth: row.offsetWidth,
  boxes: Array.from(
    row.children as Iterable<View>,
    ({ offsetLeft, offsetTop, offsetWidth }): Box => ({
      x: offsetLeft,
      y: offsetTop,
      width: offsetWidth,
    }),
  ),
});
