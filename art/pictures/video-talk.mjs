// The pictures of the talks with a filmed character.
import {
  COLORS,
  ball,
  box,
  circle,
  clipped,
  down,
  glow,
  line,
  oval,
  path,
  place,
  svg,
} from '../kit.mjs';
import { words } from '../lettering.mjs';
import { quibo } from '../quibo.mjs';
import { cloud, confetti, rays, sparkle, stars } from '../scenery.mjs';
import { night, screenTop } from '../scenes.mjs';

const { amber, coral, lilac, mint, white, yellow } = COLORS;

/** The planet on which everybody speaks English. */
const planet = [
  circle(0, 0, 62, glow('#B9A6FF80', '#B9A6FF30', '#B9A6FF00')),
  circle(0, 0, 36, ball('#D9CCFF', '#9C86F0', '#6C55C8')),
  oval(-14, -19, 10, 5, white, { opacity: 0.4, transform: 'rotate(-34 -14 -19)' }),
  words('Hello!', -21, 6, 15, white),
  line('M-38 10C-66 26-50 36 0 22C50 8 66-10 40-11', yellow, 5),
];

/**
 * A circle of radius 25 around (0, -12), made of two half arcs, because SVG draws nothing for an
 * arc that ends where it starts. It must match the pane in `rocket`. The amber disc of radius 30
 * leaves a rim of 5, and the clip cuts off Quibo's antennae at the pane's edge.
 */
const WINDOW = 'M-25-12A25 25 0 0 1 25-12A25 25 0 0 1-25-12Z';

/** A rocket that flies upwards, with Quibo at its window. */
const rocket = [
  path('M-17 58C-19 84-8 92 0 112C8 92 19 84 17 58Z', down(yellow, coral)),
  path('M-9 58C-9 74-4 80 0 92C4 80 9 74 9 58Z', '#FFF6C4'),
  path('M-32 14C-56 28-58 48-52 66L-26 52ZM32 14C56 28 58 48 52 66L26 52Z', down(coral, '#D9553C')),
  path(
    'M0-92C34-66 44-26 38 12C35 34 28 50 20 60H-20C-28 50-35 34-38 12C-44-26-34-66 0-92Z',
    down(white, '#D5E9EF'),
  ),
  path('M0-92C15-80 26-66 32-50H-32C-26-66-15-80 0-92Z', down('#FF9C84', coral)),
  box(-22, 52, 44, 11, 5.5, COLORS.navy),
  circle(0, -12, 30, amber),
  clipped(
    WINDOW,
    circle(0, -12, 25, down('#2C4166', '#4E74A0')),
    place(quibo({ pose: 'head', face: 'happy' }), 0, -4, 0.36),
  ),
  line('M-17-24Q-12-31-4-33', white, 3.5, { opacity: 0.7 }),
  box(-14, 30, 28, 6, 3, mint),
];

/**
 * The order sets the depth: the dark cloud is behind the rocket, while the two light ones are
 * drawn after it and cover the end of its flame. The turn of 36 degrees points the nose towards
 * the planet.
 */
const flight = svg(
  240,
  240,
  place(stars(216, 216, 34, 8), 12, 12),
  place(planet, 178, 54, 0.92),
  place(cloud('#4B6290', 0.7), 60, 214, 0.9),
  place(rocket, 92, 146, 0.8, 36),
  place(cloud('#DFF6F4', 0.95), 40, 226, 0.62),
  place(cloud('#DFF6F4', 0.9), 100, 230, 0.42),
  place(sparkle(), 40, 52, 0.9),
  place(sparkle(coral), 214, 164, 0.7),
);

/** The colours of the pennants, from left to right. */
const PENNANTS = [coral, yellow, mint, lilac, white, coral, yellow, mint, lilac];
/**
 * The cord comes first, so that the pennants hang over it. Its curve is the same one that their
 * heights are computed from, so change both together.
 */
const garland = [
  line('M-6 4Q187 40 381 4', '#DFF6F4', 2),
  PENNANTS.map((color, index) => {
    // The middle of the pennant's equal share of the width, from 0 to 1. For index 4 of 9 it is
    // 0.5, which gives x = 187.5 and y = 4 + 72 * 0.25 = 22, the cord's lowest point.
    const part = (index + 0.5) / PENNANTS.length;
    // Roughly follows the cord's slope: about 8.9 degrees for the first pennant, 0 in the middle
    // and -8.9 for the last.
    const turn = (0.5 - part) * 20;
    return place(path('M-13 0H13L0 27Z', color), part * 375, 4 + 72 * part * (1 - part), 1, turn);
  }),
];

/** Two rings of sparks around (0, 0). */
const burst = (inner, outer) =>
  Array.from({ length: 12 }, (_, index) =>
    place(
      index % 2
        ? [line('M0-14V-30', inner, 3.4), circle(0, -37, 2.4, white)]
        : [line('M0-18V-40', outer, 3.4), circle(0, -46, 2.8, yellow)],
      0,
      0,
      1,
      index * 30,
    ),
  );

/** The background at the end of a talk: hills at night. `sky` shines behind them. */
const talkEnd = (sky, ...inFront) =>
  svg(375, 290, screenTop(375, 290, night(375, 290, { horizon: 214, seed: 9, sky }), inFront));

/**
 * The first argument of `talkEnd` is the sky and the rest lies in front of the hills, so the rays
 * shine from behind them and the confetti falls before them. The sparks of `burst` reach 48.8 from
 * its middle and just fit into 100 by 100.
 */
export const folders = {
  'video-talk': {
    img_flight: flight,
    bg_talk_end: talkEnd(),
    bg_talk_won: talkEnd(
      place(rays(250, '#FFE99A', 14, 0.42), 187, 226),
      confetti(375, 150, 15, 31),
    ),
    img_garland: svg(375, 56, garland),
    img_firework: svg(100, 100, place(burst(coral, mint), 50, 50)),
  },
};
