// The league's podium: three steps side by side.
import { box, circle, down, path } from './kit.mjs';
import { words } from './lettering.mjs';

/** The height of a step's top surface in the picture. */
const DEPTH = 13;

/**
 * Draws a step, whose upper left corner is at (0, 0). `left` and `right` are how far its rear corners are
 * moved inwards, because the outer steps are turned towards the middle.
 */
const step = (place, width, height, { left, right }, { top, front, dark }) => [
  path(
    `M0 ${DEPTH}L${left * 0.6} ${DEPTH * 0.4}Q${left} 0 ${left * 1.6} 0` +
      `H${width - right * 1.6}Q${width - right} 0 ${width - right * 0.6} ${DEPTH * 0.4}L${width} ${DEPTH}Z`,
    down(...top),
  ),
  box(0, DEPTH, width, height - DEPTH, 0, down(...front)),
  box(0, DEPTH, width, 5, 0, '#fff', { opacity: 0.45 }),
  circle(width / 2, DEPTH + 33, 20, dark, { opacity: 0.28 }),
  words(String(place), width / 2, DEPTH + 45, 32, dark, { centred: true }),
  words(String(place), width / 2, DEPTH + 43, 32, '#fff', { centred: true }),
];

export const STEPS = {
  first: step(
    1,
    112,
    120,
    { left: 9, right: 9 },
    {
      top: ['#FFF6BF', '#FFE98A'],
      front: ['#FFD23E', '#F79A1E'],
      dark: '#B9650F',
    },
  ),
  second: step(
    2,
    92,
    96,
    { left: 14, right: 0 },
    {
      top: ['#F2F7FD', '#DCE7F5'],
      front: ['#B9CBE6', '#7F97C2'],
      dark: '#4A5F8A',
    },
  ),
  third: step(
    3,
    93,
    76,
    { left: 0, right: 14 },
    {
      top: ['#FFE6D8', '#FFCDB3'],
      front: ['#FF9F76', '#DB5F38'],
      dark: '#8A2E16',
    },
  ),
};
