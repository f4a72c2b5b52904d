// Decorations for the Vietnamese new year: blossom, lanterns, roofs and curling clouds. They look cut from
// paper, and their flat colours keep the files of large pictures small.
import { box, circle, clipped, faded, line, mirror, oval, path, place } from './kit.mjs';
import { sparkle } from './scenery.mjs';

export const NEW_YEAR = {
  red: '#C92532',
  orange: '#F0642F',
  gold: '#FFC24B',
  cream: '#FFF4DA',
};
const { red, orange, gold, cream } = NEW_YEAR;

const turned = (count, make) =>
  Array.from({ length: count }, (_, index) => place(make(index), 0, 0, 1, (index * 360) / count));

const flower = (petal, shade, heart) => [
  turned(5, () => circle(0, -8.6, 6.9, petal)),
  circle(0, 0, 7.6, shade),
  turned(5, () => line('M0 0V-7.4', heart, 1.5)),
  circle(0, 0, 2.6, heart),
];
/**
 * The new year's blossoms in the north (`peach`) and in the south (`apricot`), 31 units wide, around (0, 0).
 */
export const peach = flower('#FFB3BC', '#FF8C9C', '#D93A54');
export const apricot = flower('#FFDC4E', '#FFBE2B', '#D9661A');

const bud = (color) => oval(0, -4, 3.4, 5, color);
/** A twig that grows from (0, 0) to the lower right, 120 wide and 60 high. */
export const twig = (bloom, color) => [
  line('M0 0Q34 6 62 26T118 48M34 9Q56 4 76 10M66 29Q72 44 90 56', '#A85A34', 4),
  [
    [24, 2, -30],
    [88, 10, 60],
    [50, 22, 200],
    [118, 48, 110],
    [98, 61, 130],
  ].map(([x, y, turn]) => place(bud(color), x, y, 1, turn)),
  [
    [12, 8, 0.72],
    [44, 8, 0.86],
    [74, 34, 1],
    [76, 10, 0.6],
    [102, 42, 0.7],
  ].map(([x, y, size], index) => place(bloom, x, y, size, index * 27)),
];

/** A round lantern, 44 wide; its cord starts at (0, 0). */
export const lantern = (cord) => [
  line(`M0 0V${cord}`, gold, 2),
  place(
    [
      line('M0 38V62M-4 46V58M4 46V58', gold, 2.4),
      oval(0, 20, 22, 18, red),
      oval(0, 20, 14, 18, orange),
      oval(0, 20, 6, 18, '#FF9440'),
      box(-9, -1, 18, 5, 2, gold),
      box(-9, 36, 18, 5, 2, gold),
    ],
    0,
    cord,
  ),
];

const EAVE = 'M-40 74C30 78 92 66 128 40C138 33 146 24 150 12';
/** A roof that reaches in from the left edge and ends in a raised tip, 150 wide and 80 high. */
export const roof = [
  clipped(
    `${EAVE}C136 26 116 28 98 8L92-40H-40Z`,
    box(-40, -40, 200, 130, 0, '#B71E30'),
    Array.from({ length: 12 }, (_, index) =>
      line(`M${index * 9 - 34}-40Q${index * 13 - 34} 20 ${index * 15 - 38} 80`, '#8C1228', 3),
    ),
  ),
  line(EAVE, gold, 7),
  line(EAVE, red, 2.4),
  [
    [-4, 79],
    [14, 78.5],
    [32, 77],
    [50, 74.5],
    [68, 71],
    [86, 65],
    [103, 58],
  ].map(([x, y]) => circle(x, y, 5, gold, { stroke: red, 'stroke-width': 1.6 })),
];

const BURST = [
  turned(12, (index) => [
    line(index % 2 ? 'M0-16V-30' : 'M0-14V-38', gold, 2.4),
    circle(0, index % 2 ? -38 : -47, index % 2 ? 2 : 2.8, cream),
  ]),
  circle(0, 0, 3, cream),
];
/** Distant fireworks, each at [x, y, size]. One of size 1 is 100 wide. */
export const fireworks = (...spots) =>
  faded(0.55, ...spots.map(([x, y, size]) => place(BURST, x, y, size)));

const SPIRAL =
  'M-0.64 0.12A0.6 0.6 0 0 1 0.52 0A0.45 0.45 0 0 1-0.36 0A0.31 0.31 0 0 1 0.24 0A0.17 0.17 0 0 1-0.08 0';
/** Curling clouds. `waves` are [x, y, radius], those at the back first. */
export const clouds = ({ rim, fill, curl }, waves) =>
  waves.map(([x, y, r], index) => {
    const spiral = line(SPIRAL, curl, 0.085);
    return [
      circle(x, y, r, rim),
      circle(x, y, r - 3.5, fill),
      place(index % 2 ? mirror(spiral) : spiral, x, y, r),
    ];
  });

/** The turban that people wear with traditional dress at the new year. It is drawn to fit Quibo's head. */
export const turban = [
  path('M-50-27C-49-56-26-68 0-68C26-68 49-56 50-27C36-40 18-44 0-44C-18-44-36-40-50-27Z', red),
  line(
    'M-48-34C-38-47-19-51 0-51C19-51 38-47 48-34M-44-45C-34-56-17-60 0-60C17-60 34-56 44-45',
    gold,
    2,
  ),
];

/** A red envelope with lucky money, 36 x 50. */
export const envelope = [
  box(-18, -25, 36, 50, 4, red),
  path('M-18-21Q-18-25-14-25H14Q18-25 18-21L0-8Z', '#E8473A'),
  circle(0, -6, 7, gold),
  place(sparkle(cream), 0, -6, 0.5),
  line('M-8 14H8', gold, 2.4),
];
