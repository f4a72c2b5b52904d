import { plusSigns } from './plus-signs';

const box = (x: number, width: number, y = 0) => ({ x, y, width });
const ROW = [box(0, 100), box(100, 60), box(160, 100)];

it.each([
  ['between the edges of labels', ROW, [40, 30, 80], [92.5, 157.5]],
  ['across a part without a label', ROW, [40, undefined, 80], [120]],
  ['not before the first label', ROW, [undefined, 30, 80], [157.5]],
  ['not at the very start', [box(0, 30), box(30, 30)], [20, 20], []],
  ['at the end of a line that breaks', [box(0, 200), box(50, 100, 75)], [60, 60], [144]],
  ['nowhere before anything is measured', [], [], []],
])('puts signs %s', (_, parts, labelWidths, centres) => {
  expect(plusSigns(parts, labelWidths)).toEqual(centres.map((x) => ({ x, y: 0 })));
});
