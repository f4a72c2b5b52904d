// Things for travelling. Most are about 100 units large. They stand on (0, 0), unless their comment says
// otherwise.
import { across, box, circle, clipped, down, line, mirror, oval, path, place } from '../kit.mjs';
import { plumpStar } from '../stages.mjs';

/**
 * Car, bus and train share this fill for their windows, so a change here shows in all three.
 */
const GLASS = down('#E9FBFF', '#A9DCF2');
/**
 * The centre lies `r` above y = 0, so that a wheel of any size touches the ground. With r = 12 it
 * spans y = -24 to 0, with a hub of radius 5.4.
 */
const wheel = (x, r = 11) => [circle(x, -r, r, '#20294A'), circle(x, -r, r * 0.45, '#CBD8E6')];

/**
 * Handle and wheels come first, so that the case covers their inner ends. Its lower edge at y = -6
 * hides the upper half of the wheels, which have a radius of 6.
 */
export const suitcase = (colors = ['#FFA27C', '#EC6446']) => [
  line('M-13-78V-100H13V-78', '#5B72AE', 6),
  wheel(-24, 6),
  wheel(24, 6),
  box(-36, -80, 72, 74, 13, down(...colors)),
  line('M-15-70V-16M15-70V-16', '#14264A', 4, { opacity: 0.15 }),
  line('M-28-66V-46', '#fff', 4.6, { opacity: 0.5 }),
];
/** The stickers on a well-travelled suitcase. */
export const stickers = [
  circle(-17, -32, 12, '#fff'),
  place(plumpStar('#FFB52E'), -17, -32, 0.8),
  place(
    [
      box(-16, -10, 32, 20, 5, '#fff'),
      path('M-12 6L-4-4L2 2L6-2L12 6Z', '#1CB6AC'),
      circle(7, -5, 2.6, '#FFB52E'),
    ],
    13,
    -58,
    1,
    10,
  ),
  place([box(-9, -9, 18, 18, 9, '#FFE36B'), line('M-4 0L-1 3L5-3', '#B96A1E', 3)], 17, -24),
];

/** A plane that climbs to the right, 130 long, around (0, 0). */
export const plane = (belly = '#1CB6AC') =>
  place(
    [
      path('M-10-6L-26-44H-12L18-8Z', down('#CBDCE8', '#A9C0D3')),
      path('M-62-8L-72-34H-58L-40-8Z', down(belly, belly)),
      path(
        'M-66-8C-40-18 24-18 46-14C60-11 66-2 66 2C64 10 50 14 34 14H-34C-52 14-66 2-66-8Z',
        down('#FFFFFF', '#D9E6EF'),
      ),
      path('M-58 4C-40 8 40 8 65 5C61 11 49 14 34 14H-34C-45 14-54 9-58 4Z', belly),
      path('M44-11C54-9 59-5 62-1H46Z', '#3B5287'),
      [-26, -10, 6, 22].map((x) => circle(x, -4, 3.6, '#7CB8DC')),
      path('M-8 4L-34 42H-18L22 6Z', down('#EAF2F7', '#B9CFDF')),
    ],
    0,
    0,
    1,
    -14,
  );

/**
 * `sign` adds both the roof sign and the chequered band. The band has eight tiles, 10 wide, from x
 * = -40 to 40. Even steps lie at y = -27 and odd ones at -22, which makes two rows of 5 units.
 */
export const car = (colors = ['#FFE05A', '#F9AE1E'], sign = true) => [
  sign ? [box(-13, -72, 26, 12, 4, '#253255'), line('M-6-66H6', '#FFE36B', 3.6)] : '',
  path('M-42-34L-28-58Q-26-62-20-62H16Q22-62 26-58L42-34Z', down(...colors)),
  path('M-33-36L-23-54H-4V-36ZM2-36V-54H18L31-36Z', GLASS),
  path('M-60-30Q-60-38-50-38H46Q62-36 62-24V-14Q62-8 54-8H-52Q-60-8-60-14Z', down(...colors)),
  sign
    ? [0, 1, 2, 3, 4, 5, 6, 7].map((step) =>
        box(-40 + step * 10, step % 2 ? -22 : -27, 10, 5, 0, '#253255'),
      )
    : '',
  box(54, -28, 8, 9, 4, '#FFFBE0'),
  box(-60, -28, 6, 9, 3, '#E2452F'),
  wheel(-34, 12),
  wheel(36, 12),
];

/**
 * The tall pane from x = 23 comes after the white stripe and interrupts it, like a door. The
 * wheels come last, because they overlap the body's lower edge at y = -8.
 */
export const bus = (colors = ['#FF9C78', '#EC6446']) => [
  box(-64, -70, 128, 62, 13, down(...colors)),
  box(-64, -30, 128, 8, 0, '#fff', { opacity: 0.85 }),
  [-56, -30, -4].map((x) => box(x, -60, 21, 23, 5, GLASS)),
  box(23, -60, 18, 48, 4, GLASS),
  box(46, -60, 18, 26, 6, GLASS),
  box(58, -20, 7, 8, 3, '#FFFBE0'),
  wheel(-38, 12),
  wheel(44, 12),
];

/**
 * The front points to the right. The side windows are 28 apart and 20 wide, so the last one ends
 * at x = 24, clear of the dark front window that begins at 36.
 */
export const train = () => [
  path('M-90-58H26C52-58 72-36 78-18Q80-8 68-8H-90Z', down('#FFFFFF', '#DCE8F0')),
  path('M-90-26H75Q82-8 68-8H-90Z', down('#2CC7B6', '#12928F')),
  path('M36-50C52-46 62-38 68-28H36Z', '#3B5287'),
  [-80, -52, -24, 4].map((x) => box(x, -48, 20, 17, 5, GLASS)),
  box(-94, -3, 180, 4, 2, '#7F8FB0'),
  [-70, -46, 20, 46].map((x) => circle(x, -6, 6, '#20294A')),
];

const ticket = (colors) => {
  // The arcs at x = 50 and -50 are half circles of radius 8. Their sweep flag of 0 bends them into
  // the ticket as notches; with 1 they would bulge outwards.
  const shape =
    'M-46-22H46Q50-22 50-18V-8A8 8 0 0 0 50 8V18Q50 22 46 22H-46Q-50 22-50 18V8A8 8 0 0 0-50-8V-18Q-50-22-46-22Z';
  // The dashed line at x = 22 separates a stub that ends at 50. The star at 36 is in its middle.
  return [
    path(shape, down(...colors)),
    line('M22-16V16', '#fff', 3, { 'stroke-dasharray': '4 6' }),
    line('M-34-8H6M-34 6H-10', '#fff', 5, { opacity: 0.9 }),
    place(plumpStar('#FFF3B0'), 36, 0, 0.7),
  ];
};
/** Two tickets around (0, 0). */
export const tickets = () => [
  place(ticket(['#B7A6F5', '#7C63E6']), 4, -16, 0.94, -16),
  place(ticket(['#FFA27C', '#F26F4C']), -2, 14, 0.94, 6),
];

/**
 * The tip is at (0, 0), so placing the pin at a point makes it point there. `color` must be an
 * array despite its name: a plain string would be spread into single characters.
 */
export const pin = (color = ['#FF8F73', '#E2452F']) => [
  oval(0, 0, 9, 3, '#14264A', { opacity: 0.25 }),
  path('M0 0C-8-16-22-26-22-42A22 22 0 0 1 22-42C22-26 8-16 0 0Z', down(...color)),
  circle(0, -42, 9, '#fff'),
];

/** A map in three folds, around (0, 0). */
export const map = () => [
  path('M-48-26L-16-36V26L-48 36Z', '#D6F3C4'),
  path('M-16-36L16-26V36L-16 26Z', '#B8E6A4'),
  path('M16-26L48-36V26L16 36Z', '#D6F3C4'),
  path('M-48 6L-16-8V10L-48 24Z', '#9ADCF5'),
  path('M-16-8L4 0L-2 20L-16 10Z', '#7CCBF2'),
  line('M-36-16L-16-22L16-4L36 8', '#fff', 5),
  line('M-30 24L-4 22L20 20L34-20', '#F9AE1E', 4, { 'stroke-dasharray': '1 8' }),
];

/**
 * `y` is the board's upper edge, and the board is 22 high. With y = -104 it ends at -82, and its
 * tip is at (38, -93).
 */
const arrowBoard = (color, y) => [
  path(
    `M-30 ${y}H26L38 ${y + 11}L26 ${y + 22}H-30Q-34 ${y + 22}-34 ${y + 18}V${y + 4}Q-34 ${y}-30 ${y}Z`,
    down(...color),
  ),
  line(`M-20 ${y + 11}H14`, '#fff', 5),
];
/**
 * The post comes first, so that the boards cover it. The second board is mirrored to point left,
 * and starts 6 units below the first.
 */
export const signpost = () => [
  box(-4, -110, 8, 110, 4, across('#D99A6C', '#B06F45')),
  arrowBoard(['#2CC7B6', '#12928F'], -104),
  mirror(arrowBoard(['#FFA27C', '#EC6446'], -76)),
];

/**
 * The side pockets use `colors[1]` as a flat colour, so `colors` needs two entries. They overlap
 * the body's edges at x = -36 and 36 by 4 units, which leaves no gap.
 */
export const backpack = (colors = ['#FFA27C', '#EC6446']) => [
  line('M-12-84V-92Q0-100 12-92V-84', '#3B5287', 6),
  path('M-36-50Q-36-88 0-88Q36-88 36-50V-12Q36 0 24 0H-24Q-36 0-36-12Z', down(...colors)),
  box(-44, -44, 12, 34, 6, colors[1]),
  box(32, -44, 12, 34, 6, colors[1]),
  box(-25, -42, 50, 34, 9, down('#FFD9A8', '#F9B23A')),
  line('M-16-30H16', '#B96A1E', 4),
  line('M-24-62Q0-72 24-62', '#fff', 4, { opacity: 0.6 }),
];

export const surfboard = () => {
  // This outline stays within 20 units of the middle. The fills below are 44 wide and reach past
  // both ends, so clipping leaves no bare edge.
  const shape = 'M0-112C18-92 20-40 12 0H-12C-20-40-18-92 0-112Z';
  return clipped(
    shape,
    box(-22, -114, 44, 116, 0, down('#FFE36B', '#FFB52E')),
    box(-22, -74, 44, 12, 0, '#fff'),
    box(-22, -58, 44, 8, 0, '#F26F4C'),
    line('M0-110V0', '#fff', 2.6, { opacity: 0.6 }),
  );
};

/**
 * The whole canopy is painted white, then three panels are coloured, which leaves white between x
 * = 21 and 41 on either side. The panels repeat the scallops of the white shape, so change both
 * together.
 */
export const sunshade = () => [
  box(-3, -92, 6, 92, 3, '#C88A57'),
  path(
    'M-62-74C-56-112-22-122 0-122C22-122 56-112 62-74Q52-82 41-74Q31-82 21-74Q10-82 0-74Q-10-82-21-74Q-31-82-41-74Q-52-82-62-74Z',
    '#fff',
  ),
  path('M-62-74C-56-112-22-122 0-122C-22-116-38-100-41-74Q-52-82-62-74Z', '#F26F4C'),
  path('M-21-74C-20-100-10-116 0-122C10-116 20-100 21-74Q10-82 0-74Q-10-82-21-74Z', '#F26F4C'),
  path('M62-74C56-112 22-122 0-122C22-116 38-100 41-74Q52-82 62-74Z', '#F26F4C'),
];
