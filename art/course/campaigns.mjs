// The banners of the campaigns. The learner presses a banner to open what the campaign offers.
import { box, circle, clipped, down, line, place, svg } from '../kit.mjs';
import { words } from '../lettering.mjs';
import { quibo } from '../quibo.mjs';
import { cloud, hills, sun, tree } from '../scenery.mjs';
import { bell, bubble, headphones, padlock, voice } from '../things.mjs';

const WIDTH = 300;
const HEIGHT = 400;

const stop = (x, y, fill, inside) => [
  circle(x, y + 3, 27, '#1B4F57', { opacity: 0.18 }),
  circle(x, y, 27, '#fff'),
  circle(x, y, 22, fill),
  place(inside, x, y),
];

const level = (name, x, y, colors) =>
  place(stop(0, 0, down(...colors), words(name, 0, 7, 19, '#fff', { centred: true })), x, y, 1.15);

/** A banner: hills in the morning, with a button at the bottom. */
const banner = (...drawing) =>
  svg(
    WIDTH,
    HEIGHT,
    clipped(
      'M24 0H276Q300 0 300 24V376Q300 400 276 400H24Q0 400 0 376V24Q0 0 24 0Z',
      box(0, 0, WIDTH, HEIGHT, 0, down('#BFE9FA', '#E9FAF4')),
      hills(WIDTH, 150, HEIGHT, '#A9E6DA', { seed: 5, swell: 16 }),
    ),
    sun(246, 52, 20),
    place(cloud('#fff', 0.9), 60, 54, 0.7),
    place(tree(), 34, 196, 1.3),
    place(tree('#52CFBB'), 268, 226, 1.2),
    drawing,
    box(60, 340, 180, 44, 22, down('#2CC7B6', '#12928F')),
    words('Xem ngay', 150, 369, 20, '#fff', { centred: true }),
  );

/** A battery with `bars` of its three bars filled. */
const battery = (bars, colors) => [
  box(-12, -52, 24, 12, 5, '#fff'),
  box(-30, -44, 60, 92, 14, '#fff'),
  ...Array.from({ length: bars }, (_, bar) => box(-22, 18 - bar * 27, 44, 22, 6, down(...colors))),
];

const DOTS = { 'stroke-dasharray': '2 20' };

export const campaigns = {
  listening: banner(
    line('M70 300Q60 230 150 224T226 130', '#fff', 12, DOTS),
    stop(70, 300, down('#34D1BF', '#12928F'), line('M-9 0L-3 7L10-7', '#fff', 5)),
    stop(
      150,
      224,
      down('#FFA27C', '#F26F4C'),
      place(headphones('#fff', ['#fff', '#FFE3D6']), 0, 0, 0.3),
    ),
    stop(226, 130, '#B9C8DE', place(padlock(), 0, 0, 0.28)),
    place(quibo({ face: 'cheering', pose: 'cheering' }), 212, 278, 0.62),
  ),
  // The road forks: one way leads to words, the other to talks.
  roads: banner(
    line('M128 240Q124 204 100 176', '#fff', 12, DOTS),
    line('M172 240Q176 204 200 176', '#fff', 12, DOTS),
    place(
      stop(0, 0, down('#34D1BF', '#12928F'), words('Abc', 0, 6, 17, '#fff', { centred: true })),
      94,
      146,
      1.3,
    ),
    place(
      stop(0, 0, down('#FFA27C', '#F26F4C'), place(bubble('#fff', voice('#F26F4C')), 0, 1, 0.4)),
      206,
      146,
      1.3,
    ),
    place(quibo({ face: 'cheering', pose: 'cheering' }), 150, 278, 0.66),
  ),
  // The levels that the placement test can find for a learner.
  levels: banner(
    line('M62 262Q70 190 150 184T238 112', '#fff', 12, DOTS),
    level('A1', 62, 262, ['#3BDDB2', '#12928F']),
    level('A2', 150, 184, ['#6FB8F2', '#3F78C4']),
    level('B1', 238, 112, ['#A792F2', '#6A54C9']),
    place(quibo({ face: 'thinking', pose: 'chin' }), 196, 280, 0.62),
  ),
  // Learners choose today's plan by their energy. The fuller the battery, the more there is to learn.
  energy: banner(
    place(battery(1, ['#3BDDB2', '#12928F']), 82, 160, 0.9),
    place(battery(2, ['#FFC531', '#FB8901']), 150, 160, 0.9),
    place(battery(3, ['#B58CF5', '#8746EB']), 218, 160, 0.9),
    place(quibo({ face: 'cheering', pose: 'cheering' }), 150, 278, 0.66),
  ),
  notices: banner(
    place(stop(0, 0, down('#FFA27C', '#F26F4C'), place(bell(), 0, 0, 0.34)), 150, 132, 2),
    place(quibo({ face: 'cheering', pose: 'cheering' }), 150, 278, 0.66),
  ),
};
