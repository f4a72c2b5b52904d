// Clothes for the upper body, down to y = 96. They belong below a head of 52 x 60 units around (0, 0).
import { box, circle, down, line, path } from '../kit.mjs';

/**
 * The closed outline of the shoulders and chest. The neck opening runs between (-17, 42) and (17,
 * 42) and dips to y = 46 in the middle. Shirt fronts and lapels below start at the same two
 * points, so a change here must be repeated there.
 */
const CHEST = 'M-50 96V76C-50 56-38 47-17 42Q0 50 17 42C38 47 50 56 50 76V96Z';
/**
 * Starts with the same neck curve as CHEST, so that the patch meets the neck edge without a gap.
 */
const NECKLINE = 'M-17 42Q0 50 17 42L0 64Z';

const chest = (colors) => path(CHEST, down(...colors));
const collar = [
  path('M-16 39L-19 50L-5 59L0 48Z', '#fff'),
  path('M16 39L19 50L5 59L0 48Z', '#fff'),
];
/**
 * Lies over the fabric and the shirt front. A colour with eight digits is translucent: the 40 at
 * the end of the suit's colour is 64 of 255, about 25%, so the fabric shows through as a darker
 * shade.
 */
const lapels = (color) => [
  path('M-17 42L0 96H-14L-30 62L-22 58L-27 47Z', color),
  path('M17 42L0 96H14L30 62L22 58L27 47Z', color),
];

/** Each function takes the two colours of the fabric, and the colour of what goes with it, such as a tie. */
export const CLOTHES = {
  shirt: (colors) => [chest(colors), collar, line('M0 56V96', '#14264A', 2, { opacity: 0.18 })],
  sweater: (colors) => [chest(colors), line('M-17 43Q0 54 17 43', '#fff', 4, { opacity: 0.7 })],
  // The straps end at y = 66, under the bib that starts at 64, so the bib has to come after them.
  apron: (colors, bib) => [
    chest(colors),
    collar,
    line('M-22 45L-20 66M22 45L20 66', bib, 5),
    box(-26, 64, 52, 40, 7, bib),
    box(-9, 76, 18, 4, 2, '#fff', { opacity: 0.6 }),
  ],
  suit: (colors, tie) => [
    chest(colors),
    path('M-17 42Q0 50 17 42L0 96Z', '#fff'),
    path('M-5 52H5L3 59L6 80L0 88L-6 80L-3 59Z', tie),
    lapels('#14264A40'),
  ],
  blazer: (colors, blouse) => [
    chest(colors),
    path('M-17 42Q0 50 17 42L0 96Z', blouse),
    lapels('#14264A30'),
  ],
  coat: (colors, blouse) => [
    chest(colors),
    path('M-17 42Q0 50 17 42L0 90Z', blouse),
    lapels('#B9D6DE'),
    line('M-24 46V62A13 13 0 0 0 2 66', '#3B5287', 3.6),
    circle(2, 68, 5, '#FFB52E'),
  ],
  scarf: (colors, cloth) => [
    chest(colors),
    path(NECKLINE, '#fff'),
    path('M-19 38Q0 52 19 38L21 47Q0 60-21 47Z', cloth),
    path('M3 50L20 72L8 76L0 54Z', cloth),
  ],
  badge: (colors) => [
    chest(colors),
    collar,
    line('M-14 48L-2 74L14 48', '#F26F4C', 3),
    box(-11, 73, 20, 22, 4, '#fff'),
    circle(-1, 80, 4, '#FFB08A'),
    line('M-6 89H4', '#B9DDE0', 2.6),
  ],
  // Here the roles are swapped: the shirt colour fills the whole chest, and the fabric's two
  // colours go to the panel on top.
  vest: (colors, shirt) => [
    path(CHEST, shirt),
    path('M-32 48L0 78L32 48L36 96H-36Z', down(...colors)),
    collar,
  ],
};
