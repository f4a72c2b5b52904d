/*
 * Checks where plus signs go, given the boxes of the parts and the widths of their labels.
 */
import { plusSigns } from './plus-signs';

const box = (x: number, width: number, y = 0) => ({ x, y, width });
const ROW = [box(0, 100), box(100, 60), box(160, 100)];

// In the first case the labels span 30 to 70 and 115 to 145, so the sign's centre is (70 + 115) /
// 2 = 92.5.
it.each([
  ['signs between the edges of labels', ROW, [40, 30, 80], [92.5, 157.5]],
  ['a sign above an unlabelled part between two labels', ROW, [40, undefined, 80], [120]],
  ['no sign before the first label', ROW, [undefined, 30, 80], [157.5]],
  ['no sign close to the left edge', [box(0, 30), box(30, 30)], [20, 20], []],
  ['a sign at the end of a line that breaks', [box(0, 200), box(50, 100, 75)], [60, 60], [144]],
  ['no signs before anything is measured', [], [], []],
])('puts %s', (_, parts, labelWidths, centres) => {
  expect(plusSigns(parts, labelWidths)).toEqual(centres.map((x) => ({ x, y: 0 })));
});
