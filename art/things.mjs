// Things that appear in many pictures. Most are about 100 units large, and all are drawn around (0, 0).
import {
  COLORS,
  across,
  ball,
  box,
  circle,
  down,
  glow,
  line,
  mirror,
  oval,
  path,
  place,
  slant,
} from './kit.mjs';
import { plumpStar } from './stages.mjs';

/**
 * These two colours feed `goldDown`, the one fill that the chest's bands and the cup's foot share,
 * so a change here recolours both.
 */
const GOLD = ['#FFE36B', '#FFB52E'];
const goldDown = down(...GOLD);

/**
 * `size` multiplies a star 22 units wide, so the coin's 2.3 gives about 51 units, which fits its
 * inner disc of 78. `turn` is in degrees.
 */
export const star = (size = 1, turn = 0, fill = down('#FFE97A', '#FFB92E')) =>
  place(plumpStar(fill), 0, 0, size, turn);

/**
 * Later parts cover earlier ones, so the order matters. The lid spans y -26 to -4, the faint strip
 * right below it is its shadow on the box, and the ribbon crosses both before the bow hides its
 * top. The paths of the bow's loops differ only in the sign of x, so change them in pairs.
 */
export const gift = (paper = ['#FFA27C', '#F26F4C'], ribbon = '#FFE27A') => [
  box(-38, -12, 76, 54, 9, down(...paper)),
  box(-44, -26, 88, 22, 8, down(paper[0], paper[1])),
  box(-38, -4, 76, 5, 0, '#14264A', { opacity: 0.1 }),
  box(-8, -26, 16, 68, 0, down(ribbon, '#FFC02E')),
  path('M0-26C-10-52-40-54-38-38C-37-27-16-25 0-26Z', down(ribbon, '#FFB92E')),
  path('M0-26C10-52 40-54 38-38C37-27 16-25 0-26Z', down(ribbon, '#FFB92E')),
  oval(0, -28, 9, 8, '#FFD23E'),
  path(
    'M-10-32C-16-42-29-44-29-38C-28-33-18-31-10-32ZM10-32C16-42 29-44 29-38C28-33 18-31 10-32Z',
    '#F2A21E',
    { opacity: 0.55 },
  ),
];

/** A treasure chest. Light rises from an open one. */
export const chest = ({ open = false } = {}) => {
  const wood = down('#F59A63', '#D9703F');
  // Both forms of the chest draw this body last, so it covers the lid's lower edge and stands in
  // front of the coins. The bands cover x -30 to -22 and 22 to 30, and the closed lid repeats
  // those numbers so that its bands run on into these.
  const base = [
    path('M-44-4H44V33Q44 42 35 42H-35Q-44 42-44 33Z', wood),
    [-30, 22].map((x) => box(x, -4, 8, 46, 0, goldDown)),
    box(-44, -4, 88, 8, 0, '#9A3F12', { opacity: 0.28 }),
    box(-11, -10, 22, 24, 7, down('#FFF0A0', '#FFC02E')),
    circle(0, 0, 4, '#A85A2C'),
    box(-1.8, 0, 3.6, 8, 1.8, '#A85A2C'),
  ];
  if (!open) {
    return [
      path('M-46-4V-16C-46-34-32-42-16-42H16C32-42 46-34 46-16V-4Z', down('#FFB07A', '#E07B48')),
      path('M-30-4V-39.5Q-26-41.4-22-42V-4ZM22-4V-42Q26-41.4 30-39.5V-4Z', goldDown),
      path('M-36-22Q-34-34-20-35', 'none', {
        stroke: '#fff',
        'stroke-width': 4,
        'stroke-linecap': 'round',
        opacity: 0.35,
      }),
      base,
    ];
  }
  // The coins alternate between two heights: those at x -26 and 9 lie at y -14, and those at -9
  // and 26 lie 7 higher. A coin has a radius of about 12.5 here, so the lower ones reach y -1.5
  // and sink behind the body, which starts at -4.
  return [
    path(
      'M-44-12L-50-34C-50-52-36-58-20-58H20C36-58 50-52 50-34L44-12Z',
      down('#D9703F', '#A9522B'),
    ),
    circle(0, -18, 46, glow('#FFF6C8', '#FFE58A88', '#FFE58A00')),
    [-26, -9, 9, 26].map((x, index) => coin(x, -14 - (index % 2) * 7, 0.26)),
    star(1, -10, '#FFF3B0'),
    base,
  ];
};

/**
 * `chest` uses this before its definition, and this uses `point` in the same way. That works
 * because the names are looked up when a chest is drawn, after the module has loaded. Drawing an
 * open chest in a constant above this line would throw.
 */
const coin = (x, y, scale) => place(point(), x, y, scale);

/** The coin that represents the app's points: it shows a star. */
export const point = () => [
  circle(0, 0, 48, down('#FFD64A', '#F59A1E')),
  circle(0, 0, 39, down('#FFC02E', '#FFDE5C')),
  star(2.3, 0, down('#FFFDEB', '#FFF0B0')),
  path('M-40-14A42 42 0 0 1-14-40', 'none', {
    stroke: '#fff',
    'stroke-width': 5,
    'stroke-linecap': 'round',
    opacity: 0.6,
  }),
];

/**
 * The handles come first, so the bowl covers their inner ends. The stem starts at y 10, inside the
 * bowl, whose tip is at 14, and each lower part overlaps the one above it, so no gap shows between
 * them.
 */
export const cup = () => [
  line('M-28-34C-56-38-54-2-22 0', '#FFB52E', 8),
  line('M28-34C56-38 54-2 22 0', '#F59A1E', 8),
  path('M-32-46H32C32-8 22 12 0 14C-22 12-32-8-32-46Z', across('#FFE97A', '#FFD23E', '#F9A825')),
  oval(0, -46, 32, 7, '#F59A1E'),
  oval(0, -46, 25, 4, '#C97A16'),
  box(-6, 10, 12, 20, 4, '#F9A825'),
  box(-22, 26, 44, 9, 4.5, goldDown),
  box(-28, 34, 56, 14, 6, down('#3B5287', COLORS.navy)),
  place(star(1.35, 0, '#FFF8D6'), 0, -20),
];

/**
 * The jewels sit on the outline's three points, at about (-46, -23), (0, -39) and (46, -23), so
 * they have to move with the path. The band from y 18 to 31 hides the curved lower edge.
 */
export const crown = () => [
  path(
    'M-40 26L-46-18C-46-22-42-23-39-20L-22-4L-4-34C-2-38 2-38 4-34L22-4L39-20C42-23 46-22 46-18L40 26C39 31-39 31-40 26Z',
    down('#FFE97A', '#FFAF26'),
  ),
  box(-40, 18, 80, 13, 6.5, down('#FFC02E', '#F08F1C')),
  circle(0, -39, 7, ball('#FFFBE0', '#FF9D6E', COLORS.coral)),
  circle(-46, -23, 6, ball('#E4FFF8', COLORS.mint, COLORS.teal)),
  circle(46, -23, 6, ball('#E4FFF8', COLORS.mint, COLORS.teal)),
  circle(0, 4, 7, ball('#EDE6FF', COLORS.lilac)),
];

/**
 * The pages end at x 40 and the cover at 46, and the pages also sit a little higher, so the cover
 * shows as a rim at the sides and below. Left and right pages mirror each other in shape but not
 * in colour.
 */
export const book = (cover = ['#2CD0B4', '#12928F']) => [
  path('M-46-24Q-24-34 0-22Q24-34 46-24V30Q24 20 0 32Q-24 20-46 30Z', down(...cover)),
  path('M-40-28Q-20-36 0-24V25Q-20 14-40 22Z', down('#FFFFFF', '#E8F1F4')),
  path('M40-28Q20-36 0-24V25Q20 14 40 22Z', down('#FFFDF6', '#EFE9E2')),
  line('M-31-17Q-20-20-9-14M-31-5Q-20-8-9-2M-31 7Q-20 4-9 10', '#BFD3DA', 3.4),
  line('M31-17Q20-20 9-14M31-5Q20-8 9-2M31 7Q20 4 9 10', '#E0D3C4', 3.4),
];

/**
 * The clapper is drawn before the body, which ends at y 34, so only the lower part of the circle,
 * down to y 46, shows.
 */
export const bell = () => [
  circle(0, 36, 10, '#F08F1C'),
  path(
    'M0-42C24-42 31-24 31-4C31 14 36 20 42 28C44 32 42 34 38 34H-38C-42 34-44 32-42 28C-36 20-31 14-31-4C-31-24-24-42 0-42Z',
    across('#FFE97A', '#FFCB36', '#FFAC2B'),
  ),
  box(-6, -52, 12, 14, 6, '#FFB52E'),
  path('M-20-6C-20-22-15-29-8-32', 'none', {
    stroke: '#fff',
    'stroke-width': 5,
    'stroke-linecap': 'round',
    opacity: 0.6,
  }),
];

/**
 * `screen` is drawn on top and isn't cut to the display, so it has to fit between x -25 and 25 and
 * y -45 and 45.
 */
export const phone = (screen = '') => [
  box(-30, -50, 60, 100, 12, down('#3B5287', COLORS.navy)),
  box(-25, -45, 50, 90, 8, down('#F4FFFC', '#D3F4EC')),
  screen,
];

/**
 * The holder is a half circle of radius 22 around (0, 2). Its lowest point is therefore y 24,
 * where the stem begins.
 */
export const microphone = () => [
  line('M-22-4V2A22 22 0 0 0 22 2V-4M0 24V38M-14 40H14', '#3B5287', 6),
  box(-14, -44, 28, 56, 14, down('#FFB08A', COLORS.coral)),
  line('M-5-30H5M-5-20H5', '#fff', 3.6, { opacity: 0.7 }),
];

/**
 * The band ends at x -36 and 36, inside the pads, which are drawn later and hide its ends.
 */
export const headphones = (band = COLORS.navy, pads = ['#FFB08A', COLORS.coral]) => [
  line('M-36 12V-2A36 36 0 0 1 36-2V12', band, 8),
  box(-44, 2, 19, 36, 9.5, down(...pads)),
  box(25, 2, 19, 36, 9.5, down(...pads)),
];

/** A speech bubble, 80 x 56, whose tail points to the lower left. */
export const bubble = (fill = '#fff', inside = '') => [
  path(
    'M-22-30H22A18 18 0 0 1 40-12V8A18 18 0 0 1 22 26H-8L-26 40C-29 42-31 40-30 37L-27 25A18 18 0 0 1-40 8V-12A18 18 0 0 1-22-30Z',
    fill,
  ),
  inside,
];
/** Two lines that represent text. */
export const scribble = (color = '#B9DDE0') => [line('M-22-10H20M-22 4H6', color, 5)];
/** Sound bars that represent a voice. */
export const voice = (color = COLORS.teal) =>
  line('M-22-4V2M-11-12V10M0-18V16M11-10V8M22-5V3', color, 5.5);

/**
 * The shackle's ends reach y -8, while the body starts at -12 and is drawn over them, so the lock
 * looks closed without a seam.
 */
export const padlock = () => [
  line('M-16-8V-20A16 16 0 0 1 16-20V-8', '#8FA0C4', 9),
  box(-28, -12, 56, 46, 12, down('#FFE36B', '#FFB02E')),
  circle(0, 7, 6, '#B96A1E'),
  box(-2.6, 8, 5.2, 13, 2.6, '#B96A1E'),
];

/**
 * The first two rows are ticked and the third is still open. Each tick is placed from its row's
 * `y`: for -18 it runs from (-17, -18) down to (-15, -15.4) and up to (-11, -20.6).
 */
export const checklist = () => [
  box(-33, -42, 66, 88, 10, down('#FFB08A', COLORS.coral)),
  box(-26, -34, 52, 73, 6, '#FFFDF6'),
  box(-15, -49, 30, 15, 7, down('#4B6398', COLORS.navy)),
  [-18, 3, 24].map((y, index) => [
    circle(-14, y, 6.5, index < 2 ? COLORS.mint : '#DCE6EA'),
    index < 2 ? line(`M-17 ${y}L-15 ${y + 2.6}L-11 ${y - 2.6}`, '#fff', 2.6) : '',
    line(`M-1 ${y}H17`, '#C4D6DC', 5),
  ]),
];

/**
 * The point is at the bottom, near y 36. Wood and lead end in the same curve, and the lead's upper
 * corners lie just inside the slanting wood, so a new tip shape has to change both paths.
 */
export const pencil = () => [
  box(-7, -40, 14, 58, 3, across('#FFE27A', '#FFB52E')),
  box(-7, -46, 14, 12, 5, '#FF9C8A'),
  path('M-7 18H7L1.6 34Q0 37-1.6 34Z', '#FFE9CC'),
  path('M-2.8 29.5H2.8L1.6 34Q0 37-1.6 34Z', COLORS.navy),
];

export const clock = () => [
  circle(0, 0, 42, down('#FFB08A', COLORS.coral)),
  circle(0, 0, 33, '#FFFDF6'),
  line('M0 0V-20M0 0L13 8', COLORS.navy, 5.5),
  circle(0, 0, 4.5, COLORS.coral),
];

export const magnifier = () => [
  line('M20 20L40 40', '#3B5287', 12),
  circle(-4, -4, 32, down('#FFE36B', '#FFB02E')),
  circle(-4, -4, 24, down('#F2FFFD', '#BFEFEA')),
  line('M-19-8A17 17 0 0 1-8-19', '#fff', 5),
];

/**
 * The two ribbons cross, and the disc, whose top is at y -14, covers their lower ends at y 0.
 */
export const medal = () => [
  path('M-30-46H-8L8 0H-10Z', '#F2734F'),
  path('M30-46H8L-8 0H10Z', COLORS.coral),
  circle(0, 16, 30, down('#FFE36B', '#FFAA26')),
  circle(0, 16, 22, down('#FFC22E', '#FFDD5E')),
  place(star(1.25, 0, '#FFF8D6'), 0, 16),
];

/**
 * The striped bar is drawn from its own left end, so that `place` turns it around that end like a
 * hinge. The turn of -9 degrees lifts the right end by about 13 units and opens the clapper.
 */
export const clapper = () => [
  box(-42, -14, 84, 54, 9, down('#3B5287', COLORS.navy)),
  place(
    [
      box(0, -14, 84, 15, 5, '#BFEBE6'),
      [8, 30, 52].map((x) => path(`M${x}-14H${x + 12}L${x + 4} 1H${x - 8}Z`, COLORS.navy)),
    ],
    -42,
    -16,
    1,
    -9,
  ),
  path('M-9 0L15 13L-9 26Z', COLORS.yellow, {
    stroke: COLORS.yellow,
    'stroke-width': 5,
    'stroke-linejoin': 'round',
  }),
];

/**
 * The leaf grows from (0, 0) and points straight up, and `laurelHalf` counts its turns from that
 * direction.
 */
const LEAF = 'M0 2C-8-4-8-16 0-25C8-16 8-4 0 2Z';
/** The left half of a laurel wreath around (0, 0), about 100 high. */
export const laurelHalf = (fill = down('#FFE97A', '#FFB52E')) => [
  line('M-8 43A44 44 0 0 1-20-39', '#F2A93A', 3),
  [0, 1, 2, 3, 4, 5].map((index) => {
    // Since y grows downwards, 90 degrees is the bottom of the circle and 180 its left side. The
    // six steps from 108 to 223 climb the left side, from about (-14, 42) to (-32, -30).
    const degrees = 108 + index * 23;
    const angle = (degrees * Math.PI) / 180;
    const [x, y] = [Math.cos(angle) * 44, Math.sin(angle) * 44];
    // A turn of `degrees + 180` lays an upright leaf along the branch: at 177 degrees, on the far
    // left, it comes to 357, almost straight up. From there one leaf of the pair leans 42 degrees
    // outwards and the other 34 inwards.
    return [-42, 34].map((lean) => place(path(LEAF, fill), x, y, 0.8, degrees + 180 + lean));
  }),
];
/**
 * Without a `fill`, `undefined` is passed on, so the gold default of `laurelHalf` applies to both
 * halves.
 */
export const laurel = (fill) => [laurelHalf(fill), mirror(laurelHalf(fill))];

/**
 * Unlike most things here, the pan is about 300 wide, and (0, 0) is the middle of its rim, not of
 * the whole drawing. The body hangs down to y 84.
 */
export const pan = () => [
  path('M-150 0C-150 66-104 84 0 84C104 84 150 66 150 0Z', down('#3F588F', COLORS.navy)),
  path('M-128 26C-122 54-100 64-76 68', 'none', {
    stroke: '#fff',
    'stroke-width': 7,
    'stroke-linecap': 'round',
    opacity: 0.16,
  }),
  oval(0, 0, 152, 25, '#5A74AC'),
  oval(0, 2, 140, 19, slant('#FFE7A6', '#FFC56A')),
  [-86, -30, 22, 78].map((x, index) =>
    oval(x, 1 + (index % 2) * 5, 17, 4.4, '#FFF6D8', { opacity: 0.8 }),
  ),
];
