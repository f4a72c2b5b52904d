// The placeholders for people, things and quests whose own pictures can't be shown, in the worlds that
// learners walk through.
import { box, circle, faded, line, oval, path, svg } from '../kit.mjs';

const DARK = '#5F8088';
const BODY = '#98B5BB';
const LIGHT = '#C3D7DA';

/**
 * A flat shadow with a fifth of its width as height, so 22 gives 4.4. It comes first in a picture
 * to lie under the rest.
 */
const shadow = (x, y, width) => faded(0.18, oval(x, y, width, width / 5, '#14264A'));

/**
 * Legs, eyes and mouth are even around x 36. The body is drawn over the tops of the legs, so no
 * gap shows.
 */
const person = svg(
  72,
  124,
  shadow(36, 117, 22),
  box(24, 84, 10.5, 33, 5, DARK),
  box(37.5, 84, 10.5, 33, 5, DARK),
  path('M36 52C53 52 57 66 57 82Q57 95 46 95H26Q15 95 15 82C15 66 19 52 36 52Z', BODY),
  circle(36, 31, 25, LIGHT),
  circle(27, 31, 2.6, DARK),
  circle(45, 31, 2.6, DARK),
  line('M30 39.5Q36 44.5 42 39.5', DARK, 2.4),
);

/**
 * The lid is wider than the box and overlaps it. The ribbon follows both, so it crosses them.
 */
const thing = svg(
  80,
  80,
  shadow(40, 73, 34),
  box(10, 28, 60, 45, 7, BODY),
  box(6, 19, 68, 17, 6, LIGHT),
  path('M34 19H46V73H34Z', DARK, { opacity: 0.45 }),
  line('M40 19C28 2 16 12 40 19C64 12 52 2 40 19Z', DARK, 4),
);

const quest = svg(
  60,
  60,
  path('M18 6H42Q54 6 54 18V30Q54 42 42 42H37L30 53L23 42H18Q6 42 6 30V18Q6 6 18 6Z', DARK),
  box(27, 12, 6, 15, 3, '#fff'),
  circle(30, 34, 3.4, '#fff'),
);

export const folders = {
  'role-play-world': { img_person: person, img_thing: thing, img_quest: quest },
};
