// Houses and shops. They stand on (0, 0).
import { box, circle, down, line, path, place } from '../kit.mjs';

const GLASS = down('#E9FBFF', '#A9DCF2');
const LIT = down('#FFF3C0', '#FFD66B');

/** A striped awning, `width` wide. Its upper edge is at y = 0. */
const awning = (width = 120, color = '#F26F4C') => {
  const count = Math.round(width / 15);
  const step = width / count;
  return Array.from({ length: count }, (_, index) => {
    const x = -width / 2 + index * step;
    return path(
      `M${x} 0H${x + step}V20A${step / 2} ${step / 2} 0 0 1 ${x} 20Z`,
      index % 2 ? '#fff' : color,
    );
  });
};

export const house = (walls = ['#FFF6E6', '#F6DDBB'], roof = ['#FF9C78', '#E2553A']) => [
  box(22, -98, 13, 30, 2, '#C97A4A'),
  box(-42, -60, 84, 60, 5, down(...walls)),
  path('M-54-54L-6-98Q0-103 6-98L54-54Q57-48 50-48H-50Q-57-48-54-54Z', down(...roof)),
  path('M-12 0V-28A12 12 0 0 1 12-28V0Z', down('#2CC7B6', '#12928F')),
  circle(6, -16, 2.2, '#FFE36B'),
  [-28, 28].map((x) => [box(x - 9, -38, 18, 18, 4, '#fff'), box(x - 6.5, -35.5, 13, 13, 2, GLASS)]),
  circle(0, -66, 8, '#fff'),
  circle(0, -66, 5.5, GLASS),
];

/**
 * A tower with rows of windows. `lit` contains the indexes of the windows with light, counted row by row
 * from the upper left.
 */
export const tower = (width, height, colors, lit = []) => [
  box(-width / 2, -height, width, height, 6, down(...colors)),
  Array.from({ length: Math.floor((height - 14) / 15) }, (_, row) =>
    Array.from({ length: Math.floor((width - 6) / 12) }, (_, column) => {
      const columns = Math.floor((width - 6) / 12);
      const x = -columns * 6 + column * 12 + 2.5;
      return box(
        x,
        -height + 9 + row * 15,
        7,
        9,
        2,
        lit.includes(row * columns + column) ? LIT : '#fff',
        {
          opacity: 0.85,
        },
      );
    }),
  ),
];

/** A small shop with an awning. `sign` is drawn around the middle of its board. */
export const shop = ({ walls = ['#FFF6E6', '#F6DDBB'], cloth = '#F26F4C', sign = '' } = {}) => [
  box(-44, -92, 88, 92, 6, down(...walls)),
  box(-34, -88, 68, 20, 6, down('#4B6398', '#253255')),
  place(sign, 0, -78),
  box(-36, -44, 40, 30, 4, GLASS),
  box(12, -44, 23, 44, 4, down('#D99A6C', '#B06F45')),
  circle(30, -22, 2, '#FFE36B'),
  place(awning(96, cloth), 0, -64),
];

/** A market stall with an awning. `goods` stand on its table at y = -42. */
export const stall = (goods = '') => [
  line('M-56 0V-112M56 0V-112', '#B06F45', 5),
  goods,
  box(-62, -44, 124, 46, 5, down('#E2A874', '#B97B4B')),
  line('M-60-28H60M-60-12H60', '#8A5A34', 2.6, { opacity: 0.35 }),
  place(awning(136, '#1CB6AC'), 0, -124),
];

export const bank = () => [
  path('M-54-62L0-92L54-62Z', down('#FFF6E6', '#EBD3AE')),
  circle(0, -72, 7, '#F9AE1E'),
  box(-48, -58, 96, 50, 0, '#A8714A'),
  path('M-12-10V-32A12 12 0 0 1 12-32V-10Z', '#5B3422'),
  box(-56, -64, 112, 9, 3, '#E0C49A'),
  [-40, -14, 14, 40].map((x) => box(x - 6, -56, 12, 46, 3, down('#FFFDF6', '#E6D0AE'))),
  box(-56, -12, 112, 12, 3, '#D9BC90'),
];
