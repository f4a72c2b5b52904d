// Dishes seen from above, for a table full of food. They are drawn around (0, 0).
import { ball, box, circle, down, line, oval, path, place } from '../kit.mjs';

/**
 * The shadow has the same radius as the dish and is moved by (2, 4). It must come first, so that
 * only a crescent at the lower right stays visible.
 */
const ring = (r, fill) => [circle(2, 4, r, '#5B3422', { opacity: 0.22 }), circle(0, 0, r, fill)];
/**
 * The food comes last and lies on the inner circle, which has 78% of the radius. For r = 33 that
 * leaves about 25.7 units for the food.
 */
const plate = (r, ...food) => [ring(r, '#FFFFFF'), circle(0, 0, r * 0.78, '#E9F1F5'), food];
/**
 * Spreads `count` drawings evenly over a circle of radius r, beginning at `start` degrees, where 0
 * is to the right. Each is also turned by its own angle. For a count of 3 and a start of 20 the
 * angles are 20, 140 and 260.
 */
const around = (count, r, make, start = 0) =>
  Array.from({ length: count }, (_, index) => {
    // Kept in degrees for `place`, while the sine and cosine need the radians of the next line.
    const turn = start + (index * 360) / count;
    const angle = (turn * Math.PI) / 180;
    return place(make(index), Math.cos(angle) * r, Math.sin(angle) * r, 1, turn);
  });

const halfEgg = [oval(0, 0, 9, 7.5, '#fff'), circle(0, 0, 4.2, '#FFB52E')];
const sprig = path('M0-7C5-4 5 4 0 7C-5 4-5-4 0-7Z', '#4DB85E');

export const soup = () => [
  ring(42, down('#FF9C78', '#E2553A')),
  circle(0, 0, 36, '#FFF3D6'),
  circle(0, 0, 33, ball('#F7C06A', '#E5963C')),
  line('M-24-4Q-14-16-4-4T16-4M-22 6Q-12-6-2 6T18 6M-14 17Q-6 7 4 16T18 15', '#FFF0C2', 4.6),
  [
    [-14, -16, 20],
    [2, -21, -10],
  ].map(([x, y, turn]) => place(oval(0, 0, 10, 6.5, '#B5654A'), x, y, 1, turn)),
  place(halfEgg, 17, -12, 1, 20),
  place(sprig, 10, 20, 1, 40),
  place(sprig, -20, 10, 1, -30),
  place(sprig, 22, 6, 0.8, 80),
];

/**
 * Seven grains lie at radius 10 and three at radius 4. The start of 40 degrees keeps the inner
 * grains from lining up with the first outer one.
 */
export const rice = () => [
  ring(21, down('#8FB7F0', '#4F7FD0')),
  circle(0, 0, 17, '#fff'),
  around(7, 10, () => oval(0, 0, 2.6, 1.4, '#DCE6EE')),
  around(3, 4, () => oval(0, 0, 2.6, 1.4, '#DCE6EE'), 40),
];

export const rolls = () =>
  plate(
    33,
    path('M-22 8Q-26-16-4-18Q18-24 22-4Q26 16 4 18Q-16 22-22 8Z', '#9BD67C'),
    [-11, 0, 11].map((y) => [
      box(-17, y - 5, 34, 10, 5, down('#FFD08A', '#E59A45')),
      line(`M-10 ${y - 2}H8`, '#fff', 1.8, { opacity: 0.6 }),
    ]),
  );

/**
 * An oval dish can't use `ring`, so the shadow is repeated here with the same offset, colour and
 * opacity.
 */
export const fish = () => [
  oval(2, 4, 48, 27, '#5B3422', { opacity: 0.22 }),
  oval(0, 0, 48, 27, '#fff'),
  oval(0, 0, 40, 20, '#E9F1F5'),
  path(
    'M-30 0C-18-16 8-15 20-3L34-12Q31 0 34 12L20 3C8 15-18 16-30 0Z',
    down('#FFB08A', '#EC7448'),
  ),
  circle(-20, -2, 2.6, '#253255'),
  line('M-8-7Q-4 0-8 7M2-7Q6 0 2 7', '#fff', 2.4, { opacity: 0.7 }),
  place(circle(0, 0, 6, '#FFE36B', { stroke: '#FFF6C8', 'stroke-width': 2 }), 26, -14),
];

/**
 * The leaves alternate between two greens by index. This needs an even count, because with an odd
 * one the first and the last leaf, which are neighbours, would have the same colour.
 */
export const salad = () =>
  plate(
    29,
    around(6, 13, (index) => circle(0, 0, 9, index % 2 ? '#6CC46A' : '#9BDB7E')),
    circle(0, 0, 9, '#7ED36B'),
    around(3, 10, () => [circle(0, 0, 5.4, '#F2603F'), circle(0, 0, 3, '#FF9C86')], 20),
  );

export const fruit = () =>
  plate(
    27,
    around(6, 12, () => [
      circle(0, 0, 7.5, '#FF9F2E'),
      circle(0, 0, 5.6, '#FFD27A'),
      line('M-4 0H4M0-4V4', '#FF9F2E', 1.4),
    ]),
    circle(0, 0, 6.5, '#F2603F'),
  );

export const tea = () => [
  ring(14, '#fff'),
  circle(0, 0, 10, down('#2CC7B6', '#12928F')),
  circle(0, 0, 7.5, '#D9A441'),
  line('M-3-3Q0-5 3-3', '#fff', 1.6, { opacity: 0.7 }),
];

export const chopsticks = () => [
  line('M-3-34L-1 34', '#6B3522', 3.6),
  line('M4-34L3 34', '#8A4A30', 3.6),
];
