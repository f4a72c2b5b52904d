// The plants of the worlds. All of them stand on (0, 0).
import { across, ball, box, circle, down, line, oval, path, place } from '../kit.mjs';

import { shade } from './ground.mjs';

/**
 * A leaf is a pair of colours: both go into the gradient of the round parts, and `bush` also fills
 * its base with the second one.
 */
const LEAF = ['#86E0A6', '#2FAE8C'];
export const LIGHT_LEAF = ['#A4ECB0', '#4CC497'];

/**
 * (0, 0) is the middle of the blossom. The petals' centres are about 2.6 apart and their radius is
 * 1.75, so neighbours overlap. The heart comes last, to fill the small gap that they leave in the
 * middle.
 */
export const flower = (petals, heart = '#FFC93C') => [
  oval(0.6, 1.6, 4, 2.6, '#2F8F5B', { opacity: 0.22 }),
  [0, 72, 144, 216, 288].map((turn) => place(circle(0, -2.2, 1.75, petals), 0, 0, 1, turn)),
  circle(0, 0, 1.4, heart),
];

export const tuft = (color) => line('M-3.4-3.4Q-2.6-1-1.6 0M0-5V0M3.4-3.4Q2.6-1 1.6 0', color, 1.5);

/**
 * All sizes but the shadow's height and offset grow with `width`. For 40, the middle circle has
 * its centre at y = -15.4 and a radius of 12.4, so the bush is about 28 high. The circles end just
 * above the ground, and the rounded box, from y = -8.8 to 0, gives them a flat base. The outer
 * circles reach slightly beyond `width`, from x = -21.6 to 21.2.
 */
export const bush = (width, leaf = LEAF) => [
  shade(0.3, oval(3, -2, width * 0.52, 5, '#1C5B50')),
  [
    [-0.3, 0.26, 0.24],
    [0.28, 0.285, 0.25],
    [0, 0.385, 0.31],
  ].map(([x, y, r]) => circle(x * width, -y * width, r * width, ball(...leaf))),
  box(-width * 0.46, -width * 0.22, width * 0.92, width * 0.22, width * 0.11, leaf[1]),
];

/** An apple tree, 72 wide and 104 high. */
export const tree = (leaf = LEAF) => [
  path('M-5-40L-8-2Q0 2 8-2L5-40Z', across('#C98D5C', '#96603C')),
  [
    [-17, -46, 19],
    [17, -48, 19],
    [-12, -70, 21],
    [14, -72, 20],
    [0, -84, 19],
    [0, -56, 22],
  ].map(([x, y, r]) => circle(x, y, r, ball(...leaf))),
  oval(-14, -84, 8, 5, '#fff', { opacity: 0.28 }),
  [
    [-18, -52],
    [4, -66],
    [19, -46],
    [-6, -40],
    [16, -80],
  ].map(([x, y]) => [
    circle(x, y, 3.6, ball('#FF9C86', '#E2452F')),
    circle(x - 1, y - 1.2, 0.9, '#fff'),
  ]),
];

/** A palm, 80 wide and 118 high. */
export const palm = () => [
  path('M-6 0C0-26 0-52-5-82L4-84C10-52 9-26 6 0Q0 3-6 0Z', across('#DDA673', '#A66E42')),
  [-14, -28, -42, -56, -70].map((y) =>
    line(`M${-3 - y / 70} ${y}q4 3 8-1`, '#8F5B34', 1.5, { opacity: 0.45 }),
  ),
  [-118, 118, -82, 82, -44, 44, 0].map((turn, index) =>
    place(
      [
        path(
          'M0 3C-11-8-10-30 0-42C10-30 11-8 0 3Z',
          down(...(index % 2 ? LIGHT_LEAF : ['#6FD79A', '#2FAE8C'])),
        ),
        line('M0 0V-34', '#1F8F76', 1.2, { opacity: 0.35 }),
      ],
      0,
      -84,
      turn ? 0.95 : 0.8,
      turn,
    ),
  ),
  [-5, 5, 0].map((x, index) =>
    circle(x, -79 + (index % 2) * 2 + (x ? 0 : 4), 4.4, ball('#C98D5C', '#7B4C2B')),
  ),
];
