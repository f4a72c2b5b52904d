// Hair and hats around a head of 52 x 60 units whose middle is (0, 0). A style can have one part behind the
// head and one in front of it.
import { circle, down, line, oval, path } from '../kit.mjs';

/**
 * Falls to both sides from a parting at (2, -31) and leaves the forehead open. Shared by `long`
 * and `bun`, so a change affects both.
 */
const CURTAINS = 'M2-31C-4-19-18-15-26-1C-31-24-17-37 1-37C18-37 31-24 26-1C21-14 9-19 2-31Z';
const FRINGE =
  'M-26 2C-32-24-18-37 0-37C18-37 32-24 26 2C24-5 23-10 20-14Q10-9 0-10Q-12-9-20-14C-23-10-24-5-26 2Z';
/**
 * Shared by `short` and `ponytail`.
 */
const SWEPT =
  'M-26-1C-32-22-20-38-2-38C20-40 32-24 26-1C24-8 23-13 19-17C6-13-8-15-14-21C-19-17-24-9-26-1Z';

/**
 * One circle for each [x, y, radius]. They have to overlap to look like one mass of hair.
 */
const curls = (points, color) => points.map(([x, y, r]) => circle(x, y, r, color));

/**
 * Each style takes a fill and returns only the parts it has. `hair` below adds the missing ones,
 * so a new style may leave out `back` or `hidesEars`. The keys are the style names that the people
 * in cast.mjs use.
 */
const STYLES = {
  short: (color) => ({ front: path(SWEPT, color) }),
  spiky: (color) => ({
    front: path(
      'M-26 0C-31-16-27-28-19-31L-17-39L-7-35L0-43L7-35L18-38L18-30C28-27 31-16 26 0C24-8 22-12 19-15L10-18L3-14L-6-18L-13-13L-19-15C-22-12-24-8-26 0Z',
      color,
    ),
  }),
  // `hidesEars` matters only for a head that looks to the side: `face` then leaves out the near
  // ear.
  mop: (color) => ({
    hidesEars: true,
    back: path(
      'M0-38C21-38 32-24 32-4C32 8 29 17 22 19H-22C-29 17-32 8-32-4C-32-24-21-38 0-38Z',
      color,
    ),
    front: [
      path(
        'M-29 4C-33-25-18-39 2-39C22-39 33-25 29 4C26 6 23 3 21-12Q12-6 3-11Q-8-4-19-13C-22 3-26 7-29 4Z',
        color,
      ),
      path('M-4-36Q-2-46 10-46Q5-42 8-36Z', color),
    ],
  }),
  bob: (color) => ({
    hidesEars: true,
    back: path(
      'M0-37C22-37 33-22 33 2C33 16 32 24 27 28Q22 31 18 26H-18Q-22 31-27 28C-32 24-33 16-33 2C-33-22-22-37 0-37Z',
      color,
    ),
    front: path(FRINGE, color),
  }),
  // The back reaches to about y = 60, far below the chin at 29.5. That is why head.mjs hands it
  // out through `backHair` and not as part of `face`: it has to be drawn before the shoulders.
  long: (color) => ({
    hidesEars: true,
    back: path(
      'M0-38C22-38 32-24 32 0C32 22 40 34 38 54Q30 62 18 58H-18Q-30 62-38 54C-40 34-32 22-32 0C-32-24-22-38 0-38Z',
      color,
    ),
    front: path(CURTAINS, color),
  }),
  // The knot spans y = -53 to -27. The hair that follows covers its lower part, so it seems to sit
  // behind the crown.
  bun: (color) => ({
    back: [circle(0, -40, 13, color), path('M-28 6C-33-24-18-37 0-37C18-37 33-24 28 6Z', color)],
    front: path(CURTAINS, color),
  }),
  ponytail: (color) => ({
    back: [
      path('M18-30C40-38 50-16 42 4C39 16 44 22 48 26C34 30 25 20 26 6C27-8 26-14 16-20Z', color),
      path('M-27 2C-33-24-18-37 0-37C18-37 33-24 27 2Z', color),
    ],
    front: path(SWEPT, color),
  }),
  // The large circles frame the head and the small ones form the fringe. The lowest fringe circles
  // end at y = -8, above the eyes, which begin at about -5.
  curly: (color) => ({
    hidesEars: true,
    back: curls(
      [
        [-24, -20, 15],
        [-8, -32, 15],
        [10, -32, 15],
        [25, -19, 15],
        [-31, -2, 13],
        [32, -1, 13],
        [-31, 15, 12],
        [31, 16, 12],
      ],
      color,
    ),
    front: curls(
      [
        [-20, -17, 9],
        [-8, -23, 10],
        [6, -24, 10],
        [19, -18, 9],
      ],
      color,
    ),
  }),
  // Three separate pieces, one at each temple and one on top, with nothing behind the head.
  thin: (color) => ({
    front: [
      path('M-26 6C-33-6-31-20-22-26C-20-18-23-8-26 6Z', color),
      path('M26 6C33-6 31-20 22-26C20-18 23-8 26 6Z', color),
      path('M-22-24C-14-38 14-38 22-24C12-31-10-32-22-24Z', color),
    ],
  }),
};

/**
 * The hair behind the head and in front of it, and whether it covers the ear of a head seen from the side.
 */
export const hair = (style, color) => {
  // The defaults let callers put every part into a drawing without a check: `short` gives an empty
  // `back` and false for `hidesEars`. An unknown style name has no function to call and throws a
  // TypeError.
  const { back = '', front = '', hidesEars = false } = STYLES[style](color);
  return { back, front, hidesEars };
};

/**
 * `face` draws the hat after the front hair, so each hat must cover the hair where it sits. Every
 * function is called with a pair of colours, which `headset` ignores. People without `hatColors`
 * get the default pair from `face`.
 */
export const HATS = {
  cap: (colors) => [
    path('M-29-12C-31-34-16-43 0-43C16-43 31-34 29-12Q0-20-29-12Z', down(...colors)),
    path('M-27-14Q0-25 27-14Q26-3 16-6Q0-10-16-6Q-26-3-27-14Z', '#253255'),
    circle(0, -27, 5.5, '#FFE36B'),
  ],
  // The brim comes last and hides the lower edge of the crown and of the band.
  sunHat: (colors) => [
    path('M-20-17C-22-38-12-46 0-46C12-46 22-38 20-17Z', down(...colors)),
    path('M-20-25Q0-19 20-25L20.5-16Q0-10-20.5-16Z', '#F26F4C'),
    path('M-46-8C-40-20-16-22 0-22C16-22 40-20 46-8C30-15-30-15-46-8Z', down(...colors)),
  ],
  // The band is an arc of radius 29, so it ends at x = -29 and 29, where the ear pads lie over the
  // ears at -26 and 26.
  headset: () => [
    line('M-29 0V-6A29 29 0 0 1 29-6V0', '#253255', 5),
    oval(-29, 3, 6, 10, '#3B5287'),
    oval(29, 3, 6, 10, '#3B5287'),
    line('M-29 12Q-26 24-12 24', '#253255', 3),
    circle(-11, 24, 3.6, '#FF8A5B'),
  ],
  crewHat: (colors) => [
    path('M-20-27L-17-40Q0-46 17-40L20-27Q0-33-20-27Z', down(...colors)),
    line('M-19-28Q0-34 19-28', '#FFE36B', 3),
  ],
  toque: (colors) => [
    path('M-21-22C-44-26-38-54-17-50C-12-63 12-63 17-50C38-54 44-26 21-22Z', down(...colors)),
    path('M-23-14L-22-30Q0-24 22-30L23-14Q0-23-23-14Z', '#fff'),
    line('M-23-14Q0-23 23-14M-10-33L-12-42M10-33L12-42', '#B9CAD6', 2.2),
  ],
  bucketHat: (colors) => [
    path('M-23-16L-19-38Q-17-44-8-44H8Q17-44 19-38L23-16Z', down(...colors)),
    path('M-23-22Q0-15 23-22L36-7Q0-20-36-7Z', colors[1]),
    line('M-23-21Q0-14 23-21', '#fff', 2.6, { opacity: 0.7 }),
  ],
};
