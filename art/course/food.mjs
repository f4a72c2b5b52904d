// Food and what it is served on. Everything stands on (0, 0). Dishes are about 100 units wide. Fruit and
// vegetables are smaller.
import { across, ball, box, circle, clipped, down, line, oval, path, place } from '../kit.mjs';

const WHITE = ['#FFFFFF', '#DDE8F0'];
/**
 * A finished gradient that the apple and the carrot share, unlike WHITE, which is a pair of
 * colours that is spread into `down`.
 */
const LEAF = down('#7ED36B', '#3FA14A');

/**
 * The wisps rise from y = 0 to -36. T mirrors the bend before it, so each wisp swings left first
 * and then right.
 */
export const steam = (color = '#fff', opacity = 0.85) =>
  line('M-14 0Q-22-9-14-18T-14-36M2 0Q-6-9 2-18T2-36M18 0Q10-9 18-18T18-36', color, 5, { opacity });

/**
 * The handle comes before the cup, which covers its two ends. The steam starts at y = -66, just
 * above the rim, whose oval reaches up to -62.
 */
export const coffee = () => [
  oval(0, -5, 46, 7, down(...WHITE)),
  oval(0, -7, 30, 3.6, '#A9BCCB'),
  line('M28-42C48-46 48-18 24-22', '#EC6446', 8),
  path('M-32-54H32C32-24 22-8 0-8C-22-8-32-24-32-54Z', down('#FF9C78', '#E2553A')),
  path('M-31-38H31C30.5-32 29-28 27.5-24H-27.5C-29-28-30.5-32-31-38Z', '#FFF6F0'),
  oval(0, -54, 32, 8, '#FFC9B5'),
  oval(0, -53, 27, 5.6, down('#9A5A34', '#C98B5A')),
  oval(0, -53, 11, 2.6, '#FFE9CC'),
  place(steam(), 0, -66),
];

/**
 * The order makes the depth: the chopsticks come first, so that the broth hides their lower ends,
 * and the front of the bowl comes after the noodles and covers the near edge of the broth.
 */
export const noodles = () => [
  [
    ['M-8-48L44-98', '#C97A4A'],
    ['M2-46L54-90', '#E09A62'],
  ].map(([d, color]) => line(d, color, 5)),
  oval(0, -46, 50, 13, '#FFF3D6'),
  oval(0, -46, 44, 10, down('#F2B05A', '#E5923A')),
  line('M-34-47Q-24-57-14-47T6-47M-22-43Q-12-52-2-43T18-43', '#FFF0C2', 5),
  circle(22, -50, 9, '#fff'),
  circle(22, -50, 5, '#FFC02E'),
  line('M-32-50L-22-56M-4-56L6-53', '#4DB85E', 5),
  path('M-50-46C-50-14-30-4 0-4C30-4 50-14 50-46Q0-24-50-46Z', down('#FF9C78', '#EC6446')),
  line('M-40-24Q0-8 40-24', '#fff', 4, { opacity: 0.75 }),
  box(-18, -6, 36, 7, 3, '#C94F34'),
];

/** A plate under its silver cover. */
export const cloche = () => [
  oval(0, -4, 50, 6, down(...WHITE)),
  path('M-40-8C-40-36-22-50 0-50C22-50 40-36 40-8Z', down('#F4F9FC', '#AFC2D4')),
  circle(0, -54, 6, '#FFC02E'),
  line('M-28-16Q-26-34-10-40', '#fff', 5),
];

/**
 * Reaches from y = -68, the top of the upper icing, to the tip of the flame at -102. A cake of
 * another height needs other numbers here.
 */
const candle = (x) => [
  box(x - 2.5, -86, 5, 18, 2, '#8FB7F0'),
  path(`M${x}-102Q${x + 8}-92 ${x}-87Q${x - 8}-92 ${x}-102Z`, '#FFB52E'),
];
/**
 * Built from the bottom up. The upper tier ends at y = -38, exactly where the lower one begins,
 * and each icing follows its tier so that its drips hang over the side.
 */
export const cake = () => [
  oval(0, -3, 54, 7, down(...WHITE)),
  box(-42, -38, 84, 34, 8, down('#FFD9B5', '#F2B07C')),
  box(-42, -24, 84, 6, 0, '#FF8A7A'),
  path(
    'M-42-30V-34Q-42-40-34-40H34Q42-40 42-34V-30Q35-20 28-30Q21-20 14-30Q7-20 0-30Q-7-20-14-30Q-21-20-28-30Q-35-20-42-30Z',
    '#FFF6F0',
  ),
  box(-28, -66, 56, 28, 7, down('#FFB3C2', '#F08AA2')),
  path(
    'M-28-56V-61Q-28-68-21-68H21Q28-68 28-61V-56Q21-48 14-56Q7-48 0-56Q-7-48-14-56Q-21-48-28-56Z',
    '#FFF6F0',
  ),
  [-15, 0, 15].map(candle),
];

/**
 * The popcorn comes first, so that the cup hides the lower halves of the pieces and they seem to
 * stick out of it.
 */
export const popcorn = () => {
  // Used as a clip path. The stripes are plain upright boxes, and this outline gives them the
  // slanted sides: the right one spans x = 16 to 26, but the cup is only 23 wide on that side at
  // the bottom and cuts off its corner.
  const cup = 'M-30-58H30L23-2Q0 3-23-2Z';
  return [
    [
      [-22, -62, 11],
      [-6, -70, 13],
      [12, -69, 12],
      [25, -61, 10],
      [2, -60, 12],
    ].map(([x, y, r], index) =>
      circle(x, y, r, ball('#FFFDF0', index % 2 ? '#FFE08A' : '#FFEDB8')),
    ),
    clipped(
      cup,
      box(-30, -60, 60, 64, 0, '#fff'),
      [-24, -4, 16].map((x) => box(x, -60, 10, 64, 0, '#F2603F')),
      box(-30, -60, 60, 8, 0, '#14264A', { opacity: 0.08 }),
    ),
  ];
};

export const apple = (colors = ['#FF8A6E', '#E2452F']) => [
  path(
    'M0-32C12-40 26-32 24-16C23-4 12 2 0-1C-12 2-23-4-24-16C-26-32-12-40 0-32Z',
    ball(...colors),
  ),
  line('M0-32Q1-40 6-44', '#8A5A43', 3.6),
  path('M3-38Q14-50 22-42Q14-34 3-38Z', LEAF),
];
/**
 * The centre is as far above y = 0 as the radius is long, so the fruit touches the ground. The
 * tomato does the same with 17.
 */
export const orange = () => [
  circle(0, -20, 20, ball('#FFC766', '#FF8F1F')),
  oval(2, -38, 6, 3, '#4DB85E'),
];
export const carrot = () => [
  path('M-8-58Q-14-76-4-74Q0-84 4-74Q14-76 8-58Z', LEAF),
  path('M-13-54Q0-62 13-54Q12-20 0 0Q-12-20-13-54Z', across('#FFA24D', '#F0761F')),
  line('M-8-42H0M2-30H8', '#C95A10', 2.6, { opacity: 0.6 }),
];
export const greens = () => [
  [
    [-17, -24, 15],
    [0, -32, 17],
    [17, -24, 15],
  ].map(([x, y, r]) => circle(x, y, r, ball('#A5E27E', '#4DA850'))),
  box(-7, -18, 14, 18, 5, '#C8EDA0'),
];
export const tomato = () => [
  circle(0, -17, 17, ball('#FF8A6E', '#E2452F')),
  line('M-7-32L0-29L7-32M0-29V-36', '#3FA14A', 3.6),
];

/**
 * The lid ends at y = -50, where the rim begins, so the two meet without a gap. Only the body
 * takes `colors`; the rim, lid and handles stay the same.
 */
export const pot = (colors = ['#FF8F73', '#E2553A']) => [
  line('M-40-32H-50M40-32H50', '#253255', 8),
  path('M-40-44H40V-14Q40 0 26 0H-26Q-40 0-40-14Z', down(...colors)),
  box(-44, -50, 88, 9, 4.5, '#FFC9B5'),
  path('M-34-50Q-30-66 0-66Q30-66 34-50Z', down('#F4F9FC', '#B9CAD9')),
  circle(0, -69, 6, '#253255'),
  line('M-30-34V-18', '#fff', 5, { opacity: 0.4 }),
];
