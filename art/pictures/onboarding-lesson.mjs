// The pictures for the steps of the first lessons.
import { CAST } from '../course/cast.mjs';
import { popcorn } from '../course/food.mjs';
import { books, deskLamp, sofa } from '../course/indoors.mjs';
import { figure } from '../course/people.mjs';
import {
  ball,
  box,
  circle,
  clipped,
  down,
  faded,
  glow,
  line,
  oval,
  path,
  place,
  svg,
} from '../kit.mjs';
import { light, sparkle } from '../scenery.mjs';
import { book } from '../things.mjs';

const WIDTH = 168;
const HEIGHT = 112;
/**
 * The outline that `room` clips to. Its numbers are written out for 168 x 112 with corners of 16,
 * so they don't follow `WIDTH` and `HEIGHT`.
 */
const CARD =
  'M16 0H152A16 16 0 0 1 168 16V96A16 16 0 0 1 152 112H16A16 16 0 0 1 0 96V16A16 16 0 0 1 16 0Z';

/** A corner of a flat, on a card with round corners. */
const room = (wall, floor, ...parts) =>
  svg(
    WIDTH,
    HEIGHT,
    clipped(CARD, box(0, 0, WIDTH, HEIGHT, 0, wall), box(0, 88, WIDTH, 24, 0, floor), parts),
  );

/**
 * A television that stands on y -1, so it is placed by its foot. The glow comes first to lie
 * behind the set.
 */
const television = [
  circle(0, -30, 52, glow('#FFE99A90', '#FFDD7A30', '#FFDD7A00')),
  box(-32, -10, 64, 9, 4, '#20253F'),
  box(-33, -54, 66, 46, 6, '#20253F'),
  box(-29, -50, 58, 38, 3, down('#7CE3F2', '#2CC7B6')),
  path('M-7-41L10-31L-7-21Z', '#fff', {
    'stroke-linejoin': 'round',
    stroke: '#fff',
    'stroke-width': 3,
  }),
];

/**
 * The girl is drawn after the sofa, at the same x and 2 lower, so she sits in front of its back.
 * The popcorn's place is relative to her, and it shrinks with her to 0.8.
 */
const watching = room(
  down('#5B4C9E', '#3B3676'),
  '#2E2A5C',
  place(television, 40, 92),
  place(sofa(['#FF9C78', '#E2553A'], 92), 118, 100, 0.92),
  place(
    figure(CAST.girl, {
      legs: 'sitting',
      arms: 'holding',
      holding: place(popcorn(), 0, -30, 0.32),
    }),
    118,
    102,
    0.8,
  ),
);

/**
 * The lamp has the same x as the books and stands 23 higher, which puts it on top of the pile. The
 * light is drawn before both, so it shines from behind.
 */
const reading = room(
  down('#FFF4DC', '#FFE3B8'),
  '#E9B880',
  light(54, 40, 40, '#FFE08A', 0.6),
  place(books(), 36, 92, 0.6),
  place(deskLamp(), 36, 69, 0.6),
  place(sofa(['#B7A6F5', '#7C63E6'], 92), 112, 100, 0.92),
  place(
    figure(CAST.boy, {
      legs: 'sitting',
      arms: 'holding',
      holding: place(book(['#FFA27C', '#F26F4C']), 0, -42, 0.34),
    }),
    112,
    102,
    0.8,
  ),
);

/** A light bulb, the symbol of an idea. */
const bulb = [
  circle(0, -8, 40, glow('#FFE99Ae0', '#FFDD7A50', '#FFDD7A00')),
  path(
    'M0-34C17-34 27-22 27-8C27 4 19 9 15 17H-15C-19 9-27 4-27-8C-27-22-17-34 0-34Z',
    ball('#FFFBE0', '#FFDE4A', '#FFB52E'),
  ),
  line('M-8 15V0L0 6L8 0V15', '#F58F2C', 3),
  box(-13, 18, 26, 6, 3, '#8FA0BE'),
  box(-11, 25, 22, 6, 3, '#6F80A2'),
  oval(0, 33, 6, 3, '#566587'),
  faded(0.7, line('M-17-14Q-14-23-6-26', '#fff', 4)),
];

/**
 * At (44, 46) the bulb's glow has its middle at (44, 38), which leaves 4 free on both sides.
 */
export const folders = {
  'onboarding-lesson': {
    img_watching: watching,
    img_reading: reading,
    img_tip: svg(88, 88, place(bulb, 44, 46), place(sparkle(), 14, 22, 0.6)),
  },
};
