// The pictures of the look back at the learner's year, in the style of the Vietnamese new year.
import { dragon } from '../dragon.mjs';
import { box, circle, clipped, down, glow, line, mirror, oval, place, svg } from '../kit.mjs';
import {
  NEW_YEAR,
  apricot,
  clouds,
  envelope,
  fireworks,
  lantern,
  peach,
  roof,
  turban,
  twig,
} from '../new-year.mjs';
import { quibo } from '../quibo.mjs';
import { beams, sparkle } from '../scenery.mjs';

/**
 * `sun_rays` appends two hexadecimal digits of opacity to `gold`, so it must stay a colour of six
 * digits.
 */
const { red, orange, gold } = NEW_YEAR;
const WINE = '#6B0C20';
const CRIMSON = '#97142A';

/** The colours of the clouds, for different places in the pictures. */
const GOLDEN = { rim: '#FFF0C9', fill: '#FFD27A', curl: '#F7AC48' };
/**
 * The `fill` is also the colour of the box in `shadow`, so that the clouds there merge into one
 * area.
 */
const SHADED = { rim: '#F0793A', fill: '#D94A2B', curl: '#B93526' };
const DIM = { rim: '#C9453A', fill: '#7A0F24', curl: '#A5212F' };
/**
 * On the card, the `fill` is almost the colour of the paper, so mainly the rims and curls stand
 * out.
 */
const PALE = { rim: '#FFEED3', fill: '#FFFAF1', curl: '#FFF1DC' };

/**
 * Completes a symmetrical drawing. `half` is drawn from the left edge, and `width` must be that of
 * the whole picture, because a point at x gets its twin at `width - x`: 74 becomes 301 in a width
 * of 375.
 */
const both = (width, half) => [half, place(mirror(half), width, 0)];
/**
 * The turban comes second, to lie over the head. Both are drawn around the same origin, so one
 * `place` moves and scales them together.
 */
const festiveQuibo = [quibo({ face: 'cheering', pose: 'cheering' }), turban];

/**
 * The roof is drawn after the lanterns and covers whatever of them lies behind it; the twig comes
 * last and starts outside the left edge.
 */
const headerHalf = [
  place(lantern(16), 74, 70, 1.02),
  place(lantern(8), 120, 46, 0.68),
  roof,
  place(twig(peach, '#F0627A'), -14, 82, 0.66, 16),
];

/**
 * The upper left corner of the frame. The arc bends inwards around (18, 18), and its line stops at
 * 148, about half of the card's 297, where the mirrored one meets it. `card` adds a copy turned by
 * 180 degrees for the lower corners. The upright lines from 36 to 259 join the arcs, as 295 - 36 =
 * 259.
 */
const cardCorner = [
  line('M18 36A18 18 0 0 0 36 18H148', gold, 2),
  circle(22, 22, 4, red),
  circle(22, 22, 1.6, gold),
];
/** A card made of paper, in a frame with cut-out corners. */
const card = [
  box(0, 0, 297, 295, 28, red),
  box(5, 5, 287, 285, 23, gold),
  clipped(
    'M8 31A23 23 0 0 1 31 8H266A23 23 0 0 1 289 31V264A23 23 0 0 1 266 287H31A23 23 0 0 1 8 264Z',
    box(0, 0, 297, 295, 0, '#FFFAEE'),
    clouds(PALE, [
      [60, 276, 44],
      [238, 274, 46],
      [148, 296, 54],
      [4, 296, 44],
      [294, 296, 44],
    ]),
  ),
  line('M18 36V259M279 36V259', gold, 2),
  both(297, cardCorner),
  place(both(297, cardCorner), 297, 295, 1, 180),
];

/**
 * Within a picture, later shapes cover earlier ones. In `bg_summary`, the three translucent discs
 * add up: the outer ring has an opacity of 0.3, the next 0.51 and the middle about 0.66. In `sky`,
 * the second oval has the size of the first but is 4 lower, which leaves a thin rim above it.
 * `bg_intro` has no ground of its own, so it stays transparent between its clouds. The middle of
 * `sun_rays` must stay at (264, 264), the middle of its square, or the rays would wobble as they
 * turn.
 */
export const folders = {
  'year-review': {
    bg_review: svg(
      375,
      812,
      box(0, 0, 375, 812, 0, down(WINE, CRIMSON, '#B41D30', red, '#E2482D', gold)),
      fireworks([66, 184, 0.9], [318, 176, 0.8], [46, 552, 0.9], [330, 574, 1.1]),
    ),
    // The rays of the sun turn behind `header`. Only their lower half is visible, because their middle is on
    // the upper edge of the screen.
    sun_rays: svg(
      528,
      528,
      place(
        [
          beams(210, glow(`${gold}ff`, `${gold}66`, `${gold}00`), 16, 0.8),
          circle(0, 0, 78, gold),
          circle(0, 0, 68, '#FFDD83'),
        ],
        264,
        264,
      ),
    ),
    header: svg(375, 190, both(375, headerHalf)),
    sky: svg(
      375,
      200,
      clouds(GOLDEN, [
        [46, 66, 50],
        [334, 56, 54],
        [196, 102, 58],
        [112, 128, 56],
        [284, 126, 56],
        [4, 142, 62],
        [376, 146, 64],
        [198, 194, 74],
        [72, 210, 70],
        [318, 212, 74],
      ]),
      // A wide, plain cloud along the lower edge.
      oval(187, 216, 262, 44, GOLDEN.rim),
      oval(187, 220, 262, 44, GOLDEN.fill),
    ),
    shadow: svg(
      375,
      230,
      box(0, 110, 375, 120, 0, SHADED.fill),
      clouds(SHADED, [
        [112, 54, 50],
        [262, 46, 44],
        [8, 72, 52],
        [372, 60, 48],
        [186, 96, 60],
        [60, 130, 70],
        [320, 130, 74],
      ]),
    ),
    card: svg(297, 295, card),
    bg_summary: svg(
      375,
      812,
      box(0, 0, 375, 812, 0, down(WINE, CRIMSON, '#A5182D', CRIMSON, WINE)),
      [170, 136, 102].map((r) => circle(187, 170, r, red, { opacity: 0.3 })),
      fireworks([44, 236, 0.9], [338, 252, 0.8], [60, 96, 0.6], [318, 104, 0.6]),
      both(375, place(twig(apricot, '#FFD53F'), -14, 600, 0.76, -22)),
      clouds(DIM, [
        [60, 746, 48],
        [322, 742, 50],
        [188, 772, 56],
        [4, 786, 56],
        [374, 790, 58],
        [100, 812, 54],
        [278, 814, 56],
      ]),
    ),
    dragon: svg(320, 220, dragon(place(festiveQuibo, 212, 68, 0.58))),
    ornament: svg(
      32,
      56,
      line('M28 3Q2 20 6 53', '#E9A13B', 2.2),
      place(apricot, 12, 26, 0.62),
      place(apricot, 23, 9, 0.36, 20),
      place(apricot, 8, 46, 0.4, -14),
    ),
    bg_banner: svg(
      375,
      140,
      box(0, 0, 375, 140, 0, red),
      [110, 84, 58].map((r) => circle(300, 66, r, orange, { opacity: 0.35 })),
      fireworks([346, 34, 0.6]),
      clouds(SHADED, [
        [352, 122, 40],
        [226, 140, 30],
        [288, 142, 42],
      ]),
    ),
    banner: svg(
      150,
      165,
      line('M37 104L42 22Q40 8 24 12', '#A85A34', 4.5),
      place(lantern(6), 23, 13, 0.82),
      place(festiveQuibo, 86, 118, 0.66),
    ),
    bg_intro: svg(
      343,
      394,
      clipped(
        'M0 24A24 24 0 0 1 24 0H319A24 24 0 0 1 343 24V370A24 24 0 0 1 319 394H24A24 24 0 0 1 0 370Z',
        clouds(PALE, [
          [50, 350, 44],
          [300, 344, 46],
          [120, 384, 50],
          [230, 382, 52],
          [0, 392, 44],
          [343, 394, 46],
        ]),
      ),
    ),
    intro: svg(
      240,
      200,
      circle(120, 100, 96, '#FFE2B0'),
      circle(120, 100, 84, red),
      fireworks([84, 56, 0.6], [170, 66, 0.5]),
      place(lantern(6), 34, 8, 0.8),
      place(lantern(6), 206, 8, 0.8),
      place(festiveQuibo, 120, 124, 0.86),
      place(envelope, 42, 152, 0.9, -12),
      place(envelope, 200, 154, 0.9, 12),
      place(sparkle(), 20, 108, 0.8),
      place(sparkle(orange), 224, 112, 0.7),
    ),
  },
};
